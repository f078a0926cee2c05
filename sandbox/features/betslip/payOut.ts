import type { Bet } from "./Bet";

const multiple = 2;

/** Binary fractions make 1004.9999 of 10.05 times 100. */
const rounding = 1e-6;

/** In whole cents, or hundredths of a price: what lies beyond them is cut. */
export const cutCents = (amount: number): number => Math.floor(amount * 100 + rounding) / 100;

const roundCents = (amount: number): number => Math.round(amount * 100 + rounding) / 100;

/**
 * What the player gets when the stake has become so much, to the cent as the slip has told it. A stake
 * that wasn't the player's own money stays with the bookmaker; a boost raises the win.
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
