/*
 * Keeps each player's notification choices in memory by game id, with one command to read them and
 * one to merge in changes.
 */
import type { JsonObject } from "../../src/core/backend/protocol";
import type { Player } from "../Player";
import { isJsonObject } from "../query/conditions";
import type { World } from "../World";
import { playerOf } from "./players";

/** Stores about which moments of a game, such as its end, players want notifications. */
export function gamePage(world: World) {
  const bells = new Map<Player, JsonObject>();

  world.command("get_user_all_game_notifications", (_, connection) => ({
    result: 0,
    details: bells.get(playerOf(connection)) ?? {},
  }));

  world.command("set_games_notifications", ({ game_list: games, events = [] }, connection) => {
    const player = playerOf(connection);
    const wanted = Array.isArray(games) ? games.filter(isJsonObject) : [];
    const changed = Object.fromEntries(wanted.map(({ id }) => [String(id), { events }]));
    // Games missing from the request keep their earlier events. For a game sent again, the new
    // list replaces the old one.
    bells.set(player, { ...bells.get(player), ...changed });
    return { result: 0 };
  });
}
