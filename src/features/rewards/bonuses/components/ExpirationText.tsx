/*
 * Writes the end of a bonus as a translated word and a date, made from a time in epoch seconds.
 */
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import type { Bonus } from "../Bonus";

/** When a bonus expires; an empty line if it doesn't. */
export function ExpirationText({ bonus }: { readonly bonus: Pick<Bonus, "clientExpiration"> }) {
  const { clientExpiration: end } = bonus;
  const leftToRight = useLeftToRight();
  // The text element is there even without a date. In a row with `space-between`, it keeps the
  // number beside it at the end.
  return (
    <AppText size="small" color="textSecondary" style={{ pointerEvents: "none" }}>
      {end !== undefined &&
        `${translate("BONUSES.BONUS_PAGE.UNTIL")} ${leftToRight(formatEpochSeconds(end))}`}
    </AppText>
  );
}
