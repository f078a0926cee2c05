/*
 * Adds the racing feed and the command that places forecasts. A request's runners are looked up
 * and checked as a group, then the bet's type decides how many finishing orders are covered. The
 * stake per order is held against the minimum, and only then is the bet placed. Each check throws
 * its own refusal, so nothing is booked before all of them have passed.
 */
import type { JsonObject } from "../../src/core/backend/protocol";
import { isJsonObject } from "../query/conditions";
import { codes, Refusal } from "../Refusal";
import type { World } from "../World";
import type { Outcome } from "./betslip/Bet";
import { listOf } from "./betslip/listOf";
import { placeBet } from "./betslip/placeBet";
import { findOutcome, startingPrice } from "./betslip/readBet";
import { refuse } from "./betslip/refuse";
import { stakeLimits } from "./betslip/stakeLimits";
import { toCents } from "./my_bets/countOffer";
import { playerOf } from "./players";
import { countOrders, forecastKinds } from "./racing/forecastKinds";
import { raceCards } from "./racing/raceCards";

/**
 * The racing feed, and forecasts: bets on the first two or three of a race. Their prices are calculated
 * from the result.
 */
export function racing(world: World) {
  let lastId = 80_000;
  raceCards(world);

  world.command("do_dud", ({ amount, bets, type, odd_type: OddType }, connection) => {
    const player = playerOf(connection);
    if (typeof amount !== "number") throw new Refusal(codes.badRequest);
    const orders = listOf(bets).filter(isJsonObject);
    // Each runner gets the starting price, whatever price was found. The price the client sent is
    // checked separately, in `checkRunners`.
    const outcomes = orders.map(({ event_id }) => ({
      ...findOutcome(world, event_id),
      price: startingPrice,
    }));
    // Must come before `countBets`, which reads only the first runner's race and relies on all
    // being in the same one.
    checkRunners(outcomes, orders);
    const count = countBets(outcomes, Number(type));
    const { min } = stakeLimits(world, player, []);
    // The minimum applies to each order, not to the whole stake: 24 on type 42 with four runners
    // is 4 × 3 = 12 orders of 2 each.
    if (toCents(amount / count) < min) throw refuse("ClientDudMinStakeLimitError");
    const bet = { order: { OddType }, type: Number(type), outcomes, stake: amount, cost: amount };
    const { dud_id } = placeBet(world, player, { ...bet, purse: "balance" }, ++lastId);
    return { result: "OK", details: { dud_id } };
  });
}

function checkRunners(runners: readonly Outcome[], orders: readonly JsonObject[]) {
  const [first] = runners;
  // An empty bet is refused like one with runners of different races.
  if (!first || runners.some(({ game }) => game !== first.game)) throw refuse("WrongCombination");
  if (first.game.fields.is_blocked === 1) throw refuse("MatchSuspended");
  if (runners.some(({ event }) => event.fields.nonrunner === 1)) throw refuse("SelectionSuspended");
  if (orders.some(({ price }) => price !== startingPrice)) throw refuse("PriceWasChanged");
}

function countBets(runners: readonly Outcome[], type: number): number {
  const kind = forecastKinds[type];
  const info = runners[0]?.game.fields.game_info;
  // An unknown type has no kind, and the race itself must offer this kind of forecast.
  if (!kind || !isJsonObject(info) || !info[kind.flag]) throw refuse("DudTypeError");
  const count = new Set(runners.map(({ event }) => event)).size;
  const isPossible = kind.isAnyOrder ? count >= kind.places : count === kind.places;
  // The set counts a repeated runner once. Type 42 with runners A, A and B has two different ones,
  // which is enough, but fewer than the three given, so it is refused.
  if (!isPossible || count < runners.length) throw refuse("WrongCombination");
  return countOrders(kind, count);
}
