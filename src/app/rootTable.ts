import { ThemeController } from "@/core/theme/ThemeController";
import { ConnectivityWatcher } from "@/features/auth/ConnectivityWatcher";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { BetslipController } from "@/features/betslip/BetslipController";
import { LiveSportsController } from "@/features/sport/lists/LiveSportsController";
import { PrematchSportsController } from "@/features/sport/lists/PrematchSportsController";
import { SportFilterController } from "@/features/sport/lists/SportFilterController";
import { type RootRow, row } from "./RootControllers";

/** Every controller that lives as long as the app. Eager ones start in this order. */
export const rootTable: readonly RootRow[] = [
  row({ type: UserSessionController, when: "eager" }),
  row({ type: ConnectivityWatcher, when: "eager" }),
  row({ type: ThemeController, when: "eager" }),
  row({ type: SportFilterController, when: "lazy" }),
  row({ type: LiveSportsController, name: "sport", when: "lazy" }),
  row({ type: LiveSportsController, name: "eSport", when: "lazy" }),
  row({ type: PrematchSportsController, name: "sport", when: "eager" }),
  row({ type: PrematchSportsController, name: "eSport", when: "lazy" }),
  row({ type: BetslipController, when: "lazy" }),
];
