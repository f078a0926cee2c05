import type { Json, JsonObject } from "@/core/backend/protocol";

/** An open single of 10 at 2.00 as in the bet history, on the game 1000 + `id`. */
export const placedBet = (
  id: number,
  more: JsonObject = {},
): JsonObject & { readonly events: Json } => ({
  id,
  type: 1,
  outcome: 0,
  date_time: 1_700_000_000 - id,
  amount: 10,
  k: 2,
  events: [placedEvent(1000 + id)],
  ...more,
});

/** An outcome of a placed bet. */
export const placedEvent = (gameId: number, more: JsonObject = {}): JsonObject => ({
  selection_id: gameId * 10,
  game_id: gameId,
  outcome: 0,
  coeficient: 2,
  game_start_date: 1_700_000_000 + gameId,
  ...more,
});
