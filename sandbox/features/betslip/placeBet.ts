import type { JsonMap } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { isMap } from "../../query/conditions";
import type { World } from "../../World";
import { earnPoints } from "../loyalty/points";
import { BetInPlay } from "../my_bets/BetInPlay";
import { placeReturnOf, returnOf } from "../my_bets/returns";
import { forecastKinds, namePlace } from "../racing/forecastKinds";
import type { Bet } from "./Bet";
import { spend } from "./bonuses";
import { describeOutcome } from "./describeOutcome";
import { listOf } from "./listOf";
import { multipleBonus } from "./multipleBonus";
import { cutCents, payOut } from "./payOut";
import { listPrices } from "./priceTogether";
import { startingPrice } from "./readBet";

const [single, multiple, dudBuilder] = [1, 2, 51];
const [open, onHold, cashedOut] = [0, -5, 5];

/** The player asks for a price of their own. */
const counterOffer = 3;

/** Whether the bookmaker looks at it before he takes it. */
export const isReviewed = ({ order }: Bet): boolean =>
  order.IsSuperDud === true || order.AcceptTypeId === counterOffer;

/** Takes the money and notes the bet in the player's history. Returns it as the answer tells it. */
export function placeBet(world: World, player: Player, bet: Bet, id: number): JsonMap {
  const { order, outcomes, stake, cost, type, purse, bonus, replaced } = bet;
  if (cost > 0) {
    player.book(-cost, `bet ${id}`, purse);
    earnPoints(world, player, cost);
  }
  if (bonus) spend(player, bonus, id);
  if (replaced) {
    const sale = { cashout_amount: replaced.worth, date: world.clock.seconds };
    const cashouts_history = [...listOf(replaced.bet.cashouts_history), sale];
    const sold = { outcome: cashedOut, cash_out: undefined, cashouts_history };
    player.bets.set(replaced.bet.id, { ...replaced.bet, ...sold });
  }

  const forecast = forecastKinds[type];
  const isCombined = [single, multiple, dudBuilder].includes(type) || forecast !== undefined;
  const isAsking = order.AcceptTypeId === counterOffer;
  const highestOdds = Number(world.settings.partner.value.max_odd_for_multiple_dud) || Infinity;
  const isPricedLater = outcomes.some(({ price }) => price === startingPrice);
  const oddsNow = isPricedLater ? startingPrice : Math.min(oddsOf(bet, isAsking), highestOdds);
  const odds = isCombined ? oddsNow : 0;
  const allWon = outcomes.map(() => "won" as const);
  const placeOdds = order.EachWay ? placeReturnOf(bet, allWon) : 0;
  const winOdds = (isCombined ? odds : returnOf(bet, allWon)) + placeOdds;
  const extra = multipleBonus(bet, odds);
  const isSuperDud = order.IsSuperDud === true;
  const common = { type, amount: stake, k: odds, system_min_count: order.SystemMinCount };
  player.bets.set(id, {
    ...common,
    id,
    date_time: world.clock.seconds,
    outcome: isReviewed(bet) ? onHold : open,
    possible_win: isPricedLater ? undefined : cutCents(payOut(bet, stake * winOdds) + extra),
    ...(extra > 0 && { bonus: extra }),
    ...(bonus && { client_bonus_id: bonus.id, bonus_dud_amount: bonus.freeAmount }),
    is_free_dud_money: order.IsFreeDudMoney,
    is_bonus_money: order.IsBonusMoney,
    each_way: order.EachWay,
    old_dud_id: order.OldDudId,
    currency: player.profile.fields.currency,
    is_super_dud: isSuperDud,
    odd_type: order.OddType,
    accept_type_id: order.AcceptTypeId,
    events: outcomes.map((outcome, turn) => ({
      ...describeOutcome(outcome),
      ...(forecast && { market_name: namePlace(forecast, turn) }),
    })),
  });
  new BetInPlay(world, player, id, bet).follow();
  const events = outcomes.map(({ event }) => ({ selection_id: event.id }));
  return { ...common, dud_id: id, is_superbet: isSuperDud, events };
}

function oddsOf(bet: Bet, isAsking: boolean): number {
  const asked = listOf(bet.order.Events).filter(isMap);
  const prices = isAsking ? asked.map(({ Coeficient }) => Number(Coeficient)) : listPrices(bet);
  return cutCents(prices.reduce((odds, price) => odds * price, 1));
}
