/*
 * Measures how a list of 1,000 messages opens and scrolls, by handing the page, the player and a
 * static baseline to the shared list benchmark.
 */
import { measureList } from "./measureList";
import type { SpeedTools } from "./SpeedTools";

export default (tools: SpeedTools) =>
  measureList(tools, {
    what: "1,000 messages",
    name: "MessagesPage",
    username: "demo-history",
    sign: "bets of week",
    // Runs before the app is opened, so the setting is in place when the player logs in.
    fill: ({ players }) =>
      players.get("demo-history")!.settings.change({ has_many_messages: true }),
    bareScript: "e2e/speed/bareMessages.jsx",
  });
