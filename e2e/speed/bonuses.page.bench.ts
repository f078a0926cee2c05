/*
 * Measures how a player's list of 200 free bets opens and scrolls, by handing the page, the player
 * and a static baseline to the shared list benchmark.
 */
import { measureList } from "./measureList";
import type { SpeedTools } from "./SpeedTools";

export default (tools: SpeedTools) =>
  measureList(tools, {
    what: "200 bonuses",
    name: "SportBonusesPage",
    username: "demo",
    sign: "Free bet for round",
    bareScript: "e2e/speed/bareBonuses.jsx",
    fill(world) {
      const { bonuses } = world.players.get("demo")!;
      for (let round = 1; round <= 200; round++) {
        // The name has to contain `sign`, the text by which the benchmark recognizes that the list
        // is on screen.
        bonuses.give({ kind: "free bet", name: `Free bet for round ${round}`, amount: 10 });
      }
    },
  });
