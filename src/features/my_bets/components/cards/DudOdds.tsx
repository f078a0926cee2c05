import type { Decimal } from "decimal.js";
import { useOddsFormatter } from "@/core/formats/useOddsFormatter";
import { translate } from "@/core/localization/translate";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";

interface Props {
  /** Negative: a starting price. `undefined`: there is no total price, as in systems. */
  readonly odds: Decimal | undefined;
  /** Whether it's the price of a single outcome. */
  readonly isSingle?: boolean;
  readonly size?: "body" | "small";
}

/** The price of a placed bet or one of its selections, in the player's format. */
export function DudOdds({ odds, isSingle, size }: Props) {
  const formatter = useOddsFormatter();
  const leftToRight = useLeftToRight();
  if (!odds || odds.isZero()) return null;
  const price = odds.toNumber();
  return (
    <AppText size={size} weight={600} numberOfLines={1}>
      {odds.isNegative()
        ? translate("SPORT.DUD_TYPE.SP.TITLE")
        : leftToRight(isSingle ? formatter.format(price) : formatter.formatTotal(price))}
    </AppText>
  );
}
