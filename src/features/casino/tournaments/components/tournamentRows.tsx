/*
 * Turns the prizes, the ranking and the rules of a tournament into rows that a grid list can show.
 * Prizes and ranking start with a header row, and where there is nothing to show the result has no
 * rows at all, not even the header.
 */
import { StyleSheet } from "react-native";
import { formatExactly } from "@/core/formats/formatExactly";
import { translate } from "@/core/localization/translate";
import { AppText } from "@/ui_kit/text/AppText";
import type { GridRow } from "../../components/gridRows";
import type { TournamentPrizePlace, TournamentStats } from "../TournamentDetails";
import { RankingRow } from "./RankingRow";

// The tabs of a tournament's page that aren't games, as rows for its list.

export function makePrizeRows(prizes: readonly TournamentPrizePlace[] = []): readonly GridRow[] {
  if (prizes.length === 0) return [];
  const header = (
    <RankingRow
      isHeader
      text="#"
      value={translate("TOURNAMENTS.TOURNAMENT_DETAILS.PRIZES_LIST.PRIZE")}
    />
  );
  // Row ids come from the index, so they differ even if two prizes name the same place.
  return [
    { id: "prizes", kind: "header", content: header },
    ...prizes.map(({ place, percent }, index) => ({
      id: `prize ${index}`,
      kind: "place",
      content: (
        <RankingRow
          text={translate("TOURNAMENTS.PRIZE_PLACE", { place: String(place) })}
          value={`${formatExactly(percent, 0)}%`}
        />
      ),
    })),
  ];
}

/** Players see themselves first, and again at their place. */
export function makeRankingRows(stats: TournamentStats | undefined): readonly GridRow[] {
  const { topPlayers = [], currentPlayer: own } = stats ?? {};
  const [first] = topPlayers;
  // Without leaders there is no ranking, even if the player's own entry is known.
  if (!first) return [];
  // With leaders 7 and 8, player 8 gets the rows 8, 7, 8, and player 7 just 7, 8, since the first
  // row is already theirs. Someone outside the leaders is put in front once.
  const players = own && own.id !== first.id ? [own, ...topPlayers] : topPlayers;
  const header = (
    <RankingRow
      isHeader
      place="#"
      text={translate("TOURNAMENTS.TOURNAMENT_DETAILS.LEADERBOARD_LIST.USER_ID")}
      value={translate("TOURNAMENTS.TOURNAMENT_DETAILS.LEADERBOARD_LIST.POINTS")}
    />
  );
  // The same player can be in two rows, so an id made from the player's would repeat; the index
  // doesn't. Both rows are marked as their own.
  return [
    { id: "ranking", kind: "header", content: header },
    ...players.map(({ id, place, name, points }, index) => ({
      id: `rank ${index}`,
      kind: "place",
      content: (
        <RankingRow
          isOwn={id === own?.id}
          place={String(place)}
          text={id === own?.id ? translate("TOURNAMENTS.TOURNAMENT_DETAILS.ME") : name}
          value={formatExactly(points)}
        />
      ),
    })),
  ];
}

/**
 * An empty text gives no row, so the list doesn't show a blank one.
 */
export const makeRuleRows = (text: string): readonly GridRow[] =>
  text === ""
    ? []
    : [{ id: "rules", kind: "rules", content: <AppText style={styles.rules}>{text}</AppText> }];

const styles = StyleSheet.create({ rules: { lineHeight: 24, padding: 16 } });
