/*
 * Turns the verdict on the typed points into marks on the two limits under the field. The parent
 * owns the text and supplies the verdict, and each edit goes back to it through onChanged. Only
 * the focus is kept here, to hold back one of the marks.
 */
import type { Decimal } from "decimal.js";
import { useState } from "react";
import { translate } from "@/core/localization/translate";
import { findBrokenBound } from "@/ui_kit/fields/findBrokenBound";
import { PlainAmountField } from "@/ui_kit/fields/PlainAmountField";
import { formatPoints } from "../../formatPoints";
import type { LoyaltyInfo } from "../../LoyaltyInfo";
import type { PointsOffer } from "../PointsExchange";

interface Props {
  readonly info: LoyaltyInfo;
  /** How many points the player has. */
  readonly available: Decimal;
  readonly problem: PointsOffer["problem"];
  readonly value: string;
  readonly onChanged: (text: string) => void;
}

const textOf = (name: string, values?: Record<string, string>) =>
  translate(`LOYALTY_PROGRAM.EXCHANGE_PAGE.${name}`, values);

/** The field for the points to exchange, with the site's minimum and maximum. */
export function ExchangedPointsField({ info, available, problem, value, onChanged }: Props) {
  // Follows the focus, not the keystrokes, so a pause in the middle of a number doesn't bring up
  // the error.
  const [isTyping, setTyping] = useState(false);
  const { minExchangePoints: minimum, maxExchangePoints: maximum } = info;
  const isTooMuch = problem === "balance";
  // A lack of points counts as a broken maximum without looking at the site's bounds; for another
  // problem, findBrokenBound names the bound. Too high a number is marked even during typing,
  // since further digits only raise it.
  const broken = problem && (isTooMuch ? "maximum" : findBrokenBound(value, { minimum, maximum }));
  const own = formatPoints(available);
  return (
    <PlainAmountField
      label={textOf("AMOUNT")}
      value={value}
      onChanged={onChanged}
      onFocus={() => setTyping(true)}
      onBlur={() => setTyping(false)}
      minimum={{
        text: translate("AMOUNT.MINIMUM", { amount: formatPoints(minimum) }),
        // No error while typing: on the way to 500, the field says 5.
        isBroken: broken === "minimum" && !isTyping,
      }}
      maximum={{
        text: isTooMuch
          ? textOf("ALERT_1", { loyaltyExcPointsAllTime: own })
          : translate("AMOUNT.MAXIMUM", { amount: formatPoints(maximum) }),
        isBroken: broken === "maximum",
      }}
    />
  );
}
