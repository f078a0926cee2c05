import { openRoutes, watchRoutes } from "./openPage";

/** Key of the top page or sheet. */
export const readTopRoute = (): string | undefined => openRoutes().at(-1)?.key;

export const isRouteOpen = (key: string): boolean =>
  openRoutes().some((route) => route.key === key);

/** Resolves once nothing covers this page any more, or it has closed. */
export const untilPageFocused = (key: string) =>
  new Promise<void>((resolve) => {
    const dispose = watchRoutes(() => {
      if (isRouteOpen(key) && readTopRoute() !== key) return;
      dispose();
      resolve();
    });
  });
