import type { Decimal } from "decimal.js";
import { siteConfig } from "@/core/config/siteConfig";
import type { Bonus } from "./Bonus";

type FreeDud = Pick<Bonus, "amount" | "freeDudPercentage">;

/** Whether the partner buys a free bet back. */
export const canConvertToMoney = ({ freeDudPercentage, isLongOver }: Bonus) =>
  siteConfig().features.bonuses.convertFreeDudToMoney && !freeDudPercentage.isZero() && !isLongOver;

/** What selling a free bet brings. Only valid if `canConvertToMoney`. */
export const cashOutValue = ({ amount, freeDudPercentage }: FreeDud): Decimal =>
  amount.div(freeDudPercentage);
