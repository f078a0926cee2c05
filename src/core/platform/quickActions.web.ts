import type { End } from "@/core/state/End";

/** A page in the browser has no icon with a menu. */
export const offerQuickAction = (): End => () => {};
