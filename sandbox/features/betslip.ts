/*
 * Takes orders for bets and tells how much can be staked. An order is read and checked into a Bet,
 * the Bets are checked together against the player's money, and only then are they placed and
 * numbered. Setting up this feature also sets up the parts of the betslip that have commands of
 * their own.
 */
import type { Json } from "../../src/core/backend/protocol";
import { DelayedResult } from "../DelayedResult";
import type { Player } from "../Player";
import { isJsonObject } from "../query/conditions";
import { codes, Refusal } from "../Refusal";
import type { World } from "../World";
import type { Bet } from "./betslip/Bet";
import { betBuilder } from "./betslip/betBuilder";
import { betStatus } from "./betslip/betStatus";
import { bonuses } from "./betslip/bonuses";
import { bookings } from "./betslip/bookings";
import { builderProvider } from "./betslip/builderProvider";
import { listOf } from "./betslip/listOf";
import { multiples } from "./betslip/multiples";
import { isReviewed, placeBet } from "./betslip/placeBet";
import { findOutcome, readBet } from "./betslip/readBet";
import { refuse } from "./betslip/refuse";
import { reviews } from "./betslip/reviews";
import { stakeLimits } from "./betslip/stakeLimits";
import { playerOf } from "./players";

/** Milliseconds for which the bookmaker holds back a bet on a live game, in case a goal is scored. */
const liveDelay = 3000;

/** Accepts bets, those on live games only after `liveDelay`. */
export function betslip(world: World) {
  // Shared by all players of the world, so ids don't repeat; the first is 70,001. Numbers are
  // drawn after all checks, so a refused order uses none.
  let lastId = 70_000;
  const review = reviews(world);
  const checkMultiple = multiples(world);
  bonuses(world);
  bookings(world);
  betStatus(world);
  betBuilder(world);
  builderProvider(world);

  world.command("create_bets", ({ bets }, connection) => {
    const player = playerOf(connection);
    const orders = listOf(bets).filter(isJsonObject);
    if (orders.length === 0) throw new Refusal(codes.badRequest);
    // Kept as a function so that a delayed order is checked after the wait, against the prices and
    // the balance of that time. A game suspended meanwhile leads to a refusal.
    const place = (): Json => {
      // All or none: every bet is checked before the first is paid.
      for (const order of orders) checkMultiple(order);
      const checked = orders.map((order) => readBet(world, player, order));
      checkMoney(player, checked);
      const placed = checked.map((bet) => {
        const id = ++lastId;
        if (isReviewed(bet)) review(player, bet, id);
        return placeBet(world, player, bet, id);
      });
      return { result: "OK", Data: placed };
    };
    // One outcome of a live game delays the whole request, including bets on games yet to begin.
    const isLive = orders
      .flatMap(({ Events }) => listOf(Events))
      .some((event) => {
        const id = isJsonObject(event) ? event.SelectionId : undefined;
        return findOutcome(world, id).game.fields.is_live === 1;
      });
    return isLive ? new DelayedResult(liveDelay, place) : place();
  });

  world.command("get_max_dud", ({ events, each_way: isEachWay }, connection) => {
    const player = playerOf(connection);
    const outcomes = listOf(events).map((event) =>
      findOutcome(world, isJsonObject(event) ? event.event_id : undefined),
    );
    // An each-way bet costs twice its stake: a balance of 250.5 allows 125.25.
    const affordable = player.balanceOf() / (isEachWay ? 2 : 1);
    return { details: { amount: Math.min(stakeLimits(world, player, outcomes).max, affordable) } };
  });
}

/** Tolerance for binary fractions: 0.1 + 0.2 is more than 0.3. */
const rounding = 1e-8;

/** Throws if the bets together cost more than the balance, or use a bonus or a replaced bet twice. */
function checkMoney(player: Player, bets: readonly Bet[]) {
  // Bets without a bonus add nothing to the list, so a set smaller than the list means that a
  // bonus occurs twice.
  const bonusIds = bets.flatMap(({ bonus }) => bonus?.id ?? []);
  if (new Set(bonusIds).size < bonusIds.length) throw refuse("BonusNotFound");
  const replacedIds = bets.flatMap(({ replaced }) => replaced?.bet.id ?? []);
  if (new Set(replacedIds).size < replacedIds.length) throw refuse("DudNotFoundError");
  for (const { purse } of bets) {
    // Adds up the bets that share this purse, since each alone could be affordable: 200 and 60
    // fail together on 250.5. Other purses are checked separately.
    const total = bets.reduce((sum, bet) => sum + (bet.purse === purse ? bet.cost : 0), 0);
    if (total > player.balanceOf(purse) + rounding) throw new Refusal(codes.insufficientBalance);
  }
}
