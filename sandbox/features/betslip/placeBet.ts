/*
 * Carries out a bet that `readBet` has checked: it takes the money, closes the bet that this one
 * replaces, then prices the new bet and stores it in the player's history. It makes no checks of
 * its own, so it relies on `readBet` for the stake, cost and purse. The caller's id must be new,
 * because the history is keyed by it. If the bet is on hold, its review later reads and rewrites
 * the same record.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import type { World } from "../../World";
import { earnPoints } from "../loyalty/points";
import { BetInPlay } from "../my_bets/BetInPlay";
import { countPossibleWin } from "../my_bets/countPayout";
import { forecastKinds } from "../racing/forecastKinds";
import type { Bet } from "./Bet";
import { spend } from "./bonuses";
import { describeLeg } from "./describeLeg";
import { listOf } from "./listOf";
import { multipleBonus } from "./multipleBonus";
import { oddsOf } from "./oddsOf";
import { counterOffer, startingPrice } from "./readBet";

const [single, multiple, dudBuilder] = [1, 2, 51];
const [open, onHold, cashedOut] = [0, -5, 5];

/** Whether the bookmaker decides on the bet after it's placed. */
export const isReviewed = ({ order }: Bet): boolean =>
  order.IsSuperDud === true || order.AcceptTypeId === counterOffer;

/**
 * Takes the stake from the balance and adds the bet to the player's history. Returns the bet as in the
 * command's answer.
 */
export function placeBet(world: World, player: Player, bet: Bet, id: number): JsonObject {
  const { order, outcomes, stake, cost, type, purse, bonus, replaced } = bet;
  // A free bet costs 0, and so does a replacement without added money: nothing is booked, and no
  // points are earned.
  if (cost > 0) {
    player.book(-cost, `bet ${id}`, purse);
    earnPoints(world, player, cost);
  }
  if (bonus) spend(player, bonus, id);
  if (replaced) {
    // The worth of the replaced bet isn't booked to a purse, because it's already part of the new
    // stake. The old bet stays in the history as cashed out.
    const sale = { cashout_amount: replaced.worth, date: world.clock.seconds };
    const cashouts_history = [...listOf(replaced.bet.cashouts_history), sale];
    const sold = { outcome: cashedOut, cash_out: undefined, cashouts_history };
    player.bets.set(replaced.bet.id, { ...replaced.bet, ...sold });
  }

  const isCombined = [single, multiple, dudBuilder].includes(type) || type in forecastKinds;
  // One outcome without a price leaves the whole bet without one. Multiplying would give nonsense:
  // 2.5 × -1 = -2.5.
  const isPricedLater = outcomes.some(({ price }) => price === startingPrice);
  const oddsNow = isPricedLater ? startingPrice : oddsOf(world, bet);
  const odds = isCombined ? oddsNow : 0;
  const extra = multipleBonus(bet, odds);
  const isSuperDud = order.IsSuperDud === true;
  const common = { type, amount: stake, k: odds, system_min_count: order.SystemMinCount };
  // A review reads `k` from this record. If it's 0, as for system bets, or -1, there's no price to
  // lower, so a super bet above twice the limit is rejected.
  player.bets.set(id, {
    ...common,
    id,
    date_time: world.clock.seconds,
    outcome: isReviewed(bet) ? onHold : open,
    possible_win: countPossibleWin(bet, { ...common, bonus: extra }),
    ...(extra > 0 && { bonus: extra }),
    ...(bonus && { client_bonus_id: bonus.id, bonus_dud_amount: bonus.freeAmount }),
    is_free_dud_money: order.IsFreeDudMoney,
    is_bonus_money: purse === "sport_bonus",
    each_way: order.EachWay,
    old_dud_id: order.OldDudId,
    currency: player.profile.fields.currency,
    is_super_dud: isSuperDud,
    odd_type: order.OddType,
    accept_type_id: order.AcceptTypeId,
    events: outcomes.map((outcome, turn) => describeLeg(bet, outcome, turn)),
  });
  new BetInPlay(world, player, id, bet).follow();
  const events = outcomes.map(({ event }) => ({ selection_id: event.id }));
  return { ...common, dud_id: id, is_superbet: isSuperDud, events };
}
