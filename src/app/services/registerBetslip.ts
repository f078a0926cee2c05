import { BetslipController } from "@/features/betslip/BetslipController";
import { type RootRow, row } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** The slip, from picked prices to accepted bets. */
export function registerBetslip(services: ServiceLocator) {
  services.registerFactory(BetslipController, () => new BetslipController());
}

export const betslipRows: readonly RootRow[] = [row({ type: BetslipController, when: "lazy" })];
