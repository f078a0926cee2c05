/*
 * Builds three hints for one game by pairing fixed sentences with outcomes from two of its
 * markets. An unknown id gives an empty list, on which the hints page asks to be hidden.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import type { World } from "../../World";

/** Betting hints for a game: reasons for some outcomes, with their current prices. */
export function listHints(world: World, gameId: number): JsonObject {
  const game = [...world.sport.games].find(({ item }) => item.id === gameId);
  if (!game) return { hints: [] };
  const [home, away] = game.teams.map(({ name }) => name);
  const total = game.market("OverUnder");
  const result = game.market("P1XP2");
  const plans = [
    [`${home} scored in each of their last nine games`, `${home} to win`, result?.events[0]],
    [
      `Seven of the last ten games of ${away} had many goals`,
      `Over ${total?.item.fields.base}`,
      total?.events[0],
    ],
    [`These two drew both games of last season`, "Draw", result?.events[1]],
  ] as const;
  // If the game lacks a market, its hint stays, with outcome 0 and a null price that the page
  // shows as a dash.
  return {
    hints: plans.map(([reason, bet, event]) => ({
      reason,
      bet,
      outcome: event?.id ?? 0,
      price: event?.fields.price ?? null,
    })),
  };
}
