/*
 * Boots the app's services, sockets and root controllers on a sandbox world's configuration, logs
 * in as "demo", and returns a handle for rendering single pages and for shutting down. `pass` is
 * awaited once before the eager controllers start and once after the login is sent, so that
 * pending work can run in between. Pages rendered by `show` share the same `roots`, so what one
 * page changes in a controller there is still in place for the next, until `leave`.
 */
import { render } from "@testing-library/react";
import type { ComponentType } from "react";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { vi } from "vitest";
import { configureServiceLocator } from "@/app/configureServiceLocator";
import { feedNames } from "@/app/features/backend";
import { RootControllers } from "@/app/RootControllers";
import { rootTable } from "@/app/rootTable";
import { routes } from "@/app/routes";
import { AuxiliarySocket } from "@/core/backend/AuxiliarySocket";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { StartupLog } from "@/core/diagnostics/StartupLog";
import type { PageName } from "@/core/navigation/pages";
import { ControllerSourceProvider } from "@/core/state/ControllerSource";
import { UserSessionController } from "@/features/auth/UserSessionController";
import type { World } from "../../sandbox/World";

/**
 * Starts the whole app except for its shell, and logs in. Mock the network first; `pass` must let some
 * time go by.
 */
export async function enterWorld(
  world: World,
  pass: () => Promise<unknown>,
  log = new StartupLog(),
) {
  setSiteConfigJson(world.settings.site.value);
  // Comes after the site configuration, so that whatever reads it while being built finds this
  // world's values.
  const services = configureServiceLocator(log);
  const sockets = feedNames.map((name) => services.get(AuxiliarySocket, name));
  for (const socket of sockets) socket.start();
  services.get(CorvexSocket).init();
  const roots = new RootControllers(rootTable, services);
  await pass();
  roots.startEager();
  services.get(UserSessionController).loginWithCredentials("demo", "demo");
  await pass();
  return {
    services,
    async show(name: PageName, pageArguments?: unknown) {
      // Routes are loaders, so the page's module is awaited first. A name without a route gives
      // undefined, which React refuses to render.
      const Page = (await routes[name]?.()) as ComponentType<object>;
      // `close` does nothing here: a page that closes itself stays rendered.
      const page = { name, arguments: pageArguments, close() {} };
      render(
        <SafeAreaInsetsContext.Provider value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
          <ControllerSourceProvider value={roots}>
            <Page {...page} />
          </ControllerSourceProvider>
        </SafeAreaInsetsContext.Provider>,
      );
    },
    leave() {
      roots.dispose();
      for (const socket of sockets) socket.dispose();
      services.get(CorvexSocket).dispose();
      // Comes last to catch timers set during the disposals too. The check after each test counts
      // those as left running.
      vi.clearAllTimers();
    },
  };
}
