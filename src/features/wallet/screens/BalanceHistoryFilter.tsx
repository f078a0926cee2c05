/*
 * Lets the player put together a filter of the balance history by period, category and type of
 * transaction. Every field edits a local draft, and the history keeps its former filter until the
 * player confirms. Two comparisons steer the sheet: the draft against the empty filter decides
 * about resetting, and the draft against the filter at opening decides about applying. Closing
 * without confirming drops the draft.
 */
import { useState } from "react";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { ChipGroup } from "@/ui_kit/choices/ChipGroup";
import { FilterSheet } from "@/ui_kit/choices/FilterSheet";
import { CustomOptionField } from "@/ui_kit/fields/CustomOptionField";
import { CustomPeriodField } from "@/ui_kit/fields/CustomPeriodField";
import { BalanceHistoryController } from "../history/BalanceHistoryController";
import {
  allDocumentTypes,
  type BalanceHistoryFilterValue,
  balanceCategories,
  isSameHistoryFilter,
  unfiltered,
} from "../history/BalanceHistoryFilterValue";
import { labelOfPeriod } from "../history/components/HistoryFilterBar";
import { usualPeriods } from "../history/HistoryPeriod";

/** The filter of the history. It's applied when the player confirms it. */
export function BalanceHistoryFilter({ close }: PageProps<"BalanceHistoryFilter">) {
  const history = useController(BalanceHistoryController);
  const documentTypes = useController(BalanceHistoryController, (it) => it.documentTypes);
  // State without a setter, so this stays the filter from the moment of opening, whatever the
  // history does later. The defaults come first, so a field that the history's filter lacks keeps
  // its default; if there is no filter at all, spreading `undefined` adds nothing.
  const [applied] = useState<BalanceHistoryFilterValue>({ ...unfiltered, ...history.filter });
  const [draft, setDraft] = useState(applied);
  const { documentType, category, period } = draft;
  // Used twice: it takes away the reset when there is nothing to reset, and it decides what is
  // applied.
  const isUnfiltered = isSameHistoryFilter(draft, unfiltered);
  // Replaces just the given fields. The chips and the date field both write `period`, so picking
  // one overrides the other; the date field shows a value only for a period that has a `start`.
  const change = (changes: BalanceHistoryFilterValue) => setDraft({ ...draft, ...changes });
  // Applying is possible only if the draft differs from the filter at opening. A player who picks
  // another category and then the first one again has nothing to apply.
  return (
    <FilterSheet
      onClose={close}
      onReset={isUnfiltered ? undefined : () => setDraft(unfiltered)}
      applyText={translate("WALLET.BALANCE_HISTORY.BALANCE_HISTORY_FILTER.SHOW_BUTTON")}
      canApply={!isSameHistoryFilter(draft, applied)}
      onApply={() => {
        // A draft equal to the defaults is passed as `undefined`, so that having no filter takes
        // one form in the controller.
        history.applyFilter(isUnfiltered ? undefined : draft);
        close();
      }}
      testName="BalanceHistoryFilter"
    >
      <ChipGroup
        label={translate("WALLET.BALANCE_HISTORY.FILTERS.PERIOD")}
        items={usualPeriods}
        current={period}
        labelOf={labelOfPeriod}
        onSelect={(period) => change({ period })}
        labelTestID="BalanceHistoryFilter_PERIOD"
      />
      <CustomPeriodField
        label={translate("WALLET.BALANCE_HISTORY.FILTERS.DATES")}
        value={period && "start" in period ? period : undefined}
        onChanged={(period) => change({ period })}
        labelTestID="BalanceHistoryFilter_DATES"
      />
      <ChipGroup
        label={translate("WALLET.BALANCE_HISTORY.FILTERS.CATEGORY_TYPE")}
        items={balanceCategories()}
        current={category}
        labelOf={({ label }) => translate(label)}
        onSelect={(category) => change({ category })}
        labelTestID="BalanceHistoryFilter_CATEGORY_TYPE"
        testIdOf={({ label }, isSelected) =>
          `BalanceHistoryFilter_${label}_(isSelected=${isSelected})`
        }
      />
      <CustomOptionField
        label={translate("WALLET.BALANCE_HISTORY.FILTERS.TRANSACTION_TYPE")}
        options={documentTypes}
        value={documentType ?? allDocumentTypes}
        labelOf={({ name }) => translate(name)}
        isSame={(one, other) => one.id === other.id}
        onChanged={(documentType) => change({ documentType })}
        labelTestID="BalanceHistoryFilter_TRANSACTION_TYPE"
        pageTestName="BalanceHistoryFilter"
        testNameOf={({ name }) => name}
      />
    </FilterSheet>
  );
}
