import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import type { DudRecordSelection } from "@/core/bets/DudRecord";
import { showFailure } from "@/core/feedback/showRefusal";
import { showUnavailableToast } from "@/core/links/showUnavailableToast";
import { openPage } from "@/core/navigation/openPage";
import type { Disposer } from "@/core/state/Disposer";
import { CompetitionsData } from "../lists/CompetitionsData";

/**
 * Opens the competition of another player's bet. Such a bet only has the competition's name, so the id
 * is looked up first. If several have that name, opens the one whose region comes first.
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
