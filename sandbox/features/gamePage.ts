import type { JsonMap } from "../../src/core/backend/protocol";
import type { Player } from "../Player";
import { isMap } from "../query/conditions";
import type { World } from "../World";
import { webPage } from "../webPage";
import { playerOf } from "./players";

/** What there is to a game beside its prices: messages about it, and its statistics. */
export function gamePage(world: World) {
  const bells = new Map<Player, JsonMap>();

  world.command("get_user_all_game_notifications", (_, connection) => ({
    result: 0,
    details: bells.get(playerOf(connection)) ?? {},
  }));

  world.command("set_games_notifications", ({ game_list: games, events = [] }, connection) => {
    const player = playerOf(connection);
    const wanted = Array.isArray(games) ? games.filter(isMap) : [];
    const changed = Object.fromEntries(wanted.map(({ id }) => [String(id), { events }]));
    bells.set(player, { ...bells.get(player), ...changed });
    return { result: 0 };
  });

  world.route("GET", "/", () => statistics, "statistics");
  world.route(
    "GET",
    "/Kovimet/:language/:password/:key/:sport/:team",
    () => statistics,
    "statistics",
  );
}

const statistics = webPage(
  "Statistics",
  `<style>
dl { display: grid; grid-template-columns: 1fr auto 1fr; gap: 8px; text-align: center; }
dt { opacity: 0.7; }
dd { margin: 0; font-weight: 600; }
</style>
<h2>This season</h2>
<dl>
<dd>14</dd><dt>Games won</dt><dd>9</dd>
<dd>1.9</dd><dt>Scored a game</dt><dd>1.2</dd>
<dd>0.8</dd><dt>Conceded a game</dt><dd>1.4</dd>
</dl>
<h2>Last games against each other</h2>
<dl>
<dd>2</dd><dt>7 March</dt><dd>1</dd>
<dd>0</dd><dt>18 October</dt><dd>0</dd>
<dd>1</dd><dt>22 February</dt><dd>3</dd>
</dl>`,
);
