/*
 * Edits a copy of the results filter in a sheet and hands it to the controller only when the
 * player applies it. Changes to the draft, a reset included, go through `change`, which also has
 * the controller offer the competitions of the draft's period. What is offered comes back through
 * `competitions`: it fills the sports, and the chosen sport fills the competitions. Closing the
 * sheet without applying leaves the controller's filter as it was.
 */
import { useEffect, useState } from "react";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { sportTitle } from "@/features/sport/components/NavigationTabs";
import { FilterSheet } from "@/ui_kit/choices/FilterSheet";
import { CustomOptionField } from "@/ui_kit/fields/CustomOptionField";
import { CustomPeriodField } from "@/ui_kit/fields/CustomPeriodField";
import { SectionNote } from "@/ui_kit/rows/SectionNote";
import {
  defaultResultsFilter,
  type FinishedResultsFilter,
  isSameFilter,
  testNameOf,
} from "../FinishedResultsFilter";
import { listSports } from "../listSports";
import type { ActiveCompetitionModel, ResultsSportModel } from "../parseActiveCompetitions";
import { ResultsController } from "../ResultsController";

/** The filters are a draft until the player applies them. */
export function ResultsMatchesFilter(props: PageProps<"ResultsMatchesFilter">) {
  const { matchType } = props.arguments;
  const controller = useController(ResultsController, matchType);
  const { competitions } = controller;
  // State without a setter keeps the filter that was in force when the sheet opened. `canApply`
  // compares the draft with it, so the starting point doesn't move while the sheet is open.
  const [applied] = useState(controller.filter);
  const [draft, setDraft] = useState(applied);
  const offered = useNotifier(competitions, ({ value }) => value);
  const status = useNotifier(competitions, ({ status }) => status);

  // When the sheet closes, loads the competitions for the applied period again: the draft may have had
  // another one.
  useEffect(() => () => controller.offerCompetitions(controller.filter.period), [controller]);

  const change = (next: FinishedResultsFilter) => {
    setDraft(next);
    controller.offerCompetitions(next.period);
  };
  // The order matters: when the sheet goes away, the effect's cleanup reads the period from
  // `controller.filter`, which has to be the newly applied one by then.
  const apply = () => {
    controller.applyFilter(draft);
    props.close();
  };
  const sports = listSports(offered, draft);
  const sport = sports.find(({ sportId }) => sportId === draft.sportId);
  // The first option has no id and stands for all competitions: the request for results leaves out
  // `competition_id` if the filter has none.
  const options = [
    { id: undefined, label: translate("RESULTS_MATCHES.COMPETITIONS.ALL") },
    ...(sport?.competitions ?? []).map(toOption),
  ];
  const testName = `${testNameOf(matchType)}Filter`;
  // The chosen competition can be missing from the options, for instance after a change of period.
  // The field then still shows it, under the name that the draft has kept.
  const competition = options.find(({ id }) => id === draft.competitionId) ?? {
    id: draft.competitionId,
    label: draft.competitionName ?? "",
  };
  // Choosing a sport builds a new filter from the sport and the period, which drops the
  // competition, since that belonged to the former sport. Choosing a period or a competition
  // spreads the draft and keeps the rest. Reset is offered only while the draft differs from the
  // default.
  return (
    <FilterSheet
      testName={testName}
      onClose={props.close}
      onReset={
        isSameFilter(draft, defaultResultsFilter) ? undefined : () => change(defaultResultsFilter)
      }
      applyText={translate("RESULTS_MATCHES.FILTERS.SHOW_BUTTON")}
      canApply={!isSameFilter(draft, applied)}
      onApply={apply}
    >
      {matchType === "finished" && (
        <CustomPeriodField
          label={translate("RESULTS_MATCHES.FILTERS.PERIOD")}
          hint={translate("RESULTS_MATCHES.TODAY")}
          maxDays={3}
          value={draft.period}
          onChanged={(period) => change({ ...draft, period })}
          labelTestID={`${testName}_FILTERS.PERIOD`}
          testID={`${testName}_FILTERS.DATES`}
        />
      )}
      <CustomOptionField
        label={translate("RESULTS_MATCHES.FILTERS.SPORT")}
        options={sports}
        value={sport}
        labelOf={titleOf}
        isSearchable
        onChanged={({ sportId, name }) =>
          change({ sportId, sportName: name, period: draft.period })
        }
        labelTestID={`${testName}_FILTERS.SPORT`}
        testID={`${testName}_Sport_${sport && titleOf(sport)}`}
      />
      <CustomOptionField
        label={translate("RESULTS_MATCHES.FILTERS.COMPETITIONS")}
        options={options}
        value={competition}
        labelOf={({ label }) => label}
        isSame={(one, other) => one.id === other.id}
        isSearchable
        onChanged={({ id, label }) =>
          change({ ...draft, competitionId: id, competitionName: label })
        }
        labelTestID={`${testName}_FILTERS.COMPETITIONS`}
        testID={`${testName}_Competitions_${competition.label}`}
      />
      {status === "error" && (
        <SectionNote
          text={translate("RESULTS_MATCHES.FILTERS.ERROR")}
          onRetry={competitions.load}
        />
      )}
    </FilterSheet>
  );
}

const titleOf = ({ sportId: id, name }: ResultsSportModel) => sportTitle({ id, name });

/**
 * The region tells competitions of the same name apart: "Super League" and "Greece" give "Super
 * League – Greece". Empty parts are filtered out first, so that no dash is left hanging. The label
 * is also what the draft keeps as `competitionName`.
 */
const toOption = ({ competitionId: id, name, regionName }: ActiveCompetitionModel) => ({
  id,
  label: [name, regionName].filter(Boolean).join(" – "),
});
