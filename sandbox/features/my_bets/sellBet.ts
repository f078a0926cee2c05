import type { PlacedBet, Player } from "../../Player";
import type { World } from "../../World";
import { listOf } from "../betslip/listOf";
import { toCents } from "./countOffer";

const cashedOut = 5;

/** Pays for a bet, or for a part of the offer. Then the rest of the stake goes on. */
export function sellBet(world: World, player: Player, bet: PlacedBet, offer: number, part = offer) {
  player.book(part, `cash-out of bet ${bet.id}`);
  const stake = Number(bet.remaining_stake ?? bet.amount);
  const rest = toCents(stake * (1 - part / offer));
  const sale = { cashout_amount: part, date: world.clock.seconds, stake: toCents(stake - rest) };
  const sold = { ...bet, cashouts_history: [...listOf(bet.cashouts_history), sale] };
  const noRule = { auto_cash_out_amount: undefined };
  player.bets.set(
    bet.id,
    rest > 0
      ? {
          ...sold,
          remaining_stake: rest,
          possible_win: toCents(rest * Number(bet.k)),
          cash_out: toCents(offer - part),
        }
      : {
          ...sold,
          ...noRule,
          outcome: cashedOut,
          payout: part,
          calc_date: sale.date,
          cash_out: undefined,
        },
  );
}
