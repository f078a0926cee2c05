/*
 * Scans the teams of `world.sport.games` anew for each request. Matches are collected by team id,
 * so a team that plays in several games appears once.
 */
import type { Json, JsonObject } from "../../src/core/backend/protocol";
import type { Team } from "../sport/Game";
import type { World } from "../World";

/** The statistics service's search for teams. Games are found with "get". */
export function search(world: World) {
  world.route("GET", "/api/en/900/:key/Utility/GetTeamSearchResult", ({ query }): Json => {
    // Without a search string, this is empty and every team's name matches.
    const wanted = (query.get("searchString") ?? "").toLowerCase();
    const found = new Map<number, JsonObject>();
    for (const { sport, teams } of world.sport.games) {
      for (const team of teams) {
        if (team.name.toLowerCase().includes(wanted)) found.set(team.id, describe(team, sport));
      }
    }
    // Without `take`, at most five teams are returned, in the order in which they were first
    // found.
    return [...found.values()].slice(0, Number(query.get("take") ?? 5));
  });
}

const describe = ({ id, name }: Team, sport: { readonly id: number; readonly name: string }) => ({
  ...{ Id: id, Name: name, SportId: sport.id, SportName: sport.name },
  ...{ RegionId: 0, RegionName: "", ExternalId: 0 },
});
