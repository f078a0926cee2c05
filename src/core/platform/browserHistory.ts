import type { End } from "@/core/state/End";

/** Phones have a back button, or a gesture, that the navigator knows by itself. */
export const keepBrowserHistory = (): End => () => undefined;
