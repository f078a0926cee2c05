import type { Command } from "@/core/backend/protocol";
import { wholeGameQueryFields } from "@/core/sport/queries/wholeGameQueryFields";

/** One game with all that its page shows, markets and selections included. */
export const buildGameRequest = (gameId: number): Command => ({
  command: "get",
  params: { source: "betting", what: wholeGameQueryFields, where: { game: { id: gameId } } },
  rid: `SUBS_GAME_${gameId}`,
});
