import type { Json } from "../backend/protocol";
import { reportError } from "../diagnostics/reportError";
import { isJsonObject } from "../parsing/isJsonObject";
import { readNumber, readText } from "./readValue";

/** A team that the player follows, or may follow. Its id is the same in games and on logos. */
export interface FavoriteTeamModel {
  readonly id: number;
  readonly name: string;
  readonly sportId: number;
  readonly sportName: string;
}

/** Teams as the search finds them, or as they are stored. One that makes no sense is left out. */
export const readFavoriteTeams = (
  found: readonly (Json | undefined)[],
): readonly FavoriteTeamModel[] =>
  found.flatMap((item) => {
    try {
      const team = readFavoriteTeam(item);
      return team.id === 0 ? [] : [team];
    } catch (error) {
      reportError(error, "favourite teams");
      return [];
    }
  });

function readFavoriteTeam(found: Json | undefined): FavoriteTeamModel {
  const map = isJsonObject(found) ? found : {};
  return {
    id: readNumber(map.Id ?? map.TeamId),
    name: readText(map.Name ?? map.TeamName),
    sportId: readNumber(map.SportId),
    sportName: readText(map.SportName),
  };
}
