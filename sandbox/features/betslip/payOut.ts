import type { Bet } from "./Bet";

const multiple = 2;

/** Tolerance for binary fractions: 10.05 × 100 is 1004.9999…. */
const rounding = 1e-6;

/** Rounds down to two decimals. */
export const cutCents = (amount: number): number => Math.floor(amount * 100 + rounding) / 100;

const roundCents = (amount: number): number => Math.round(amount * 100 + rounding) / 100;

/**
 * The payout to the player, rounded as in the betslip. `gross` is the stake times the odds. The stake of
 * a free bet isn't paid out; a boost raises the winnings.
 */
export function payOut(
  { type, stake: stakeOfWay, order, bonus }: Pick<Bet, "type" | "stake" | "order" | "bonus">,
  gross: number,
): number {
  const stake = stakeOfWay * (order.EachWay ? 2 : 1);
  const { freeAmount = 0, maxPayout = 0, boostPercent = 0 } = bonus ?? {};
  const isKept = freeAmount > 0 || (order.IsFreeDudMoney === true && gross > stake);
  const win = Math.max(isKept ? gross - stake : gross, 0);
  const round = type === multiple ? cutCents : roundCents;
  const paid = round(maxPayout > 0 ? Math.min(win, maxPayout) : win);
  return cutCents(paid + (Math.max(paid - stake, 0) * boostPercent) / 100);
}
