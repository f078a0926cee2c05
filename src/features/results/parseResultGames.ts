/*
 * Groups the flat game rows of an answer into a tree of regions, competitions and games. Rows are
 * grouped by region id, then each region's rows by competition id, and only the innermost step
 * reads a row into a game model. The names of a region or competition come from the first row of
 * its group. Regions are sorted by id and competitions by name, while games get no sorting here.
 */
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { JsonObject } from "@/core/backend/protocol";
import { objectsOf } from "@/core/parsing/listOf";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { toNumber, toText } from "@/core/parsing/singleValues";
import { groupBy } from "@/core/sport/groupBy";

export interface ResultGameModel {
  readonly gameId: string;
  readonly team1Name: string;
  /** Empty if the game has only one name. */
  readonly team2Name: string;
  readonly team1Id: number;
  readonly team2Id: number;
  /** The backend's whole text: "2:1 (1:0, 1:1)". `splitScores` takes it apart. */
  readonly scores: string;
  readonly sportId: number;
  readonly sportName: string;
  readonly competition: { readonly id: number };
  readonly competitionName: string;
  readonly regionName: string;
  /** In seconds; 0 if unknown. */
  readonly date: number;
}

export interface ResultsCompetitionModel {
  readonly competitionId: number;
  readonly competitionName: string;
  readonly games: readonly ResultGameModel[];
}

export interface ResultsRegionModel {
  readonly regionId: number;
  readonly regionName: string;
  readonly regionAlias: string;
  readonly competitions: readonly ResultsCompetitionModel[];
}

/** The games of an answer by region and competition. */
export function parseResultGames(answer: CustomCorvexAnswer): readonly ResultsRegionModel[] {
  const found = objectsOf(readJsonPath(answer, ["games", "game"], "list"));
  // The pages find a game by its id and use it as the key of a list row, so rows without one are
  // dropped before the grouping. A region or competition that has only such rows doesn't appear at
  // all.
  const rows = found.filter((row) => toText(row.game_id) !== "");
  return groupById(rows, "region_id")
    .map(([regionId, ofRegion]) => ({
      regionId,
      regionName: toText(ofRegion[0]?.region_name),
      regionAlias: toText(ofRegion[0]?.region_alias),
      competitions: groupById(ofRegion, "competition_id").map(toCompetition).sort(byName),
    }))
    .sort((a, b) => a.regionId - b.regionId);
}

/**
 * Spreads the groups into an array of `[id, rows]` pairs, which `map` can then turn into models.
 */
const groupById = (rows: readonly JsonObject[], key: string) => [
  ...groupBy(rows, (row) => toNumber(row[key])),
];

const toCompetition = ([competitionId, rows]: [
  number,
  readonly JsonObject[],
]): ResultsCompetitionModel => ({
  competitionId,
  competitionName: toText(rows[0]?.competition_name),
  games: rows.map(readGame),
});

/**
 * Compares code units, not by the rules of a language, so "Serie B" comes before "serie A". Equal
 * names fall back on the id, which keeps their order the same from one answer to the next.
 */
const byName = (a: ResultsCompetitionModel, b: ResultsCompetitionModel) => {
  if (a.competitionName === b.competitionName) return a.competitionId - b.competitionId;
  return a.competitionName < b.competitionName ? -1 : 1;
};

const readGame = (row: JsonObject): ResultGameModel => ({
  gameId: toText(row.game_id),
  team1Name: toText(row.team1_name),
  team2Name: toText(row.team2_name),
  team1Id: toNumber(row.team1_id),
  team2Id: toNumber(row.team2_id),
  scores: toText(row.scores),
  sportId: toNumber(row.sport_id),
  sportName: toText(row.sport_name),
  competition: { id: toNumber(row.competition_id) },
  competitionName: toText(row.competition_name),
  regionName: toText(row.region_name),
  date: toNumber(row.date),
});
