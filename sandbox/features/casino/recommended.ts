import type { Catalog } from "../../casino/Catalog";
import type { Player } from "../../Player";
import { partnerId } from "../../partnerId";
import type { World } from "../../World";
import { playerOf } from "../players";

/**
 * External ids of games that players with a history have played. Those from 408,001 on are live tables.
 */
const playedBefore = [401_012, 408_004, 401_031, 401_007, 401_044, 408_001, 401_003];

/** Catalog ids, of which one no longer exists. */
const suggested = [1021, 1034, 99_999, 1008, 1027, 1053, 1040];

const recommended = {
  guest: [1005, 1016, 1022, 1038, 1049, 1061],
  player: [1018, 1009, 1042, 1056, 1024, 1037],
};

const isLive = (id: number) => id >= 408_001;

/** Filters by the backend's number: 0 all games, 1 live tables, others slots. */
const isOfKind = (kind: unknown, id: number) => kind === 0 || (kind === 1) === isLive(id);

/** A player's last games, and suggestions by the backend and the content service. */
export function casinoRecommended(world: World, catalog: () => Catalog) {
  world.command("get_recent_played_casino_games", ({ category_id }, connection) => {
    const player = playerOf(connection);
    const ids = [...new Set([...playedBy(player), ...(player.hasPast ? playedBefore : [])])];
    return {
      details: {
        game_ids: ids.filter((id) => isOfKind(category_id, id)).map((_id) => ({ _id })),
      },
    };
  });

  world.command("get_casino_suggested_games", (_params, connection) => ({
    ClientId: Number(playerOf(connection).profile.id),
    PartnerId: partnerId,
    GameIds: suggested,
  }));

  world.route("GET", "/casino/getRecommendedGames", ({ query }) => {
    const ids = recommended[query.has("player_id") ? "player" : "guest"];
    return { games: ids.map((id) => catalog().find(id)?.item ?? null) };
  });
}

/** External ids of the games that the player has staked on, latest first. */
const playedBy = ({ movements }: Player) =>
  movements
    .flatMap(({ what }) => /^game (\d+)/.exec(what)?.[1] ?? [])
    .map(Number)
    .reverse();
