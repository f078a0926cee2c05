/*
 * Lists the teams of the edit in progress under a header that counts them against the limit. The
 * rows come from the controller's edited list, and a removal goes back to that controller, which
 * then supplies the next list. With nothing chosen, a note stands under the header.
 */
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { MyTeamsList } from "@/features/sport/components/MyTeamsList";
import { FavoriteTeamsController, maxTeams } from "@/features/stars/teams/FavoriteTeamsController";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import { SectionNote } from "@/ui_kit/rows/SectionNote";
import { TeamRow } from "./TeamRow";

/** The teams chosen so far. A tap removes one. */
export function ChosenTeamsStrip() {
  const teams = useController(FavoriteTeamsController);
  // Selects the edited teams, not the saved ones, so the count follows changes that aren't saved
  // yet.
  const chosen = useController(FavoriteTeamsController, ({ editedTeams }) => editedTeams);
  return (
    <>
      <SectionHeader title={translate("MY_TEAMS.CHOSEN")} count={`${chosen.length}/${maxTeams}`} />
      {chosen.length === 0 && <SectionNote text={translate("MY_TEAMS.NONE_CHOSEN")} />}
      <MyTeamsList
        teams={chosen}
        renderTeam={(team) => <TeamRow team={team} icon="close" testName="MyTeamListCellContent" />}
        onRemoved={teams.removeTeam}
      />
    </>
  );
}
