import type { Disposer } from "./Disposer";

/** Combines several disposers into one. `undefined` stands for what was never started. */
export const combineDisposers =
  (...disposers: readonly (Disposer | undefined)[]): Disposer =>
  () => {
    for (const dispose of disposers) dispose?.();
  };
