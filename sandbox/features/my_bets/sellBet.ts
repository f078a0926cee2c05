/*
 * Carries out a full or partial cash-out: it books the money to the player, splits the stake into
 * a sold and a remaining share, and replaces the stored bet. A remaining stake keeps the bet open
 * with reduced amounts; otherwise the bet is closed as cashed out.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import type { PlacedBet, Player } from "../../Player";
import type { World } from "../../World";
import { listOf } from "../betslip/listOf";
import { cutCents, payOut } from "../betslip/payOut";
import { toCents } from "./countOffer";

const cashedOut = 5;

/** The lowest amount that can be cashed out. */
export const minPart = 0.1;

/** Cashes out a bet, or `part` of the offer: the rest of the stake then stays in the bet. */
export function sellBet(world: World, player: Player, bet: PlacedBet, offer: number, part = offer) {
  player.book(part, `cash-out of bet ${bet.id}`);
  const date = world.clock.seconds;
  const stake = Number(bet.remaining_stake ?? bet.amount);
  // With a stake of 10 and an offer of 8, selling 2 leaves 10 * (1 - 2 / 8) = 7.5 in the bet and
  // records 2.5 as sold.
  const rest = toCents(stake * (1 - part / offer));
  const sale = { cashout_amount: part, date, stake: toCents(stake - rest) };
  const bonus = cutCents((Number(bet.bonus ?? 0) * rest) / stake);
  const win = payOut({ type: Number(bet.type), stake: rest, order: {} }, rest * Number(bet.k));
  const state: JsonObject =
    rest > 0
      ? {
          bonus,
          possible_win: cutCents(win + bonus),
          cash_out: toCents(offer - part),
        }
      : {
          outcome: cashedOut,
          payout: part,
          calc_date: date,
          cash_out: undefined,
          auto_cash_out_amount: undefined,
        };
  // Earlier partial sales are kept, and the next sale starts from remaining_stake instead of the
  // original amount.
  const cashouts_history = [...listOf(bet.cashouts_history), sale];
  player.bets.set(bet.id, { ...bet, ...state, remaining_stake: rest, cashouts_history });
}
