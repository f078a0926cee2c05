import type { Disposer } from "@/core/state/Disposer";

/** In a browser, the app has no icon with a menu. */
export const offerQuickAction = (): Disposer => () => {};
