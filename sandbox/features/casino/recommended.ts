import type { Catalog } from "../../casino/Catalog";
import type { Player } from "../../Player";
import { partnerId } from "../../partnerId";
import type { World } from "../../World";
import { playerOf } from "../players";

/** What a player had played before the world began, live tables among it, by what starts it. */
const playedBefore = [401_012, 408_004, 401_031, 401_007, 401_044, 408_001, 401_003];

/** By their ids in the catalogue, which one of them has left. */
const suggested = [1021, 1034, 99_999, 1008, 1027, 1053, 1040];

const recommended = {
  guest: [1005, 1016, 1022, 1038, 1049, 1061],
  player: [1018, 1009, 1042, 1056, 1024, 1037],
};

const isLive = (id: number) => id >= 408_001;

/** As the backend counts the halves; 0 is the whole casino. */
const isOfKind = (kind: unknown, id: number) => kind === 0 || (kind === 1) === isLive(id);

/** Games that were chosen for somebody: by themselves, by the backend or by the content service. */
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

/** The latest first. */
const playedBy = ({ movements }: Player) =>
  movements
    .flatMap(({ what }) => /^game (\d+)/.exec(what)?.[1] ?? [])
    .map(Number)
    .reverse();
