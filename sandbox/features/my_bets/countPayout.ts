import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Verdict } from "../../sport/markets/settleOutcome";
import type { Bet } from "../betslip/Bet";
import { cutCents, payOut } from "../betslip/payOut";
import { startingPrice } from "../betslip/readBet";
import { placeReturnOf, returnOf } from "./returns";

/**
 * What a bet pays whose outcomes have ended so. `known` is how the history tells of it: with what is left
 * of its stake and bonus, and the price that was agreed upon, where it has one.
 */
export function countPayout(bet: Bet, known: JsonObject, verdicts: readonly Verdict[]): number {
  const stake = Number(known.remaining_stake ?? known.amount);
  const hasWon = Number(known.k) > 0 && verdicts.every((verdict) => verdict === "won");
  const win = hasWon ? Number(known.k) : returnOf(bet, verdicts);
  const place = bet.order.EachWay ? placeReturnOf(bet, verdicts) : 0;
  const extra = hasWon ? Number(known.bonus ?? 0) : 0;
  return cutCents(payOut({ ...bet, stake }, stake * (win + place)) + extra);
}

/** The same if all of them win; nothing while a price isn't made yet. */
export const countPossibleWin = (bet: Bet, known: JsonObject): number | undefined =>
  bet.outcomes.some(({ price }) => price === startingPrice)
    ? undefined
    : countPayout(
        bet,
        known,
        bet.outcomes.map(() => "won"),
      );
