import { Decimal } from "decimal.js";
import { currentCurrency } from "@/core/session/currentCurrency";
import { partnerConfig } from "./PartnerConfig";

/** The smallest stake that the partner takes in the player's currency; 0 where there is none. */
export const minStakeForCurrency = (): Decimal =>
  partnerConfig().minDudStakes[currentCurrency()] ?? new Decimal(0);
