import { ThemeController } from "@/core/theme/ThemeController";
import { BetslipController } from "@/features/betslip/BetslipController";
import { LiveSportsController } from "@/features/sport/lists/LiveSportsController";
import { SportFilterController } from "@/features/sport/lists/SportFilterController";
import { type RootRow, row } from "./RootControllers";

/** Every controller that lives as long as the app. Eager ones start in this order. */
export const rootTable: readonly RootRow[] = [
  row({ type: ThemeController, when: "eager" }),
  row({ type: SportFilterController, when: "lazy" }),
  row({ type: LiveSportsController, name: "sport", when: "lazy" }),
  row({ type: LiveSportsController, name: "eSport", when: "lazy" }),
  row({ type: BetslipController, when: "lazy" }),
];
