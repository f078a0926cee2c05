import { StartupLog } from "@/core/diagnostics/StartupLog";
import { ServiceLocator } from "./ServiceLocator";
import { registerBackend } from "./services/registerBackend";
import { registerCore } from "./services/registerCore";
import { registerPlayer } from "./services/registerPlayer";
import { registerShell } from "./services/registerShell";
import { registerSport } from "./services/registerSport";
import { registerStartup } from "./services/registerStartup";

/** Registers every service and every controller. Nothing connects and nothing starts here. */
export function configureServiceLocator(startupLog: StartupLog): ServiceLocator {
  const services = new ServiceLocator();
  services.registerInstance(StartupLog, startupLog);
  registerCore(services);
  registerBackend(services);
  registerStartup(services);
  registerPlayer(services);
  registerSport(services);
  registerShell(services);
  return services;
}
