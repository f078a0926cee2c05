/*
 * Edits a draft of the history filter and hands it to the history only on confirmation. The draft
 * starts as the applied filter, or as the default if there is none. Each choice replaces the
 * draft, and closing the sheet without confirming drops it.
 */
import { useState } from "react";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { filterPeriodOptions } from "@/core/time/filterPeriodOptions";
import { ChipGroup } from "@/ui_kit/choices/ChipGroup";
import { FilterSheet } from "@/ui_kit/choices/FilterSheet";
import { CustomPeriodField } from "@/ui_kit/fields/CustomPeriodField";
import { BonusesController } from "../../BonusesController";
import {
  bonusProductTypes,
  defaultBonusHistoryFilter,
  isSameBonusHistoryFilter,
  withoutUsualFilter,
} from "../BonusHistoryFilter";

const textOf = (name: string) => translate(`BONUSES.FILTERS_PAGE.${name}`);

/** The filter of the movements. It's applied when the player confirms it. */
export function BonusHistoryFilterPage({ close }: PageProps<"BonusHistoryFilterPage">) {
  const { history } = useController(BonusesController);
  // Kept from the first render, so that the draft is compared with what applied when the sheet
  // opened. With `useState` it doesn't follow later changes of `history.filter`.
  const [applied] = useState(history.filter ?? defaultBonusHistoryFilter);
  const [draft, setDraft] = useState(applied);
  const { productType, dateRange, period } = draft;
  // `undefined` when the draft equals the default. That hides the reset button and is also the
  // value to apply, so that a reset really removes the filter.
  const chosen = withoutUsualFilter(draft);
  // A new product spreads the draft and keeps its dates. A new period or range builds the draft
  // from the product alone, which drops the other one and keeps the rule that a filter never has
  // both.
  return (
    <FilterSheet
      testName="BonusHistoryFilterPage"
      onClose={close}
      onReset={chosen && (() => setDraft(defaultBonusHistoryFilter))}
      applyText={textOf("SHOW_BUTTON")}
      canApply={!isSameBonusHistoryFilter(draft, applied)}
      onApply={() => {
        // Must be `chosen`, not `draft`: with a default object, the request would carry times
        // instead of leaving the span to the backend.
        history.applyFilter(chosen);
        close();
      }}
    >
      <ChipGroup
        label={textOf("CATEGORY")}
        items={bonusProductTypes}
        current={productType}
        labelOf={({ label }) => translate(label)}
        onSelect={(next) => setDraft({ ...draft, productType: next })}
      />
      <ChipGroup
        label={textOf("PERIOD")}
        items={filterPeriodOptions}
        current={period}
        labelOf={({ label }) => translate(label)}
        onSelect={(next) => setDraft({ productType, period: next })}
      />
      <CustomPeriodField
        label={textOf("DATES")}
        value={dateRange}
        onChanged={(next) => setDraft({ productType, dateRange: next })}
      />
    </FilterSheet>
  );
}
