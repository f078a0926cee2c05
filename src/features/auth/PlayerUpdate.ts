import type { Json, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "@/core/parsing/isJsonObject";

/** Pushed updates about the player, apart from the profile. Each holds only what has changed. */
export interface PlayerUpdate {
  /**
   * By bet id: the bookmaker's replies to super bets, which are bets above the stake limit. Earlier ones
   * are in the profile.
   */
  readonly superDuds?: JsonObject;
  /** By bet id: the results. */
  readonly settledDuds?: JsonObject;
  /** By bet id: the cash-out offers, null once one is over. */
  readonly cashOuts?: JsonObject;
  /** By key: messages for the player, null for deleted ones. */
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
