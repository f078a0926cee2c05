/*
 * Shows the cash-out value of a free bet as a row, with the percentage in its label.
 */
import { formatExactly } from "@/core/formats/formatExactly";
import { formatMoney } from "@/core/formats/formatMoney";
import { translate } from "@/core/localization/translate";
import { AttributeRow } from "@/ui_kit/rows/AttributeRow";
import type { Bonus } from "../Bonus";
import { canConvertToMoney, cashOutValue } from "../cashOutValue";

interface Props {
  readonly bonus: Bonus;
}

/** What a free bet brings in money; nothing where the partner doesn't buy it. */
export function FreeDudPercentageRow({ bonus }: Props) {
  // Comes before the amounts are worked out, so a bonus that can't be converted gets no row,
  // rather than one with a zero.
  if (!canConvertToMoney(bonus)) return null;
  const percentage = formatExactly(bonus.freeDudPercentage, 0);
  return (
    <AttributeRow
      label={translate("BONUSES.BONUS_CARD.FREE_DUD_PERCENTAGE.TITLE", { percentage })}
      value={formatMoney(cashOutValue(bonus))}
    />
  );
}
