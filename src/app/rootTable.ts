import { ThemeController } from "@/core/theme/ThemeController";
import { type RootRow, row } from "./RootControllers";

/** Every controller that lives as long as the app. Eager ones start in this order. */
export const rootTable: readonly RootRow[] = [row({ type: ThemeController, when: "eager" })];
