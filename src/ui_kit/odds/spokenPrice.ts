import { translate } from "@/core/localization/translate";
import type { OddsButtonProps } from "./OddsButtonProps";

/** A price's text for screen readers: whether it's boosted, and which of two prices is current. */
export function spokenPrice(shown: Pick<OddsButtonProps, "price" | "isBoosted" | "formerPrice">) {
  const { price, isBoosted, formerPrice: former } = shown;
  if (!isBoosted) return price;
  return former
    ? translate("ODDS.RAISED_FROM", { price, former })
    : translate("ODDS.RAISED", { price });
}
