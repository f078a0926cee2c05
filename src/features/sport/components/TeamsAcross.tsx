import { StyleSheet, View } from "react-native";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import type { GameFields } from "@/core/sport/GameModel";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { GameTime } from "./GameTime";
import { isGameNotStarted } from "./isGameNotStarted";
import { TeamLogo } from "./TeamLogo";
import { scorePair } from "./teamScore";
import { useIsScoreHidden } from "./useIsScoreHidden";

/**
 * Both teams side by side; between them the start or, once it's begun, the score. While the game is live,
 * the home team is always on the left, as its score is.
 */
export const TeamsAcross = ({ fields }: { readonly fields: GameFields }) => (
  <View style={[styles.columns, useIsRightToLeft() && fields.isLive && styles.reversed]}>
    <Team id={fields.team1Id} name={fields.team1Name} />
    <View style={styles.middle}>
      {isGameNotStarted(fields) ? (
        <>
          <AppText size="headline" weight={600} maxFontSizeMultiplier={1.2}>
            {formatEpochSeconds(fields.startTs, "time")}
          </AppText>
          <AppText size="small" color="textSecondary" maxFontSizeMultiplier={1.2}>
            {formatEpochSeconds(fields.startTs, "dayMonthFullText")}
          </AppText>
        </>
      ) : (
        <Score fields={fields} />
      )}
    </View>
    {fields.team2Name !== "" && <Team id={fields.team2Id} name={fields.team2Name} />}
  </View>
);

function Score({ fields }: { readonly fields: GameFields }) {
  const leftToRight = useLeftToRight();
  const isHidden = useIsScoreHidden(fields);
  return (
    <>
      {fields.team2Name !== "" && (
        <AppText size="display" weight={700} maxFontSizeMultiplier={1.2}>
          {leftToRight(scorePair(fields, isHidden))}
        </AppText>
      )}
      <GameTime game={fields} size="small" />
    </>
  );
}

const Team = ({ id, name }: { readonly id: number; readonly name: string }) => (
  <View style={styles.team}>
    {id !== 0 && <TeamLogo teamId={id} size={40} />}
    <View style={styles.teamName}>
      <AppText
        size={longWord.test(name) ? "small" : "body"}
        weight={500}
        numberOfLines={2}
        maxFontSizeMultiplier={1.2}
        style={styles.centred}
      >
        {name}
      </AppText>
    </View>
  </View>
);

/** Names with a word this long get a smaller font: the word would break on small phones. */
const longWord = /\S{14}/;

const styles = StyleSheet.create({
  columns: { flexDirection: "row", gap: 8 },
  reversed: { flexDirection: "row-reverse" },
  team: { flex: 1, alignItems: "center", gap: 4 },
  // Extends the names into the gaps between the columns: long words need the space.
  teamName: { alignSelf: "stretch", marginHorizontal: -8 },
  centred: { textAlign: "center" },
  middle: { alignItems: "center", paddingTop: 2 },
});
