import type { Json, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "@/core/parsing/isJsonObject";

/** What the backend pushes of the player beside the profile. Each kind holds only what has changed. */
export interface PlayerUpdate {
  /** By bet: what the bookmaker says of super bets. The profile has what was said before. */
  readonly superDuds?: JsonObject;
  /** By bet: how it has ended. */
  readonly settledDuds?: JsonObject;
  /** By bet: for how much the player can sell it, null when that is over. */
  readonly cashOuts?: JsonObject;
  /** By key: messages for the player, null for those that are gone. */
  readonly messages?: JsonObject;
}

export const readProfileUpdate = (delta: JsonObject): PlayerUpdate => ({
  superDuds: readObject(delta.super_dud),
  settledDuds: readObject(delta.dud_settlement),
});

export const readNotifications = (delta: JsonObject): PlayerUpdate => ({
  cashOuts: readObject(delta.cashout),
  messages: delta,
});

const readObject = (raw: Json | undefined) => (isJsonObject(raw) ? raw : undefined);
