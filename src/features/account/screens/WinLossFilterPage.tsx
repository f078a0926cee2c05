/*
 * Lets the player pick a preset period or their own dates for the report. The sheet works on its
 * own copy of the range and hands it back through close only when it is applied.
 */
import { useState } from "react";
import { formatLimitPeriod } from "@/core/formats/formatLimitPeriod";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import type { CalendarPeriod } from "@/core/time/calendarDays";
import { ChipGroup } from "@/ui_kit/choices/ChipGroup";
import { FilterSheet } from "@/ui_kit/choices/FilterSheet";
import { CustomPeriodField } from "@/ui_kit/fields/CustomPeriodField";
import { daysOf, winLossPeriods } from "../reports/winLossPeriods";

const isSame = (one: CalendarPeriod, other: CalendarPeriod) =>
  one.start === other.start && one.end === other.end;

/** Selects the period of the report. It applies once the player confirms it. */
export function WinLossFilterPage({ arguments: page, close }: PageProps<"WinLossFilterPage">) {
  const [range, setRange] = useState(page.range);
  const periods = winLossPeriods();
  // The preset is derived from the range and not stored. Dates picked by hand that equal a preset
  // therefore select its chip and empty the date field.
  const period = periods.find((one) => isSame(daysOf(one), range));
  const [first] = periods;
  // The first preset is the default, so reset is offered only while another range is selected.
  const reset = first && period !== first ? () => setRange(daysOf(first)) : undefined;
  // Applying needs a range that differs from the one the sheet opened with. A cleared date field
  // is ignored, so the range is never unset.
  return (
    <FilterSheet
      onClose={close}
      onReset={reset}
      applyText={translate("SETTINGS.WIN_LOSS.FILTER.BUTTON.TITLE")}
      canApply={!isSame(range, page.range)}
      onApply={() => close(range)}
    >
      <ChipGroup
        label={translate("SETTINGS.WIN_LOSS.FILTER.PERIOD.TITLE")}
        items={periods}
        current={period}
        labelOf={formatLimitPeriod}
        onSelect={(next) => setRange(daysOf(next))}
      />
      <CustomPeriodField
        label={translate("SETTINGS.WIN_LOSS.FILTER.DATE_PICKER.LABEL")}
        value={period ? undefined : range}
        maxDays={366}
        onChanged={(next) => next && setRange(next)}
      />
    </FilterSheet>
  );
}
