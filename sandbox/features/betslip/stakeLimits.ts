/*
 * Works out the stake range from the partner's settings: limits per currency for the minimum and
 * the live maximum, and the payout cap divided by the combined odds.
 */
import type { Json } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { isJsonObject } from "../../query/conditions";
import type { World } from "../../World";
import type { Outcome } from "./Bet";

/** Lowest and highest stake for this player on these outcomes. */
export function stakeLimits(world: World, player: Player, outcomes: readonly Outcome[]) {
  const rules = world.settings.partner.value;
  const limitOf = (limits: Json | undefined) =>
    isJsonObject(limits) ? Number(limits[String(player.profile.fields.currency)] ?? 0) : 0;
  const isLive = outcomes.some(({ game }) => game.fields.is_live === 1);
  const odds = outcomes.reduce((odds, { price }) => odds * Math.max(price, 1), 1);
  const limits = [isLive ? limitOf(rules.live_max_stake) : 0, Number(rules.max_payout ?? 0) / odds];
  // A limit of 0 counts as unset and drops out. With none left, Math.min() gives Infinity, which
  // means no maximum.
  const max = Math.min(...limits.filter((limit) => limit > 0));
  return { min: limitOf(rules.min_dud_stakes), max: Math.floor(max * 100) / 100 };
}
