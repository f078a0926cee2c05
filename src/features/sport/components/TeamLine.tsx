import { StyleSheet, View } from "react-native";
import type { GameFields } from "@/core/sport/GameModel";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { SearchableText } from "@/features/search/components/SearchableText";
import { AppText } from "@/ui_kit/text/AppText";
import { TeamLogo } from "./TeamLogo";
import { isHiddenFromGuests, teamScore } from "./teamScore";

interface Props {
  readonly game: GameFields;
  readonly team: 1 | 2;
}

/** A team of a game card, and what it has scored. */
export function TeamLine({ game, team }: Props) {
  const id = game[`team${team}Id`];
  const score = teamScore(game, team);
  return (
    <View style={styles.team}>
      {id !== 0 && <TeamLogo teamId={id} size={20} />}
      <SearchableText
        text={game[`team${team}Name`]}
        weight={500}
        color="gameCardText"
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        style={styles.name}
      />
      {isHiddenFromGuests(game) ? <PlayersScore score={score} /> : <Score score={score} />}
    </View>
  );
}

const Score = ({ score }: { readonly score: string }) => (
  <AppText weight={700} color="scoreText" maxFontSizeMultiplier={1.2}>
    {score}
  </AppText>
);

/** Guests see that there is a score, but not which. */
function PlayersScore({ score }: { readonly score: string }) {
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  return <Score score={isLoggedIn || score === "" ? score : "-"} />;
}

const styles = StyleSheet.create({
  team: { height: 22, flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flex: 1 },
});
