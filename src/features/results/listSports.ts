import type { LiveResultsFilter } from "./FinishedResultsFilter";
import type { ResultsSportModel } from "./parseActiveCompetitions";

/** The sports to choose from. The chosen one is among them, even without any results. */
export function listSports(
  offered: readonly ResultsSportModel[],
  { sportId, sportName }: LiveResultsFilter,
): readonly ResultsSportModel[] {
  if (offered.some((sport) => sport.sportId === sportId)) return offered;
  return [{ sportId, name: sportName, competitions: [] }, ...offered];
}
