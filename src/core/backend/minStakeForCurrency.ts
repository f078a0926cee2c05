import { Decimal } from "decimal.js";
import { currentCurrency } from "@/core/session/currentCurrency";
import { partnerConfig } from "./PartnerConfig";

/** The partner's minimum stake. 0 if there is none. */
export const minStakeForCurrency = (currency = currentCurrency()): Decimal =>
  partnerConfig().minDudStakes[currency] ?? new Decimal(0);
