import type { Bet } from "./Bet";

/**
 * What the player gets when the stake has become so much. Of a free bet only the win is paid; a boost
 * raises the win.
 */
export function payOut({ stake, bonus }: Pick<Bet, "stake" | "bonus">, gross: number): number {
  const win = Math.max(gross - stake, 0) * (1 + (bonus?.boostPercent ?? 0) / 100);
  const paid = bonus?.freeAmount ? win : Math.min(gross, stake) + win;
  return Math.round(paid * 100) / 100;
}
