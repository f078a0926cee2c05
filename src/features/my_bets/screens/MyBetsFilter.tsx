/*
 * Lets the player put together a filter for placed bets and hands it to the shared controller on
 * request. The sheet works on a draft: the fields change only this copy, resetting puts the
 * defaults into it, and closing the sheet discards it. Applying turns the draft into the
 * controller's filter and then closes the sheet. The draft is compared with the filter in force on
 * opening to decide whether there is anything to apply, and with the defaults to decide whether
 * there is anything to reset.
 */
import { useState } from "react";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { filterPeriodOptions } from "@/core/time/filterPeriodOptions";
import { ChipGroup } from "@/ui_kit/choices/ChipGroup";
import { FilterSheet } from "@/ui_kit/choices/FilterSheet";
import { CustomOptionField } from "@/ui_kit/fields/CustomOptionField";
import { CustomPeriodField } from "@/ui_kit/fields/CustomPeriodField";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { isDefaultFilter, isSameFilter } from "../filter/compareFilters";
import {
  type DudHistoryFilter,
  defaultDudHistoryFilter,
  dudResultFilterOptions,
  sportFilterOptions,
} from "../filter/DudHistoryFilter";
import { dudTypeFilterOptions } from "../filter/dudTypeFilterOptions";
import { MyBetsController } from "../MyBetsController";

/**
 * The part that all the options here share, which lets one `labelOf` serve periods, results, types
 * and sports.
 */
interface Option {
  /** A text key. */
  readonly label: string;
}

const labelOf = ({ label }: Option) => translate(label);

/**
 * Contains the translated label and the selection state, so the id changes with the language and
 * with each choice.
 */
const idOfChip = (option: Option, isSelected: boolean) =>
  `MyBetsFilter_${labelOf(option)}_(isSelected=${isSelected})`;

/** The filter for placed bets. It's only applied with the button. */
export function MyBetsFilter({ close }: PageProps<"MyBetsFilter">) {
  const myBets = useController(MyBetsController);
  // Fixed on opening by `useState`, as the basis for `canApply`. The controller has no filter
  // object when nothing is filtered, so the defaults take its place and there is always something
  // to compare with.
  const [applied] = useState(myBets.filter ?? defaultDudHistoryFilter);
  const [draft, setDraft] = useState(applied);
  // For received gifts, the backend can only filter by time.
  const isReceived = draft.result.gifts === "received";
  // Builds on the draft of the current render, so a second call in the same handler would undo the
  // first. Fields that depend on each other therefore go into one call: choosing a period clears
  // the date range, and choosing dates clears the period.
  const change = (changes: Partial<DudHistoryFilter>) => setDraft({ ...draft, ...changes });
  const apply = () => {
    // For received gifts, the type, sport and number go back to their defaults here rather than
    // when the option is chosen. The draft keeps them, so they reappear if the player picks
    // another result.
    const filter = isReceived ? { ...defaultDudHistoryFilter, ...timeAndResult(draft) } : draft;
    // Default values are stored as `undefined`, so that "no filter" has a single form. Screens
    // that merely test whether a filter is set, such as the list with its text for no matches,
    // rely on this.
    myBets.applyFilter(isDefaultFilter(filter) ? undefined : filter);
    close();
  };
  // Resetting is offered only when the draft differs from the defaults, and it neither applies nor
  // closes anything. A player with a filter in force still has to press the button to remove it.
  return (
    <FilterSheet
      onClose={close}
      onReset={isDefaultFilter(draft) ? undefined : () => setDraft(defaultDudHistoryFilter)}
      applyText={translate("COUPON.MY_BETS_FILTER.SHOW_BUTTON")}
      canApply={!isSameFilter(draft, applied)}
      onApply={apply}
      testName="MyBetsFilter"
    >
      <ChipGroup
        label={translate("COUPON.MY_BETS_FILTER.PERIOD")}
        items={filterPeriodOptions}
        current={draft.period}
        labelOf={labelOf}
        onSelect={(period) => change({ period, dateRange: undefined })}
        labelTestID="MyBetsFilter_PERIOD"
        testID="MyBetsFilter_PERIOD_CustomDropDown"
        testIdOf={idOfChip}
      />
      <CustomPeriodField
        label={translate("COUPON.MY_BETS_FILTER.DATES")}
        value={draft.dateRange}
        onChanged={(dateRange) => change({ period: undefined, dateRange })}
        testID="MyBetsFilter_CustomRoundedDatePicker_DATES"
      />
      <ChipGroup
        label={translate("COUPON.MY_BETS_FILTER.DUD_RESULT")}
        items={dudResultFilterOptions()}
        current={draft.result}
        labelOf={labelOf}
        onSelect={(result) => change({ result })}
        labelTestID="MyBetsFilter_DUD_RESULT"
        testIdOf={idOfChip}
      />
      {!isReceived && (
        <>
          <CustomOptionField
            label={translate("COUPON.MY_BETS_FILTER.DUD_TYPE")}
            options={dudTypeFilterOptions()}
            value={draft.dudType}
            labelOf={labelOf}
            isSame={(one, other) => one.code === other.code}
            onChanged={(dudType) => change({ dudType })}
            labelTestID="MyBetsFilter_DUD_TYPE"
            testID={`MyBetsFilter_DUD_TYPE_${labelOf(draft.dudType)}`}
            pageTestName="MyBetsFilterTypePage"
          />
          <CustomOptionField
            label={translate("COUPON.MY_BETS_FILTER.SPORTS_TITLE")}
            options={sportFilterOptions}
            value={draft.sport}
            labelOf={labelOf}
            isSame={(one, other) => one.sportId === other.sportId}
            isSearchable
            onChanged={(sport) => change({ sport })}
            labelTestID="MyBetsFilter_SPORTS_TITLE"
            testID={`MyBetsFilter_SPORTS_${labelOf(draft.sport)}`}
          />
          <CustomTextField
            label={translate("COUPON.MY_BETS_FILTER.DUD_ID.TITLE")}
            hint={translate("COUPON.MY_BETS_FILTER.DUD_ID.HINT")}
            value={draft.dudId ?? ""}
            onChanged={(text) => change({ dudId: text.replace(/\D/g, "") })}
            maxLength={50}
            inputMode="numeric"
            testID="MyBetsFilter_DUD_ID_CustomTextField"
          />
        </>
      )}
    </FilterSheet>
  );
}

/** Drops the hidden options, which would filter out bets without the player seeing why. */
const timeAndResult = ({ period, dateRange, result }: DudHistoryFilter) => ({
  period,
  dateRange,
  result,
});
