import type { Player } from "../../Player";
import type { World } from "../../World";
import { refuse } from "../betslip/refuse";
import { findPlace } from "./ladder";

/** Points have two decimals, whatever binary fractions make of them. */
const round = (points: number) => Math.round(points * 100) / 100;

const add = (player: Player, field: string, points: number) =>
  player.change({ [field]: round(player.balanceOf(field) + points) });

/** Each unit of money that is staked brings one. */
export function earnPoints(world: World, player: Player, stake: number) {
  for (const field of ["loyalty_point", "loyalty_earned_points", "loyalty_last_earned_points"]) {
    add(player, field, stake);
  }
  findPlace(world, player);
}

/** Only what there is to spend: the status stays. */
export function spendPoints(player: Player, points: number) {
  if (points > player.balanceOf("loyalty_point")) throw refuse("NotEnoughPoint");
  add(player, "loyalty_point", -points);
}
