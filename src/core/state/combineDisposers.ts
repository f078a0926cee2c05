import type { Disposer } from "./Disposer";

/** One end for several things. What was never started has none. */
export const combineDisposers =
  (...ends: readonly (Disposer | undefined)[]): Disposer =>
  () => {
    for (const end of ends) end?.();
  };
