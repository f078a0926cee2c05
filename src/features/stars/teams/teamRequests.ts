/*
 * Builds the commands that load, save and delete the player's teams. Loading and saving name the
 * entry by scope and resource, whereas deleting needs the id that came with the loaded teams.
 */
import type { Command } from "@/core/backend/protocol";
import type { FavoriteTeamModel } from "@/core/sport/FavoriteTeamModel";

// The backend stores the player's teams as one entry among the personal settings.

const scope = "cms_pro";
const resource = "sportFavoriteTeams";

export const loadTeamsRequest: Command = {
  command: "get_user_data_personalization",
  params: { scope, resource: [resource] },
  rid: "SPORT_FAVORITE_TEAMS",
};

/**
 * Sends the whole list, keyed by team id; an empty list gives `{}`. The id is repeated as
 * `TeamId`, since the reading side takes only the values.
 */
export const buildSaveTeamsRequest = (teams: readonly FavoriteTeamModel[]): Command => ({
  command: "set_user_data_personalization",
  params: {
    scope,
    resource,
    configs: Object.fromEntries(
      teams.map(({ id, name, sportId, sportName }) => [
        id,
        { SportName: sportName, SportId: sportId, TeamId: id, TeamName: name },
      ]),
    ),
  },
  rid: "SAVE_FAVORITE_TEAMS",
});

export const buildDeleteTeamsRequest = (documentId: string): Command => ({
  command: "delete_user_resources_personalization",
  params: { _id: documentId },
  rid: "DELETE_FAVORITE_TEAMS",
});
