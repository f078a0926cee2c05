/*
 * Draws one team of a game as a line: logo, name and score. The score takes one of two ways: games
 * whose score is hidden from guests go through a component that checks whether to mask it, and all
 * others show it directly.
 */
import { StyleSheet, View } from "react-native";
import type { GameFields } from "@/core/sport/GameModel";
import { AppText } from "@/ui_kit/text/AppText";
import { SearchableText } from "@/ui_kit/text/SearchableText";
import { TeamLogo } from "./TeamLogo";
import { isHiddenFromGuests, teamScore } from "./teamScore";
import { useIsScoreHidden } from "./useIsScoreHidden";

interface Props {
  readonly game: GameFields;
  readonly team: 1 | 2;
}

export function TeamLine({ game, team }: Props) {
  // For team 2 this reads `team2Id`, and the name below comes from `team2Name` in the same way.
  const id = game[`team${team}Id`];
  // Races, and bets on who wins a whole competition, have one name only, and it's no team's.
  const isTeam = id !== 0 && game.team2Name !== "";
  const score = teamScore(game, team);
  return (
    <View style={styles.team}>
      {isTeam && <TeamLogo teamId={id} size={20} />}
      <SearchableText
        text={game[`team${team}Name`]}
        weight={500}
        color="gameCardText"
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        style={styles.name}
      />
      {isHiddenFromGuests(game) ? <PlayersScore {...{ game, score }} /> : <Score score={score} />}
    </View>
  );
}

const Score = ({ score }: { readonly score: string }) => (
  <AppText weight={700} color="scoreText" maxFontSizeMultiplier={1.2}>
    {score}
  </AppText>
);

/**
 * A component of its own, because a hook can't be called under a condition: this way, lines of
 * other games don't run it.
 */
function PlayersScore({ game, score }: Pick<Props, "game"> & { readonly score: string }) {
  const isHidden = useIsScoreHidden(game);
  // An empty score stays empty, so a dash appears only where there is something to hide.
  return <Score score={isHidden && score !== "" ? "-" : score} />;
}

const styles = StyleSheet.create({
  team: { height: 22, flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flex: 1 },
});
