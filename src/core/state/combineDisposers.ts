import type { Disposer } from "./Disposer";

/** One end for several things. What was never started has none. */
export const combineDisposers =
  (...disposers: readonly (Disposer | undefined)[]): Disposer =>
  () => {
    for (const dispose of disposers) dispose?.();
  };
