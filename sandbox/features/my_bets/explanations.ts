/*
 * Answers a question about an outcome with a fixed sentence built from the names in the question
 * and the game's final score. The selection is looked up among placed bets by first team and
 * outcome name, and the first match supplies the game's id.
 */
import { isJsonObject } from "../../query/conditions";
import type { World } from "../../World";
import { listOf } from "../betslip/listOf";
import { refuse } from "../betslip/refuse";
import { playerOf } from "../players";

/** Explains in words why an outcome has won or lost. */
export function explanations(world: World) {
  world.command("dud_explain", (question, connection) => {
    const { team1_name: team1, team2_name: team2, market_name, selection_name } = question;
    playerOf(connection);
    // Searches the bets of all players: a received gift stays in the giver's list.
    const selection = [...world.players.values()]
      .flatMap(({ bets }) => [...bets.values()].flatMap(({ events }) => listOf(events)))
      .filter(isJsonObject)
      .find((event) => event.team1 === team1 && event.event_name === selection_name);
    if (!selection) throw refuse("SelectionNotFound");
    // Final scores are stored when a followed bet's game ends. Without one, or with an empty one,
    // the sentence just says that the game is over.
    const score = world.sport.finalScores.get(Number(selection.game_id));
    const result = score ? `ended ${score}` : "is over";
    const verdict = `${team1} against ${team2} ${result}, and “${market_name}” was decided by that.`;
    return {
      details: {
        status: "ok",
        explanation: { verdict, summary: verdict, factors: [] },
        sources: [
          { url: "https://results.example/latest", title: "Results of the day" },
          { url: "https://news.example/sport", title: "" },
        ],
      },
    };
  });
}
