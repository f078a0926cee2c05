/*
 * Shows a tournament's picture, prize fund, dates and limits above the tabs of its page. Player
 * count and dates go through `Fact`, because a site's text may already contain them; the limits on
 * spins and bets are always label and value. Missing dates and limits get a text of their own
 * instead of a blank. Numbers and dates are kept left to right, while the order of a range follows
 * the reading direction.
 */
import type { ComponentProps } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { groupThousands } from "@/core/formats/groupThousands";
import { parseUtcDate } from "@/core/formats/parseUtcDate";
import { translate } from "@/core/localization/translate";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { StatusLabel } from "@/ui_kit/messages/StatusLabel";
import { AttributeRow } from "@/ui_kit/rows/AttributeRow";
import { AppText } from "@/ui_kit/text/AppText";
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

/** The facts of a tournament, above its tabs. */
export function TournamentFacts({ tournament }: Props) {
  const { divider } = useAppTheme();
  const leftToRight = useLeftToRight();
  const isRightToLeft = useIsRightToLeft();
  // The selector returns only a boolean, which decides about the label that says the player takes
  // part.
  const hasJoined = useController(TournamentsController, (all) => all.hasJoined(tournament));
  const { minRounds, maxRounds, dudMin, dudMax } = tournament;
  const textOf = (name: string) => translate(`TOURNAMENTS.TOURNAMENT_DETAILS.${name}`);
  // Stands in for a missing `dudMax` and for a `maxRounds` of 0. With `minRounds` 10 and
  // `maxRounds` 0, the spins row shows 10, a slash and this text.
  const unlimited = textOf("UNLIMITED_STATUS");
  // A scale of exactly 1.2 still counts as normal.
  const hasLargeLetters = useWindowDimensions().fontScale > 1.2;
  // Gives the text that stands beside the label. If there's no period to format, the result is
  // empty and the text for missing dates replaces it.
  const period = (start: string, end: string) => {
    const text = leftToRight(formatPeriod(start, end)) || textOf("NO_DATES");
    // At a large font size, a whole date is too wide: normal spaces let it wrap before the time.
    return hasLargeLetters ? text.replaceAll("\u00a0", " ") : text;
  };
  const max = dudMax ? formatTournamentAmount(dudMax, tournament) : unlimited;
  /**
   * Puts the smaller value first in the direction of reading. The mark sets that direction for numbers.
   */
  const range = (min: string, max: string) =>
    `${isRightToLeft ? "\u200f" : ""}${leftToRight(min)} / ${leftToRight(max)}`;
  // Only casino tournaments have the rows for players and spins.
  const isForCasino = tournament.tournamentType === "casino";
  // Used twice below: as the argument for a text with a slot, and as the value beside a text
  // without one. `Fact` shows just one of them.
  const players = groupThousands(String(tournament.joinedPlayersCount));
  return (
    <View style={[styles.facts, { borderColor: divider }]}>
      <TournamentPicture tournament={tournament} isLarge />
      <View style={styles.texts}>
        <TournamentPrizeFundRow tournament={tournament} />
        {hasJoined && <StatusLabel kind="done" text={translate("TOURNAMENTS.JOINED_STATUS")} />}
        <View>
          {isForCasino && <Fact name="PLAYERS" args={{ players }} value={players} />}
          <Fact
            name="REGISTRATION"
            args={dates(tournament.registrationStartDate, tournament.registrationEndDate)}
            value={period(tournament.registrationStartDate, tournament.registrationEndDate)}
            valueStyle={styles.value}
          />
          <Fact
            name="TOURNAMENT"
            args={dates(tournament.startDate, tournament.endDate)}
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

/**
 * The arguments for texts that name the dates themselves. A date that yields nothing becomes an
 * ellipsis, so a sentence with one known date still reads well.
 */
const dates = (start: string, end: string) => ({
  start: parseUtcDate(start) || "…",
  end: parseUtcDate(end) || "…",
});

interface FactProps extends Pick<ComponentProps<typeof AttributeRow>, "value" | "valueStyle"> {
  readonly name: string;
  /**
   * The keys must match the names of the slots in the translated text, such as `players` for
   * "{players}".
   */
  readonly args: Readonly<Record<string, string>>;
}

/** On some sites, the text holds the value: then nothing stands beside it. */
function Fact({ name, args, ...row }: FactProps) {
  const key = `TOURNAMENTS.TOURNAMENT_DETAILS.${name}`;
  const text = translate(key, args);
  // Translating with and without arguments gives the same text only if no slot was filled.
  // "Players" stays the same, so 57 stands beside it in a row; "Players {players}" becomes
  // "Players 57", which differs and is shown alone.
  if (text === translate(key)) return <AttributeRow label={text} {...row} />;
  return (
    <AppText size="small" color="textSecondary" style={styles.fact}>
      {text}
    </AppText>
  );
}

const styles = StyleSheet.create({
  facts: { gap: 8, padding: 8, borderBottomWidth: 1 },
  texts: { gap: 8, paddingHorizontal: 8 },
  fact: { marginVertical: 4 },
  // Long values wrap to two lines, and need some space to the next row.
  value: { flex: 1, minWidth: 96, marginVertical: 4 },
});
