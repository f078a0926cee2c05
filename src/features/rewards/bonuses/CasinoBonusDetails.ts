import type { JsonObject } from "@/core/backend/protocol";
import { at, decimal, type Infer, integer, object } from "@/core/parsing/schemas";

const details = object({
  wageredAmount: decimal(),
  amountToWager: decimal(),
  /** Id of the `Bonus` that the player plays with. */
  bonusId: at("bonus_player_external_id", integer()),
});

/** How far the player has got with a casino bonus. */
export type CasinoBonusDetails = Infer<typeof details>;

export const parseCasinoBonusDetails = (raw: JsonObject): CasinoBonusDetails =>
  details(raw, "casino bonus");
