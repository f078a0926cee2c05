import type { Player } from "../../Player";
import type { World } from "../../World";
import { refuse } from "../betslip/refuse";
import { findPlace } from "./ladder";

/** Points have two decimals: rounds off the errors of binary fractions. */
const round = (points: number) => Math.round(points * 100) / 100;

const add = (player: Player, field: string, points: number) =>
  player.change({ [field]: round(player.balanceOf(field) + points) });

/** Staking one unit of money earns one point. */
export function earnPoints(world: World, player: Player, stake: number) {
  for (const field of ["loyalty_point", "loyalty_earned_points", "loyalty_last_earned_points"]) {
    add(player, field, stake);
  }
  findPlace(world, player);
}

/** Reduces only the balance of points; the level stays. */
export function spendPoints(player: Player, points: number) {
  if (points > player.balanceOf("loyalty_point")) throw refuse("NotEnoughPoint");
  add(player, "loyalty_point", -points);
}
