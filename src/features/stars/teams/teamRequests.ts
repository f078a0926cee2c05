import type { Command } from "@/core/backend/protocol";
import type { FavoriteTeamModel } from "@/core/sport/FavoriteTeamModel";

// The player's teams lie in the backend's store of personal settings, as one document.

const scope = "cms_pro";
const resource = "sportFavoriteTeams";

export const loadTeamsRequest: Command = {
  command: "get_user_data_personalization",
  params: { scope, resource: [resource] },
  rid: "SPORT_FAVORITE_TEAMS",
};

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

/** The ids of all games of these teams. Answered once. */
export const buildTeamsGameIdsRequest = (teamIds: readonly number[]): Command => ({
  command: "get",
  params: {
    source: "betting",
    what: { game: ["id"] },
    where: {
      game: {
        "@and": [
          { "@or": [{ visible_in_prematch: 1 }, { type: { "@in": [0, 2] } }] },
          { "@or": [{ team1_id: { "@in": teamIds } }, { team2_id: { "@in": teamIds } }] },
        ],
      },
    },
  },
  rid: "MY_TEAMS_GAMES_IDS_LIST",
});
