import type { Json, JsonMap } from "@/core/backend/protocol";
import { isMap } from "@/core/parsing/isMap";

/** What the backend pushes of the player beside the profile. Each kind holds only what has changed. */
export interface PlayerUpdate {
  /** By bet: what the bookmaker says of super bets. The profile has what was said before. */
  readonly superDuds?: JsonMap;
  /** By bet: how it has ended. */
  readonly settledDuds?: JsonMap;
  /** By bet: for how much the player can sell it, null when that is over. */
  readonly cashOuts?: JsonMap;
  /** By key: messages for the player, null for those that are gone. */
  readonly messages?: JsonMap;
}

export const readProfileUpdate = (delta: JsonMap): PlayerUpdate => ({
  superDuds: readMap(delta.super_dud),
  settledDuds: readMap(delta.dud_settlement),
});

export const readNotifications = (delta: JsonMap): PlayerUpdate => ({
  cashOuts: readMap(delta.cashout),
  messages: delta,
});

const readMap = (found: Json | undefined) => (isMap(found) ? found : undefined);
