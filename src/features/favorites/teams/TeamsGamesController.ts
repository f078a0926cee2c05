/*
 * Keeps a list of games in step with the saved teams and the selected one. After `start`, both a
 * notice from the teams and a selection lead to `followTeams`, which reopens the list only if the
 * wanted ids differ. Opening takes two steps: a lookup finds the ids of the teams' games, and
 * these go into the request for the games.
 */
import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { buildWinnerGamesRequest } from "@/core/sport/queries/buildWinnerGamesRequest";
import type { FavoriteTeamsController } from "@/features/stars/teams/FavoriteTeamsController";

/** The games of the player's teams, or of one of them. */
export class TeamsGamesController extends GameListSubscription {
  selectedTeamId?: number;
  /**
   * The joined ids last asked for. It starts as the key of no teams, so nothing is opened before
   * there is one.
   */
  private teamIds = "";

  constructor(
    backend: Backend,
    private readonly teams: FavoriteTeamsController,
  ) {
    super(backend);
  }

  start(teamId?: number) {
    this.selectedTeamId = teamId;
    this.own(this.teams.addListener(() => this.followTeams()));
    this.followTeams();
  }

  /** `undefined` selects all teams. */
  readonly selectTeam = (teamId: number | undefined) => {
    this.selectedTeamId = teamId;
    this.followTeams();
    // Needed even if the ids stay the same: with a single saved team, selecting it changes the
    // selection but not the request.
    this.notify();
  };

  private followTeams() {
    const saved = this.teams.savedTeams.map(({ id }) => id);
    const selected = saved.filter((id) => id === this.selectedTeamId);
    // A selection that isn't among the saved teams falls back to all: with 5 and 7 saved, 7 gives
    // [7] and 9 gives [5, 7].
    const ids = selected.length > 0 ? selected : saved;
    const key = ids.join();
    if (key === this.teamIds) return;
    this.teamIds = key;
    // Reached only when teams were there before, as the key of no teams is also the first one.
    if (ids.length === 0) return this.open({ request: () => undefined });
    this.open({
      lookup: () => buildTeamsGameIdsRequest(ids),
      request: ({ game }) => {
        // The keys are the ids, as text: "70" becomes 70, while "x" becomes `NaN` and is dropped.
        const gameIds = isJsonObject(game)
          ? Object.keys(game).map(Number).filter(Number.isInteger)
          : [];
        return buildWinnerGamesRequest("MY_TEAMS_GAMES_LIST", gameIds);
      },
    });
  }
}

/** The ids of all games of these teams, without a subscription. */
const buildTeamsGameIdsRequest = (teamIds: readonly number[]): Command => ({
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
