import { StartupLog } from "@/core/diagnostics/StartupLog";
import { features } from "./features";
import { registerCore } from "./registerCore";
import { registerStartup } from "./registerStartup";
import { ServiceLocator } from "./ServiceLocator";

/** Registers every service and every controller. Nothing connects and nothing starts here. */
export function configureServiceLocator(startupLog: StartupLog): ServiceLocator {
  const services = new ServiceLocator();
  services.registerInstance(StartupLog, startupLog);
  registerCore(services);
  registerStartup(services);
  for (const { register } of features) register?.(services);
  return services;
}
