import type { Disposer } from "@/core/state/Disposer";

/** A page in the browser has no icon with a menu. */
export const offerQuickAction = (): Disposer => () => {};
