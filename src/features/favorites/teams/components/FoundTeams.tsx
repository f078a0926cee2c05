/*
 * Shows the search's results as rows that can be picked. The search controller supplies the text,
 * the status and the results, while the favorites controller says which teams are chosen and takes
 * the taps. The status decides between skeleton, error, empty text and rows, and a retry searches
 * again for the current text.
 */
import { translate } from "@/core/localization/translate";
import { pickedState } from "@/core/platform/pickedState";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { FavoriteTeamsController, maxTeams } from "@/features/stars/teams/FavoriteTeamsController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { SectionContent } from "@/ui_kit/states/SectionContent";
import type { MyTeamsSearchController } from "../MyTeamsSearchController";
import { TeamRow } from "./TeamRow";
import { TeamsSkeleton } from "./TeamsSkeleton";

/** The teams found by the search. A tap adds or removes one. */
export function FoundTeams({ search }: { readonly search: MyTeamsSearchController }) {
  const text = useNotifier(search, ({ text }) => text);
  const status = useNotifier(search, ({ results }) => results.status);
  const results = useNotifier(search, ({ results }) => results.value);
  const teams = useController(FavoriteTeamsController);
  const edited = useController(FavoriteTeamsController, ({ editedTeams }) => editedTeams);
  // Before the first search there is nothing to report, so not even the empty text appears. The
  // hooks above must still run on each render, so this return comes after them.
  if (status === "init") return null;
  return (
    <SectionContent
      status={status}
      isEmpty={results.length === 0}
      skeleton={<TeamsSkeleton />}
      emptyText={translate("MY_TEAMS.SEARCH.EMPTY.TITLE")}
      errorText={translate("MY_TEAMS.SEARCH.ERROR")}
      onRetry={() => search.search(text)}
    >
      {results.map((team) => {
        // Compares ids, because a found team and the chosen one can be different objects for the
        // same team.
        const isChosen = edited.some(({ id }) => id === team.id);
        // At the limit only chosen teams can still be tapped, so that one can be removed to make
        // room for another.
        const isEnabled = isChosen || edited.length < maxTeams;
        return (
          <CustomTapArea
            key={team.id}
            {...pickedState(isChosen)}
            isEnabled={isEnabled}
            onTap={() => teams.toggleTeam(team)}
            testID={`MyTeamsSearchListView_AppIcons.${isChosen ? "check_mark" : "plus"}_(${team.name})`}
          >
            <TeamRow
              team={team}
              icon={isChosen ? "check" : "plus"}
              testName="MyTeamsSearchListView"
              {...{ isChosen, isEnabled }}
            />
            <HairlineDivider />
          </CustomTapArea>
        );
      })}
    </SectionContent>
  );
}
