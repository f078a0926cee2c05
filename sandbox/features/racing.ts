import type { JsonMap } from "../../src/core/backend/protocol";
import { isMap } from "../query/conditions";
import { codes, Refusal } from "../Refusal";
import type { World } from "../World";
import type { Outcome } from "./betslip/Bet";
import { describeOutcome } from "./betslip/describeOutcome";
import { listOf } from "./betslip/listOf";
import { findOutcome } from "./betslip/readBet";
import { refuse } from "./betslip/refuse";
import { stakeLimits } from "./betslip/stakeLimits";
import { playerOf } from "./players";
import { raceCards } from "./racing/raceCards";

interface ForecastRules {
  readonly flag: "IsForecastAvailable" | "IsTricastAvailable";
  /** How many places are told. */
  readonly places: number;
  /** Each order of its runners is a bet of its own; else the one that they came in. */
  readonly isAnyOrder: boolean;
}

const forecast = { flag: "IsForecastAvailable", places: 2 } as const;
const tricast = { flag: "IsTricastAvailable", places: 3 } as const;

/** By the code of the kind of bet. */
const rules: Readonly<Record<number, ForecastRules>> = {
  40: { ...forecast, isAnyOrder: false },
  41: { ...forecast, isAnyOrder: true },
  42: { ...forecast, isAnyOrder: true },
  43: { ...tricast, isAnyOrder: false },
  44: { ...tricast, isAnyOrder: true },
};

/** The racing feed, and bets on the order in which a race ends. Their prices are made when it starts. */
export function racing(world: World) {
  let lastId = 80_000;
  raceCards(world);

  world.command("do_dud", ({ amount, bets, type, odd_type }, connection) => {
    const player = playerOf(connection);
    if (typeof amount !== "number") throw new Refusal(codes.badRequest);
    const orders = listOf(bets).filter(isMap);
    const runners = orders.map(({ event_id }) => findOutcome(world, event_id));
    checkRunners(runners, orders);
    const count = countBets(runners, Number(type));
    const { least } = stakeLimits(world, player, []);
    if (amount / count < least) throw refuse("ClientDudMinStakeLimitError");
    const id = ++lastId;
    player.book(-amount, `bet ${id}`);
    const events = runners.map((runner) => describeOutcome({ ...runner, price: -1 }));
    const bet = { id, type, amount, k: -1, odd_type, outcome: 0, events };
    player.bets.set(id, { ...bet, date_time: world.clock.seconds });
    return { result: "OK", details: { dud_id: id } };
  });
}

function checkRunners(runners: readonly Outcome[], orders: readonly JsonMap[]) {
  const [first] = runners;
  if (!first || runners.some(({ game }) => game !== first.game)) throw refuse("WrongCombination");
  if (first.game.fields.is_blocked === 1) throw refuse("MatchSuspended");
  if (runners.some(({ event }) => event.fields.nonrunner === 1)) throw refuse("SelectionSuspended");
  if (orders.some(({ price }) => price !== -1)) throw refuse("PriceWasChanged");
}

function countBets(runners: readonly Outcome[], type: number): number {
  const { flag, places, isAnyOrder } = rules[type] ?? {};
  const info = runners[0]?.game.fields.game_info;
  if (!flag || !places || !isMap(info) || !info[flag]) throw refuse("DudTypeError");
  const count = new Set(runners.map(({ event }) => event)).size;
  if (isAnyOrder ? count < places : count !== places) throw refuse("WrongCombination");
  if (!isAnyOrder) return 1;
  return Array.from({ length: places }, (_, place) => count - place).reduce((a, b) => a * b);
}
