import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Item } from "../../ItemStore";
import type { Player } from "../../Player";
import type { Random } from "../../Random";
import type { Verdict } from "../../sport/markets/settleOutcome";
import type { World } from "../../World";
import type { Bet, Outcome } from "../betslip/Bet";
import { describeLeg } from "../betslip/describeLeg";
import { oddsOf } from "../betslip/oddsOf";
import { isBuildable, priceTogether } from "../betslip/priceTogether";
import { startingPrice } from "../betslip/readBet";
import { forecastKinds } from "../racing/forecastKinds";
import { BetInPlay } from "./BetInPlay";
import { toCents } from "./countOffer";
import { countPayout, countPossibleWin } from "./countPayout";

/** Number of outcomes in the generated bets, by the code of the bet's type. */
const sizes: Readonly<Record<number, number>> = {
  ...{ 1: 1, 2: 3, 3: 4, 4: 3, 5: 3, 6: 4, 7: 4, 8: 5, 9: 6, 10: 7, 11: 8, 12: 3, 13: 3 },
  ...{ 14: 4, 15: 5, 16: 6, 17: 6, 40: 2, 41: 2, 42: 3, 43: 3, 44: 4, 51: 2 },
};
const types = Object.keys(sizes).map(Number);
const [single, multiple, system, dudBuilder] = [1, 2, 3, 51];

/** The codes for `outcome` in the bet history, for bets and for single outcomes. */
const [open, lost, returned, won, cashedOut] = [0, 1, 2, 3, 5];
const codes = { won, placed: lost, lost, returned } satisfies Record<Verdict, number>;

const count = 500;
const firstId = 60_000;

/** How many of the latest bets are still open, on current games. */
const openCount = 12;

/** Seconds between two bets, so that all 500 fit into 30 days. */
const pause = 80 * 60;

/**
 * Seconds from a bet to the start of its games, and from there to their end. The latest settled games
 * must have ended before the world began.
 */
const [gamePause, gameTime] = [10 * 60, 2 * 3600];

/** Added to the ids of ended games, so that they match none of the current ones. */
const goneIds = 10_000_000;

/**
 * Generates bets from before the world began, when a player's history is first requested. "demo-history"
 * has bets of every type.
 */
export function manyBets(world: World) {
  const began = world.clock.seconds;

  /** Adds a lost bet for each stake among the player's transactions from before the world began. */
  function fillStakes(player: Player) {
    for (const { what, amount, time: date_time } of player.movements) {
      const id = Number(/^bet (\d+)$/.exec(what)?.[1]);
      if (date_time >= began || !id || player.bets.has(id)) continue;
      const drawn = drawBet(single, listOffers(world), world.random(what));
      const bet = { ...drawn, stake: -amount, cost: -amount };
      const placed = { ...describeBet(world, bet), id, date_time };
      player.bets.set(id, { ...placed, ...settle(bet, placed, ["lost"]) });
    }
  }

  return (player: Player) => {
    fillStakes(player);
    if (player.username !== "demo-history" || player.bets.has(firstId)) return;
    const random = world.random("many bets");
    const offers = listOffers(world);
    // Oldest first, as with placed bets.
    for (let index = 0; index < count; index++) {
      const drawn = drawBet(types[index % types.length]!, offers, random);
      const bet = drawn.type in forecastKinds ? withoutPrices(drawn) : drawn;
      const id = firstId + index;
      const date_time = began - (count - index) * pause;
      const placed = { ...describeBet(world, bet), id, date_time, outcome: open };
      const isOpen = index >= count - openCount;
      player.bets.set(id, isOpen ? placed : { ...placed, ...describeEnd(drawn, placed, random) });
      if (isOpen) new BetInPlay(world, player, id, bet).follow();
    }
  };
}

interface Offers {
  /** One outcome of each game: a multiple can combine any of them. */
  readonly ofGames: readonly Outcome[];
  /** Combinations within one game, for the bet builder. */
  readonly built: readonly (readonly Outcome[])[];
  /** The runners of each race. */
  readonly races: readonly (readonly Outcome[])[];
}

function listOffers({ sport }: World): Offers {
  const games = [...sport.games].map(({ item }) => item);
  const football = [...sport.games].filter((game) => game.sport.id === 1);
  const races = [...sport.racecourse.races].filter(({ kind }) => kind === "horses");
  return {
    ofGames: games.flatMap((game) => {
      const [market] = game.children.values();
      const offers = market ? outcomesOf(game, market).filter(isUsual) : [];
      return offers.length > 0 ? [offers[game.id % offers.length]!] : [];
    }),
    built: football.flatMap(({ item }) => {
      const markets = [...item.children.values()].filter((market) => isBuildable({ market }));
      const [one, ...others] = markets.map((market) => outcomesOf(item, market).filter(isUsual));
      const pairs = (one ?? []).flatMap((first) => others.flat().map((other) => [first, other]));
      return pairs.filter((pair) => priceTogether(pair) > 0).slice(0, 1);
    }),
    races: races.map(({ item }) => {
      const [market] = item.children.values();
      return market ? outcomesOf(item, market).filter(({ price }) => price > 0) : [];
    }),
  };
}

const outcomesOf = (game: Item, market: Item): readonly Outcome[] =>
  [...market.children.values()].map((event) => ({
    ...{ event, market, game },
    price: Number(event.fields.price ?? 0),
  }));

/** Leaves out near certainties and long shots. */
const isUsual = ({ price }: Outcome) => price >= 1.2 && price <= 6;

function drawBet(type: number, { ofGames, built, races }: Offers, random: Random): Bet {
  const size = sizes[type] ?? 1;
  const first = Math.floor(random.next() * ofGames.length);
  const isBuilt = type === dudBuilder;
  const drawn = () => {
    if (isBuilt) return random.pick(built);
    if (type in forecastKinds) return random.pick(races).slice(0, size);
    return Array.from({ length: size }, (_, index) => ofGames[(first + index) % ofGames.length]!);
  };
  const outcomes = drawn();
  const stake = random.pick([1, 2, 2.5, 5, 10, 20]);
  const Events = outcomes.map(({ game }) => (isBuilt ? { DudBuilderMatchId: game.id } : {}));
  const order = { Type: type, Events, ...(type === system && { SystemMinCount: 2 }) };
  return { order, type, outcomes, stake, cost: stake, purse: "balance" };
}

/** Forecasts are placed without prices, which are only calculated from the race's result. */
const withoutPrices = (bet: Bet): Bet => ({
  ...bet,
  outcomes: bet.outcomes.map((outcome) => ({ ...outcome, price: startingPrice })),
});

function describeBet(world: World, bet: Bet): JsonObject {
  const { type, order, outcomes, stake } = bet;
  const isBuilt = type === dudBuilder;
  const isCombined = type === single || type === multiple || isBuilt;
  const odds = type in forecastKinds ? startingPrice : 0;
  const terms = { type, amount: stake, k: isCombined ? oddsOf(world, bet) : odds };
  return {
    ...terms,
    possible_win: countPossibleWin(bet, terms),
    currency: "EUR",
    system_min_count: order.SystemMinCount,
    is_dud_builder: isBuilt,
    events: outcomes.map((outcome, turn) => describeLeg(bet, outcome, turn)),
  };
}

/**
 * Draws how a past bet has ended. Each outcome wins with the probability that its price implies. Some
 * bets are returned, and some were cashed out before the end.
 */
function describeEnd(bet: Bet, known: JsonObject, random: Random): JsonObject {
  const isBrokenOff = random.next() < 0.03;
  const verdicts = bet.outcomes.map(({ price }): Verdict => {
    const hasWon = random.next() < 1 / price;
    if (isBrokenOff) return "returned";
    return hasWon ? "won" : "lost";
  });
  const settled = settle(bet, known, verdicts);
  if (isBrokenOff || random.next() >= 0.08) return settled;
  const payout = toCents(bet.stake * random.between(0.4, 1.6));
  const calc_date = Number(settled.calc_date) - gameTime / 2;
  const sale = { cashout_amount: payout, date: calc_date, stake: bet.stake };
  return { ...settled, outcome: cashedOut, payout, calc_date, cashouts_history: [sale] };
}

function settle(bet: Bet, known: JsonObject, verdicts: readonly Verdict[]): JsonObject {
  const start = Number(known.date_time) + gamePause;
  const end = start + gameTime;
  const payout = countPayout(bet, known, verdicts);
  const isReturned = verdicts.every((verdict) => verdict === "returned");
  const outcome = payout > 0 ? won : lost;
  return {
    outcome: isReturned ? returned : outcome,
    payout,
    calc_date: end,
    events: bet.outcomes.map((one, turn) => ({
      ...describeLeg(bet, one, turn),
      ...{ game_id: one.game.id + goneIds, game_start_date: start, game_end_time: end },
      ...{ is_live: false, is_calculated: true, outcome: codes[verdicts[turn]!] },
    })),
  };
}
