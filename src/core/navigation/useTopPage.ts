import { useSyncExternalStore } from "react";
import { navigator, type RouteParams, watchRoutes } from "./openPage";

interface TopPage {
  readonly key: string;
  readonly params: RouteParams;
}

/** The page that fills the screen. Sheets may lie over it. */
export const readTopPage = () =>
  navigator.isReady()
    ? (navigator.getRootState()?.routes.findLast(({ name }) => name === "page") as
        | TopPage
        | undefined)
    : undefined;

export const useTopPage = (): TopPage | undefined =>
  useSyncExternalStore(watchRoutes, readTopPage, readTopPage);
