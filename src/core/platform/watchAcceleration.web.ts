import type { Disposer } from "@/core/state/Disposer";

/** The preview in the browser is shaken by `window.rivolo`. */
export const watchAcceleration = (): Disposer => () => {};
