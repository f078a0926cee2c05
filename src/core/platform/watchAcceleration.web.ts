import type { Disposer } from "@/core/state/Disposer";

/** In the browser preview, `window.rivolo` can simulate a shake. */
export const watchAcceleration = (): Disposer => () => {};
