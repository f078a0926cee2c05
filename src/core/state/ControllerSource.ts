import { createContext, useContext, useLayoutEffect } from "react";
import type { ChangeNotifier } from "./ChangeNotifier";

/** A class as the key under which its instances are registered. */
export type TypeOf<Instance> = abstract new (...args: never[]) => Instance;

/** Gives controllers to the hooks. The app provides one, and tests provide their own. */
export interface ControllerSource {
  /**
   * Returns the controller of this type that the whole app shares; `name` selects one if there are
   * several.
   */
  find<C extends ChangeNotifier>(type: TypeOf<C>, name?: string): C;
  /** Creates a new controller, which the caller has to dispose. */
  create<C extends ChangeNotifier>(type: TypeOf<C>, name?: string): C;
  /** Starts the lazy controllers that were just read at once, not a moment later. */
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
 * Starts the page's lazy controllers before its `useEffect`s run. Later, they'd find a subscriber and
 * load twice.
 */
export function useRunningControllers() {
  const source = useContext(Context);
  useLayoutEffect(() => void source?.startRead?.());
}
