/*
 * Offers the periods of the biggest wins as a strip of chips. The selected chip comes from
 * CasinoWinsController, while a tap writes to navigationValues, so the selection moves when the
 * controller's period does and not by the tap itself. `place` serves just the logged event.
 */
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { translate } from "@/core/localization/translate";
import { navigationValues } from "@/core/navigation/navigationValues";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { ChoiceChipStrip } from "@/ui_kit/choices/ChoiceChipStrip";
import { CasinoWinsController, type PeriodType, winPeriods } from "../CasinoWinsController";

const titles: Readonly<Record<PeriodType, string>> = {
  day: "CASINO.WIN_PERIOD_FILTER.DAY",
  week: "CASINO.WIN_PERIOD_FILTER.WEEK",
  month: "CASINO.WIN_PERIOD_FILTER.MONTH",
};

interface Props {
  readonly place: string;
}

/** How far back the big wins go. */
export function WinPeriods({ place }: Props) {
  const current = useController(CasinoWinsController, ({ period }) => period);
  return (
    <ChoiceChipStrip
      items={winPeriods}
      current={current}
      labelOf={(period) => translate(titles[period])}
      testIdOf={(period, isSelected) =>
        `WinPeriodFilterWidget_${translate(titles[period])}_(isSelected=${isSelected})`
      }
      onSelect={(period) => {
        logAnalyticsEvent("casino_period_click", { user_id: currentUserId(), place });
        // Stores the position in `winPeriods`, not the period's name, so that array's order gives
        // the stored number its meaning.
        navigationValues.setValue("lastBigWinPeriodIndex", { index: winPeriods.indexOf(period) });
      }}
    />
  );
}
