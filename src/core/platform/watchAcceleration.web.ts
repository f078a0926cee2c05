import type { End } from "@/core/state/End";

/** The preview in the browser is shaken by `window.rivolo`. */
export const watchAcceleration = (): End => () => {};
