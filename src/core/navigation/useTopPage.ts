import { useSyncExternalStore } from "react";
import { navigator, type RouteParams } from "./openPage";

interface TopPage {
  readonly key: string;
  readonly params: RouteParams;
}

const listen = (listener: () => void) => navigator.addListener("state", listener);

const read = () =>
  navigator.isReady()
    ? (navigator.getRootState()?.routes.findLast(({ name }) => name === "page") as
        | TopPage
        | undefined)
    : undefined;

/** The page that fills the screen. Sheets may lie over it. */
export const useTopPage = (): TopPage | undefined => useSyncExternalStore(listen, read, read);
