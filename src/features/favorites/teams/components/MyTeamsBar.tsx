/*
 * Shows a strip of chips, one for all teams and one for each saved team, beside a pencil button
 * for editing. The saved teams come from the favorites controller, the selection from the list's
 * controller. A tap on a chip passes the team's id to the list, or undefined for all teams.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { FavoriteTeamsController } from "@/features/stars/teams/FavoriteTeamsController";
import { AppBarIconButton } from "@/page_frame/app_bar/AppBarIconButton";
import { ChoiceChipStrip } from "@/ui_kit/choices/ChoiceChipStrip";
import type { TeamsGamesController } from "../TeamsGamesController";

interface Props {
  readonly list: TeamsGamesController;
  readonly onEdit: () => void;
}

/** Selects one team's games or all, and leads to the choice of teams. */
export function MyTeamsBar({ list, onEdit }: Props) {
  const teams = useController(FavoriteTeamsController, ({ savedTeams }) => savedTeams);
  // Undefined means all teams. An id that isn't among the saved teams finds no team either, so in
  // both cases the current item is undefined, which is the first chip.
  const selected = useNotifier(list, ({ selectedTeamId }) => selectedTeamId);
  return (
    <View style={styles.bar}>
      <View style={styles.chips}>
        <ChoiceChipStrip
          items={[undefined, ...teams]}
          current={teams.find(({ id }) => id === selected)}
          labelOf={(team) => team?.name ?? translate("MY_TEAMS.ALL")}
          keyOf={(team) => `${team?.id}`}
          onSelect={(team) => list.selectTeam(team?.id)}
        />
      </View>
      <AppBarIconButton
        icon="pencil"
        color="iconSecondary"
        label={translate("MY_TEAMS.ADD")}
        onTap={onEdit}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 48, flexDirection: "row", alignItems: "center" },
  chips: { flex: 1 },
});
