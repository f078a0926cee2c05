/*
 * Turns the backend's list of sports into typed models, with the competitions of each sport taken
 * out of their regions into one flat list. A map keyed by sport id collects the entries, so the
 * result keeps the order in which the ids first appear. The region survives only as a name on each
 * competition.
 */
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { objectsOf } from "@/core/parsing/listOf";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { toNumber, toText } from "@/core/parsing/singleValues";

export interface ActiveCompetitionModel {
  readonly competitionId: number;
  readonly name: string;
  readonly regionName: string;
}

export interface ResultsSportModel {
  readonly sportId: number;
  readonly name: string;
  readonly competitions: readonly ActiveCompetitionModel[];
}

/**
 * Reads the sports that have results. If the answer lists a sport twice, it gets the competitions of
 * both entries.
 */
export function parseActiveCompetitions(answer: CustomCorvexAnswer): readonly ResultsSportModel[] {
  const sports = new Map<number, ResultsSportModel>();
  for (const sport of objectsOf(readJsonPath(answer, ["details"], "list"))) {
    const sportId = toNumber(sport.Id);
    const known = sports.get(sportId);
    const competitions = objectsOf(sport.Regions).flatMap((region) =>
      objectsOf(region.Competitions).map((competition) => ({
        competitionId: toNumber(competition.Id),
        name: toText(competition.Name),
        regionName: toText(region.Name),
      })),
    );
    // Setting a key that the map already has keeps its place, so a repeated sport stays where it
    // first stood, under its first name. Competitions are appended without looking for duplicates:
    // entries with 1 and 2, then 2 and 3, give 1, 2, 2, 3.
    sports.set(sportId, {
      sportId,
      name: known?.name ?? toText(sport.Name),
      competitions: [...(known?.competitions ?? []), ...competitions],
    });
  }
  return [...sports.values()];
}
