import type { Json } from "../../../src/core/backend/protocol";
import type { PlacedBet, Player } from "../../Player";
import { refuse } from "../betslip/refuse";

const open = 0;

/** Returns the player's open bet with this id. Throws a refusal if there is none. */
export function findOpenBet({ bets }: Player, id: Json | undefined): PlacedBet {
  const bet = bets.get(Number(id));
  if (!bet) throw refuse("DudNotFoundError");
  if (bet.outcome !== open) throw refuse("DudStateError");
  return bet;
}
