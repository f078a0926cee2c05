import { openRoutes, watchRoutes } from "./openPage";

/** The page or the sheet that lies on top. */
export const readTopRoute = (): string | undefined => openRoutes().at(-1)?.key;

export const isRouteOpen = (key: string): boolean =>
  openRoutes().some((route) => route.key === key);

/** Settles once nothing lies over this page any more, or the page itself has gone. */
export const untilPageFocused = (key: string) =>
  new Promise<void>((resolve) => {
    const dispose = watchRoutes(() => {
      if (isRouteOpen(key) && readTopRoute() !== key) return;
      dispose();
      resolve();
    });
  });
