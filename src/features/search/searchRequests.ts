import type { Command, Condition, JsonObject } from "@/core/backend/protocol";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { headMarketCondition } from "@/core/sport/queries/conditions";
import { sportTreeQueryFields } from "@/core/sport/queries/sportTreeQueryFields";

/** Applied separately to games found by team name and by competition. */
const maxGames = 25;

/** Leaves out pool bets on races (181) and sports of type 1, which have lists of their own. */
const searchedSports: Condition = { id: { "@nin": [181] }, type: { "@ne": 1 } };

/** Games with the text in the name of a team or of their competition. */
export function buildGameSearchRequest(query: string): Command {
  const name = { "@like": { eng: query, [languageCodeFor("long")]: query } };
  return buildRequest({
    "@or": [
      {
        game: { "@limit": maxGames, "@or": [{ team1_name: name }, { team2_name: name }] },
        sport: searchedSports,
        market: headMarketCondition,
      },
      {
        competition: { name },
        game: { "@limit": maxGames },
        sport: searchedSports,
        market: headMarketCondition,
      },
    ],
  });
}

export const buildCompetitionSearchRequest = (competitionId: number): Command =>
  buildRequest({ competition: { id: competitionId }, market: headMarketCondition });

const buildRequest = (where: JsonObject): Command => ({
  command: "get",
  params: { source: "betting", what: sportTreeQueryFields, where },
  rid: "SEARCH_GAMES",
});
