import type { End } from "@/core/state/End";

/** A browser's back button can't be held. */
export const holdBackButton = (): End => () => undefined;
