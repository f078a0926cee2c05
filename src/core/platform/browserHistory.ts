import type { Disposer } from "@/core/state/Disposer";

/** The navigator handles a phone's back button and gesture itself. */
export const keepBrowserHistory = (): Disposer => () => undefined;
