import type { JsonMap } from "@/core/backend/protocol";
import { at, decimal, group, integer, type ValueOf } from "@/core/parsing/kinds";

const details = group({
  wageredAmount: decimal(),
  amountToWager: decimal(),
  /** The `Bonus` that the player plays with. */
  bonusId: at("bonus_player_external_id", integer()),
});

/** How far the player has got with a casino bonus. */
export type CasinoBonusDetails = ValueOf<typeof details>;

export const parseCasinoBonusDetails = (found: JsonMap): CasinoBonusDetails =>
  details(found, "casino bonus");
