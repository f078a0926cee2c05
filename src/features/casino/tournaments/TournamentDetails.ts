import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { lenientList } from "@/core/parsing/readLenient";
import { at, decimal, integer, list, object, optional, text } from "@/core/parsing/schemas";
import { parseTournament, type Tournament } from "./Tournament";

/** A tournament with its prizes, for its own page. */
export interface TournamentDetails {
  /** Without `tournamentType`, `image` and `isJoinable`. */
  readonly tournament: Tournament;
  readonly prizes: readonly TournamentPrizePlace[];
}

export type TournamentPrizePlace = ReturnType<typeof readPrize>;
type TournamentPlayer = ReturnType<typeof readPlayer>;

export interface TournamentStats {
  /** Sorted, from the first place on. */
  readonly topPlayers: readonly TournamentPlayer[];
  /** The entry of the logged-in player, if they take part. */
  readonly currentPlayer?: TournamentPlayer;
}

const readPrize = object({
  place: at("PlaceNumber", integer()),
  /** Share of the prize fund. */
  percent: at("PrizePercent", decimal()),
});

const readPlayer = object({
  id: at("PlayerId", integer()),
  /** Partly hidden, since all players can see it. */
  name: at("ExternalIdMasked", text()),
  points: at("Amount", decimal()),
  place: at("Place", integer()),
});

const readDetails = object({ prizes: at("PrizeStructure", lenientList(list(readPrize))) });

const readStats = object({
  topPlayers: at("TopPlayerList.TopPlayerList", lenientList(list(readPlayer))),
  currentPlayer: at("TopPlayerList.CurrentPlayer", optional(readPlayer)),
});

export function parseTournamentDetails({ data }: CustomCorvexAnswer): TournamentDetails {
  const { result = null } = data;
  return { tournament: parseTournament(result), ...readDetails(result, "tournament") };
}

/** Returns `undefined` if there's no ranking. */
export function parseTournamentStats({
  data,
}: Pick<CustomCorvexAnswer, "data">): TournamentStats | undefined {
  const [first] = list()(data.result, "ranking");
  return first === undefined ? undefined : readStats(first, "ranking");
}
