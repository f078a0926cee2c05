import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { lenientList } from "@/core/parsing/readLenient";
import { at, decimal, integer, list, object, optional, text } from "@/core/parsing/schemas";
import { parseTournament, type Tournament } from "./Tournament";

/** What only a tournament's own page shows. */
export interface TournamentDetails {
  /** Without its product, its picture, and whether the player can join. */
  readonly tournament: Tournament;
  readonly prizes: readonly TournamentPrizePlace[];
}

export type TournamentPrizePlace = ReturnType<typeof readPrize>;
type TournamentPlayer = ReturnType<typeof readPlayer>;

export interface TournamentStats {
  /** The best, from the first place on. */
  readonly topPlayers: readonly TournamentPlayer[];
  /** Whoever asked, if they take part. */
  readonly currentPlayer?: TournamentPlayer;
}

const readPrize = object({
  place: at("PlaceNumber", integer()),
  /** Of the prize fund. */
  percent: at("PrizePercent", decimal()),
});

const readPlayer = object({
  id: at("PlayerId", integer()),
  /** As others may read it. */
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

/** Nothing where the backend has no ranking. */
export function parseTournamentStats({
  data,
}: Pick<CustomCorvexAnswer, "data">): TournamentStats | undefined {
  const [first] = list()(data.result, "ranking");
  return first === undefined ? undefined : readStats(first, "ranking");
}
