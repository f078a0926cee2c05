import { Decimal } from "decimal.js";
import { currentCurrency } from "@/core/session/currentCurrency";
import { partnerConfig } from "./PartnerConfig";

/** The smallest stake that the partner takes, in the player's currency when left out; 0 where there is none. */
export const minStakeForCurrency = (currency = currentCurrency()): Decimal =>
  partnerConfig().minDudStakes[currency] ?? new Decimal(0);
