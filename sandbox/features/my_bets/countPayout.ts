import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Verdict } from "../../sport/markets/settleOutcome";
import type { Bet } from "../betslip/Bet";
import { cutCents, payOut } from "../betslip/payOut";
import { startingPrice } from "../betslip/readBet";
import { placeReturnOf, returnOf } from "./returns";

/**
 * The payout of a settled bet. `known` is its entry in the bet history, with the remaining stake, the
 * remaining bonus and, if there is one, the agreed price.
 */
export function countPayout(bet: Bet, known: JsonObject, verdicts: readonly Verdict[]): number {
  const stake = Number(known.remaining_stake ?? known.amount);
  const hasWon = Number(known.k) > 0 && verdicts.every((verdict) => verdict === "won");
  const win = hasWon ? Number(known.k) : returnOf(bet, verdicts);
  const place = bet.order.EachWay ? placeReturnOf(bet, verdicts) : 0;
  const extra = hasWon ? Number(known.bonus ?? 0) : 0;
  return cutCents(payOut({ ...bet, stake }, stake * (win + place)) + extra);
}

/** The payout if all outcomes win; `undefined` before a starting price is set. */
export const countPossibleWin = (bet: Bet, known: JsonObject): number | undefined =>
  bet.outcomes.some(({ price }) => price === startingPrice)
    ? undefined
    : countPayout(
        bet,
        known,
        bet.outcomes.map(() => "won"),
      );
