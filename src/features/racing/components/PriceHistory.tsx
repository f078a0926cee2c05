/*
 * Shows a runner's last few prices in one line, oldest first, or nothing if there are none.
 */
import { useOddsFormatter } from "@/core/formats/useOddsFormatter";
import { translate } from "@/core/localization/translate";
import type { EventModel } from "@/core/sport/EventModel";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";

const shown = 3;

interface Props {
  readonly runner: EventModel;
  /** Leaves out the current price, which is shown beside it. */
  readonly endsBeforeNow: boolean;
}

export function PriceHistory({ runner, endsBeforeNow }: Props) {
  const odds = useOddsFormatter();
  const leftToRight = useLeftToRight();
  // `filter` returns a new array, so `pop` below leaves the runner's own history as it is.
  const former = runner.priceHistory.filter(({ isNonRunner }) => !isNonRunner);
  // With a history of 3, 4 and a current price of 4, only 3 is left. If the current price is 5,
  // both stay.
  if (endsBeforeNow && former.at(-1)?.price === runner.price) former.pop();
  if (former.length === 0) return null;
  // Cut after the current price is removed, so up to three former ones remain. Prices of 1 or less
  // aren't odds and show as a label.
  const texts = former
    .slice(-shown)
    .map(({ price }) => (price <= 1 ? translate("SPORT.DUD_TYPE.SP.TITLE") : odds.format(price)));
  return (
    <AppText
      size="small"
      weight={600}
      color="textSecondary"
      numberOfLines={1}
      maxFontSizeMultiplier={1.2}
    >
      {leftToRight(texts.join(" > "))}
    </AppText>
  );
}
