import { formatExactly } from "@/core/formats/formatExactly";
import { translate } from "@/core/localization/translate";
import { AttributeRow } from "@/ui_kit/rows/AttributeRow";
import type { Bonus } from "../Bonus";
import { canConvertToMoney, cashOutValue } from "../cashOutValue";
import { writeAmount } from "./writeAmount";

interface Props {
  readonly bonus: Bonus;
}

/** What a free bet brings in money; nothing where the partner doesn't buy it. */
export function FreeDudPercentageRow({ bonus }: Props) {
  if (!canConvertToMoney(bonus)) return null;
  const percentage = formatExactly(bonus.freeDudPercentage, 0);
  return (
    <AttributeRow
      label={translate("BONUSES.BONUS_CARD.FREE_DUD_PERCENTAGE.TITLE", { percentage })}
      value={writeAmount(cashOutValue(bonus))}
    />
  );
}
