import { StyleSheet, useWindowDimensions, View } from "react-native";
import { groupThousands } from "@/core/formats/groupThousands";
import { translate } from "@/core/localization/translate";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { StatusLabel } from "@/ui_kit/messages/StatusLabel";
import { AttributeRow } from "@/ui_kit/rows/AttributeRow";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { formatPeriod } from "../formatPeriod";
import { formatTournamentAmount } from "../formatTournamentAmount";
import type { Tournament } from "../Tournament";
import { TournamentsController } from "../TournamentsController";
import { TournamentPicture } from "./TournamentPicture";
import { TournamentPrizeFundRow } from "./TournamentPrizeFundRow";

interface Props {
  readonly tournament: Tournament;
}

/** What a tournament's page says above its chapters. */
export function TournamentFacts({ tournament }: Props) {
  const { divider } = useAppTheme();
  const leftToRight = useLeftToRight();
  const isRightToLeft = useIsRightToLeft();
  const hasJoined = useController(TournamentsController, (all) => all.hasJoined(tournament));
  const { minRounds, maxRounds, dudMin, dudMax } = tournament;
  const textOf = (name: string) => translate(`TOURNAMENTS.TOURNAMENT_DETAILS.${name}`);
  const unlimited = textOf("UNLIMITED_STATUS");
  const hasLargeLetters = useWindowDimensions().fontScale > 1.2;
  const period = (start: string, end: string) => {
    const text = leftToRight(formatPeriod(start, end)) || textOf("NO_DATES");
    // A whole date needs more room than there is: better it breaks before its time than in it.
    return hasLargeLetters ? text.replaceAll("\u00a0", " ") : text;
  };
  const max = dudMax ? formatTournamentAmount(dudMax, tournament) : unlimited;
  /** The smaller value comes first for whoever reads it. The mark tells numbers the direction. */
  const range = (min: string, max: string) =>
    `${isRightToLeft ? "\u200f" : ""}${leftToRight(min)} / ${leftToRight(max)}`;
  const isForCasino = tournament.tournamentType === "casino";
  return (
    <View style={[styles.facts, { borderColor: divider }]}>
      <TournamentPicture tournament={tournament} isLarge />
      <View style={styles.texts}>
        <TournamentPrizeFundRow tournament={tournament} />
        {hasJoined && <StatusLabel kind="done" text={translate("TOURNAMENTS.JOINED_STATUS")} />}
        <View>
          {isForCasino && (
            <AttributeRow
              label={textOf("PLAYERS")}
              value={groupThousands(String(tournament.joinedPlayersCount))}
            />
          )}
          <AttributeRow
            label={textOf("REGISTRATION")}
            value={period(tournament.registrationStartDate, tournament.registrationEndDate)}
            valueStyle={styles.value}
          />
          <AttributeRow
            label={textOf("TOURNAMENT")}
            value={period(tournament.startDate, tournament.endDate)}
            valueStyle={styles.value}
          />
          {isForCasino && (
            <AttributeRow
              label={textOf("SPINS")}
              value={range(String(minRounds), String(maxRounds || unlimited))}
              valueStyle={styles.value}
            />
          )}
          <AttributeRow
            label={textOf("BETS")}
            value={range(formatTournamentAmount(dudMin, tournament), max)}
            valueStyle={styles.value}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  facts: { gap: 8, padding: 8, borderBottomWidth: 1 },
  texts: { gap: 8, paddingHorizontal: 8 },
  // On a narrow screen it takes two lines before its name is cut: they keep apart from the next ones.
  value: { flex: 1, minWidth: 96, marginVertical: 4 },
});
