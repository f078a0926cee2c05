import type { Json } from "../backend/protocol";
import { reportError } from "../diagnostics/reportError";
import { isJsonObject } from "../parsing/isJsonObject";
import { readNumber, readText } from "./readValue";

/** A team that the player follows, or can follow. Games and team logos use the same ids. */
export interface FavoriteTeamModel {
  readonly id: number;
  readonly name: string;
  readonly sportId: number;
  readonly sportName: string;
}

/** Reads teams from search results or from the phone's storage, and leaves out invalid ones. */
export const readFavoriteTeams = (
  raw: readonly (Json | undefined)[],
): readonly FavoriteTeamModel[] =>
  raw.flatMap((item) => {
    try {
      const team = readFavoriteTeam(item);
      return team.id === 0 ? [] : [team];
    } catch (error) {
      reportError(error, "favourite teams");
      return [];
    }
  });

function readFavoriteTeam(raw: Json | undefined): FavoriteTeamModel {
  const fields = isJsonObject(raw) ? raw : {};
  return {
    id: readNumber(fields.Id ?? fields.TeamId),
    name: readText(fields.Name ?? fields.TeamName),
    sportId: readNumber(fields.SportId),
    sportName: readText(fields.SportName),
  };
}
