import type { Disposer } from "@/core/state/Disposer";

/** Does nothing on phones, where the navigator handles the back button and gesture itself. */
export const keepBrowserHistory = (): Disposer => () => undefined;
