import type { JsonMap } from "../../src/core/backend/protocol";
import type { SideLine } from "../SideSocket";
import type { World } from "../World";

/** How often those who follow the live games are told of them. */
const pause = 5000;

/** The outside service with hints for bets: which games it covers. */
export function insights(world: World) {
  const following = new Set<SideLine>();
  /** Every third game of football. */
  const covered = (isLive: boolean): JsonMap => ({
    match_ids: [...world.sport.games]
      .filter((game) => game.isLive === isLive && game.sport.id === 1 && game.item.id % 3 === 0)
      .map(({ item }) => item.id),
  });

  const feed = world.socket("/insights", ({ subscription_type, action }, line) => {
    if (subscription_type !== "events_list") return { error: "unknown subscription" };
    if (action === "subscribe") following.add(line);
    else following.delete(line);
    return action === "subscribe" ? covered(true) : undefined;
  });
  world.clock.every(pause, () => {
    for (const line of following) {
      if (feed.lines.has(line)) line.tell(covered(true));
      else following.delete(line);
    }
  });
  world.route("GET", "/prematch/matches_with_hints", () => covered(false));
}
