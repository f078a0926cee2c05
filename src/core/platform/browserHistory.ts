import type { Disposer } from "@/core/state/Disposer";

/** Phones have a back button, or a gesture, that the navigator knows by itself. */
export const keepBrowserHistory = (): Disposer => () => undefined;
