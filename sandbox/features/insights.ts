import type { JsonObject } from "../../src/core/backend/protocol";
import type { AuxiliaryConnection } from "../AuxiliaryEndpoint";
import type { World } from "../World";
import { hintsPage } from "./insights/hintsPage";
import { listHints } from "./insights/listHints";

/** Milliseconds between pushes to subscribers. */
const pause = 5000;

/**
 * Whether third parties cover the game: with hints for bets, and with an animation. Only a few football
 * games, so that most tests get a plain page.
 */
export const isWellKnown = (gameId: number): boolean => gameId % 7 === 2;

/** The third-party service with hints for bets: which games it covers, and its web page. */
export function insights(world: World) {
  const following = new Set<AuxiliaryConnection>();
  const covered = (isLive: boolean): JsonObject => ({
    match_ids: [...world.sport.games]
      .filter((game) => game.isLive === isLive && game.sport.id === 1 && isWellKnown(game.item.id))
      .map(({ item }) => item.id),
  });

  const feed = world.socket("/insights", ({ subscription_type, action }, connection) => {
    if (subscription_type !== "events_list") return { error: "unknown subscription" };
    if (action === "subscribe") following.add(connection);
    else following.delete(connection);
    return action === "subscribe" ? covered(true) : undefined;
  });
  world.clock.every(pause, () => {
    for (const connection of following) {
      if (feed.connections.has(connection)) connection.tell(covered(true));
      else following.delete(connection);
    }
  });
  world.route("GET", "/prematch/matches_with_hints", () => covered(false));
  world.route("GET", "/", () => hintsPage, "hints");
  world.route(
    "GET",
    "/games/:id",
    ({ segments }) => listHints(world, Number(segments.id)),
    "hints",
  );
}
