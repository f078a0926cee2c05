/*
 * Compares what was bet with what has to be bet, and shows the result as a line with both amounts,
 * or as a short text if there is nothing to bet.
 */
import { Decimal } from "decimal.js";
import { formatMoney } from "@/core/formats/formatMoney";
import { translate } from "@/core/localization/translate";
import { ProgressLine } from "@/ui_kit/rows/ProgressLine";
import { AppText } from "@/ui_kit/text/AppText";
import type { CasinoBonusDetails } from "../CasinoBonusDetails";

interface Props {
  readonly details: CasinoBonusDetails;
}

const textOf = (name: string) => translate(`BONUSES.CASINO_BONUSES_BAR.${name}`);

/** How much the player has bet for a casino bonus, and how much is still to be bet. */
export function CasinoWageringBar({ details: { wageredAmount, amountToWager } }: Props) {
  // Also keeps the division below from dividing by zero.
  if (!amountToWager.gt(0)) {
    return (
      <AppText size="small" color="textSecondary">
        {textOf("NOTHING")}
      </AppText>
    );
  }
  // With 30 bet of 100, the share is 0.3 and 70 is left. With 120 of 100, `max` gives 0 instead of
  // -20.
  const left = Decimal.max(0, amountToWager.minus(wageredAmount));
  return (
    <ProgressLine
      share={wageredAmount.div(amountToWager).toNumber()}
      done={`${formatMoney(wageredAmount)} ${textOf("PLAYED")}`}
      left={`${formatMoney(left)} ${textOf("REMAINDER")}`}
    />
  );
}
