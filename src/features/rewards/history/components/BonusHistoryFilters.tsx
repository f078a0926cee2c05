/*
 * Lets the player switch the product directly above the history list, and names the period the
 * list covers. It reads the applied filter from the history of `BonusesController` and writes a
 * new one back through `applyFilter`, so it holds no state of its own. The period is only shown
 * here; changing it takes the sheet that `onMore` opens.
 */
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { formatCalendarPeriod } from "@/core/time/calendarDays";
import { filterPeriodOptions } from "@/core/time/filterPeriodOptions";
import { ChoiceChipStrip } from "@/ui_kit/choices/ChoiceChipStrip";
import { FilterBar } from "@/ui_kit/choices/FilterBar";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import { BonusesController } from "../../BonusesController";
import {
  type BonusHistoryFilter,
  bonusProductTypes,
  defaultBonusHistoryFilter,
  withoutUsualFilter,
} from "../BonusHistoryFilter";

/** Shows the product and the period that the list is filtered by. */
export function BonusHistoryFilters() {
  const { history } = useController(BonusesController);
  // Stays `undefined` while the default applies. The title needs that difference, so the raw value
  // goes to `formatPeriod` and the default is filled in only for the chips.
  const filter = useController(BonusesController, (it) => it.history.filter);
  const { productType, dateRange, period } = filter ?? defaultBonusHistoryFilter;
  // A range and a period exclude each other, so the count is 1 at most. A new product keeps
  // whichever of them is set. Choosing Sport with neither gives `undefined` again.
  return (
    <>
      <FilterBar
        moreCount={dateRange || period ? 1 : 0}
        onMore={() => openSheet("BonusHistoryFilterPage")}
      >
        <ChoiceChipStrip
          items={bonusProductTypes}
          current={productType}
          labelOf={({ label }) => translate(label)}
          onSelect={(next) =>
            history.applyFilter(withoutUsualFilter({ dateRange, period, productType: next }))
          }
        />
      </FilterBar>
      <SectionHeader title={formatPeriod(filter)} />
    </>
  );
}

/** Without a filter, the backend decides how far back it looks. */
function formatPeriod(filter?: BonusHistoryFilter): string {
  if (!filter) return translate("BONUSES.HISTORY.LATEST");
  if (filter.dateRange) return formatCalendarPeriod(filter.dateRange);
  // Reached with a product but no dates, such as Casino alone; the first option then names the
  // period.
  const { label } = filter.period ?? filterPeriodOptions[0];
  return translate("BONUSES.HISTORY.LAST", { period: translate(label) });
}
