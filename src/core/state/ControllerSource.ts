import { createContext, useContext, useLayoutEffect } from "react";
import type { ChangeNotifier } from "./ChangeNotifier";

/** A class used as the name under which its instances are found. */
export type TypeOf<Instance> = abstract new (...args: never[]) => Instance;

/** Where the hooks get controllers from. The app provides it, a test its own. */
export interface ControllerSource {
  /** The root controller of this type; a name tells apart those of which there are several. */
  find<C extends ChangeNotifier>(type: TypeOf<C>, name?: string): C;
  /** A new one that belongs to the caller. */
  create<C extends ChangeNotifier>(type: TypeOf<C>, name?: string): C;
  /** Starts at once what a page has read, which would start a moment later. */
  startRead?(): void;
}

const Context = createContext<ControllerSource | undefined>(undefined);

export const ControllerSourceProvider = Context.Provider;

export function useControllerSource(): ControllerSource {
  const source = useContext(Context);
  if (!source) throw new Error("No ControllerSourceProvider above this view.");
  return source;
}

/**
 * For whatever draws a page. The controllers that it has read run before it asks them for anything:
 * otherwise they would find that somebody waits already, and ask the backend once more.
 */
export function useRunningControllers() {
  const source = useContext(Context);
  useLayoutEffect(() => void source?.startRead?.());
}
