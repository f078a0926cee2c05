import type { RootRow } from "./RootControllers";

/** Every controller that lives as long as the app. Eager ones start in this order. */
export const rootTable: readonly RootRow[] = [];
