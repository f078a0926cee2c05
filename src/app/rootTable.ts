import { features } from "./features";
import type { RootRow } from "./RootControllers";
import { coreRows } from "./registerCore";

/** Every controller that lives as long as the app. Eager ones start in this order. */
export const rootTable: readonly RootRow[] = [
  ...coreRows,
  ...features.flatMap(({ rows = [] }) => rows),
];
