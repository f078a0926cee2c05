import type { End } from "./End";

/** One end for several things. What was never started has none. */
export const joinEnds =
  (...ends: readonly (End | undefined)[]): End =>
  () => {
    for (const end of ends) end?.();
  };
