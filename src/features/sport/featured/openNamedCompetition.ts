import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import type { DudRecordSelection } from "@/core/bets/DudRecord";
import { showFailure } from "@/core/feedback/showRefusal";
import { showUnavailableToast } from "@/core/links/showUnavailableToast";
import { openPage } from "@/core/navigation/openPage";
import type { Disposer } from "@/core/state/Disposer";
import { CompetitionsData } from "../lists/CompetitionsData";

/**
 * Leads to the games of the competition in which somebody has bet. Others' bets only name it, so it's
 * looked up first; of several with that name, the one of the region that is listed first is meant.
 */
export function openNamedCompetition(backend: Backend, selection: DudRecordSelection): Disposer {
  return backend.request(buildCompetitionRequest(selection), (outcome) => {
    if (outcome.status !== "answered") return showFailure(outcome);
    const found = new CompetitionsData();
    found.replaceAll(outcome.answer.data);
    const [sport] = found.sports;
    const [region] = sport?.regionsList ?? [];
    const competition = region?.competitions.find(({ id }) => id !== 0);
    if (!sport || !region || !competition) return showUnavailableToast();
    openPage("CompetitionPage", {
      competitionId: competition.id,
      regionId: region.id,
      regionName: region.name,
      sportId: sport.id,
      sportName: sport.name,
    });
  });
}

const buildCompetitionRequest = ({ sportId, competitionName }: DudRecordSelection): Command => ({
  command: "get",
  params: {
    source: "betting",
    what: {
      sport: ["id", "name", "alias"],
      region: ["id", "name", "alias", "order"],
      competition: ["id", "name", "order"],
    },
    where: { sport: { id: sportId }, competition: { name: competitionName } },
  },
  rid: "GET_NAMED_COMPETITION",
});
