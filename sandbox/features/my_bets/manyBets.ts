import type { JsonMap } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import type { Random } from "../../Random";
import type { World } from "../../World";
import type { Bet, Outcome } from "../betslip/Bet";
import { describeOutcome } from "../betslip/describeOutcome";
import { BetInPlay } from "./BetInPlay";

/** How many outcomes each kind of bet holds here, by its code. */
const sizes: Readonly<Record<number, number>> = {
  ...{ 1: 1, 2: 3, 3: 4, 4: 3, 5: 3, 6: 4, 7: 4, 8: 5, 9: 6, 10: 7, 11: 8, 12: 3, 13: 3 },
  ...{ 14: 4, 15: 5, 16: 6, 17: 6, 40: 2, 41: 2, 42: 3, 43: 3, 44: 4, 50: 2, 51: 2 },
};
const types = Object.keys(sizes).map(Number);
const [system, providerBuilder, dudBuilder] = [3, 50, 51];

const [open, lost, returned, won, cashedOut] = [0, 1, 2, 3, 5];
const outcomes = [open, won, lost, -5, cashedOut, lost, returned, won, 6, lost];

const count = 500;
const firstId = 60_000;

/** From one bet to the one before it: all of them lie within 30 days. */
const pause = 80 * 60;

/** From a bet to the start of its games: the latest are over by now, too. */
const gamePause = 10 * 60;

/** Games that are over have left the programme. */
const goneIds = 10_000_000;

/** A player with bets of every kind and status, made when their history is first asked for. */
export function manyBets(world: World) {
  return (player: Player) => {
    if (player.username !== "demo-history" || player.bets.has(firstId)) return;
    const random = world.random("many bets");
    const offers = listOffers(world);
    // The oldest first, as bets are placed.
    for (let index = 0; index < count; index++) {
      const type = types[index % types.length]!;
      const bet = drawBet(type, offers, random);
      const outcome = outcomes[Math.floor(random.next() * outcomes.length)]!;
      const id = firstId + index;
      const date_time = world.clock.seconds - (count - index) * pause;
      player.bets.set(id, { ...describeBet(bet, outcome, index, date_time), id, date_time });
      if (outcome === open) new BetInPlay(world, player, id, bet).follow();
    }
  };
}

/** One outcome of each game, so that any of them go together. */
const listOffers = ({ sport }: World): readonly Outcome[] =>
  [...sport.games].flatMap(({ item: game }) => {
    const [market] = game.children.values();
    const [event] = market?.children.values() ?? [];
    const price = Number(event?.fields.price ?? 0);
    return market && event && price > 0 ? { event, market, game, price } : [];
  });

function drawBet(type: number, offers: readonly Outcome[], random: Random): Bet {
  const size = sizes[type] ?? 1;
  const first = Math.floor(random.next() * offers.length);
  const drawn = Array.from(
    { length: size },
    (_, index) => offers[(first + index) % offers.length]!,
  );
  const stake = random.pick([1, 2.5, 5, 10, 25, 100]);
  const order = { Type: type, ...(type === system && { SystemMinCount: 2 }) };
  return { order, type, outcomes: drawn, stake, cost: stake, purse: "balance" };
}

function describeBet(
  { type, order, outcomes, stake }: Bet,
  outcome: number,
  index: number,
  date_time: number,
) {
  const k = Math.round(outcomes.reduce((odds, { price }) => odds * price, 1) * 100) / 100;
  const isOpen = outcome === open || outcome === -5;
  const possible_win = Math.round(stake * k * 100) / 100;
  const builder = type === dudBuilder || type === providerBuilder;
  const payouts: Readonly<Record<number, number>> = {
    [won]: possible_win,
    [returned]: stake,
    [cashedOut]: stake * 0.8,
    6: stake / 2,
  };
  return {
    type,
    outcome,
    amount: stake,
    k,
    possible_win,
    currency: "EUR",
    system_min_count: order.SystemMinCount,
    payout: isOpen ? undefined : (payouts[outcome] ?? 0),
    ...(outcome === cashedOut && {
      cashouts_history: [{ cashout_amount: stake * 0.8, date: date_time + gamePause, stake }],
    }),
    is_super_dud: index % 20 === 3,
    is_bonus_money: index % 15 === 4,
    is_dud_builder: builder,
    events: outcomes.map((one, place) => ({
      ...describeOutcome(one),
      ...(builder && { dud_builder_match_id: outcomes[0]?.game.id }),
      ...(!isOpen && describeEnd(one, date_time, endOf(outcome, place))),
    })),
  };
}

/** One lost outcome loses a bet. One that was sold might have won. */
const endOf = (outcome: number, place: number) =>
  outcome === cashedOut || (outcome === lost && place > 0) ? won : outcome;

function describeEnd({ game }: Outcome, placedAt: number, outcome: number): JsonMap {
  const start = placedAt + gamePause;
  return {
    game_id: game.id + goneIds,
    game_start_date: start,
    game_end_time: start + 3600,
    is_live: false,
    is_calculated: true,
    outcome,
  };
}
