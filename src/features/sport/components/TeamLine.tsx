import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import type { GameFields } from "@/core/sport/GameModel";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { SearchableText } from "@/features/search/components/SearchableText";
import { AppText } from "@/ui_kit/text/AppText";
import { isGameNotStarted } from "./isGameNotStarted";
import { TeamLogo } from "./TeamLogo";

interface Props {
  readonly game: GameFields;
  readonly team: 1 | 2;
}

/** A team of a game card, and what it has scored. */
export function TeamLine({ game, team }: Props) {
  const id = game[`team${team}Id`];
  // Cricket counts from 0, but nobody has scored in a game that is yet to begin.
  const score = game.isLive || !isGameNotStarted(game) ? game[`score${team}`] : "";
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

/** Some competitions sell their scores: the site may tell them to players only. */
function isHiddenFromGuests({ competition }: GameFields): boolean {
  const { enabled, competitions } = siteConfig().bettingOptions.hiddenScoreCompetitions;
  return enabled && competitions.includes(competition.id);
}

const styles = StyleSheet.create({
  team: { height: 22, flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flex: 1 },
});
