import { translate } from "@/core/localization/translate";
import type { OddsButtonProps } from "./OddsButtonProps";

/** What screen readers say of a price: whether it's raised, and which of two prices holds. */
export function spokenPrice(shown: Pick<OddsButtonProps, "price" | "isBoosted" | "formerPrice">) {
  const { price, isBoosted, formerPrice: former } = shown;
  if (!isBoosted) return price;
  return former
    ? translate("ODDS.RAISED_FROM", { price, former })
    : translate("ODDS.RAISED", { price });
}
