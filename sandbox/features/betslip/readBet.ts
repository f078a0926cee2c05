/*
 * Checks an order against the current games, the partner's rules and the player's limits, and
 * turns it into the `Bet` that `placeBet` carries out. The steps build on each other: the worth of
 * a replaced bet goes into the stake, the stake is needed for the limits and the bonus, and the
 * bonus decides the cost, which decides the purse. The first failed check throws, before
 * `placeBet` takes any money. Prices and cash-out values follow the same table of rules,
 * `accepts`.
 */
import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { isJsonObject } from "../../query/conditions";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { countOffer, listContests, toCents } from "../my_bets/countOffer";
import type { Bet, Outcome, ReplacedBet } from "./Bet";
import { findBonus } from "./bonuses";
import { checkCombination } from "./checkCombination";
import { listOf } from "./listOf";
import { refuse } from "./refuse";
import { stakeLimits } from "./stakeLimits";

/**
 * Whether a changed price is acceptable, by the order's `AcceptTypeId`: never, if it's higher, always.
 */
export const accepts: readonly ((asked: number, now: number) => boolean)[] = [
  (asked, now) => asked === now,
  (asked, now) => asked <= now,
  () => true,
];

/**
 * Sent as the price in bets on races whose real price isn't set yet: a starting price, or that of a
 * forecast.
 */
export const startingPrice = -1;

/** `AcceptTypeId` of bets for which the player suggests a price. */
export const counterOffer = 3;

/** Turns an order into a bet, or throws a refusal with the backend's error name. */
export function readBet(world: World, player: Player, order: JsonObject): Bet {
  const { Type: type, Amount: amount, Events: events } = order;
  if (typeof type !== "number" || typeof amount !== "number") throw new Refusal(codes.badRequest);
  const outcomes = listOf(events).map((event) => {
    const outcome = findOutcome(world, isJsonObject(event) ? event.SelectionId : undefined);
    const asked = isJsonObject(event) ? Number(event.Coeficient) : 0;
    checkOffer(world, outcome, asked, order);
    // The marker replaces the price here so that `placeBet` can tell that the bet is priced later.
    // Other outcomes keep the current price, not the one asked for.
    return asked === startingPrice ? { ...outcome, price: startingPrice } : outcome;
  });
  checkCombination(order, outcomes);
  const replaced = findReplaced(world, player, order);
  // In a replacement, `Amount` is the cash-out value that the player saw, and only
  // `AdditionalAmount` is new money. With a worth of 12.5 and 5 added, the stake is 17.5, but the
  // cost is 5.
  const paid = replaced ? Number(order.AdditionalAmount ?? 0) : amount;
  // Written as a negation to refuse NaN too. Zero passes, since a replacement may add nothing.
  if (!(paid >= 0)) throw refuse("NegativeAmount");
  const stake = replaced ? toCents(paid + replaced.worth) : paid;
  checkStake(world, player, order, stake, outcomes);
  const bonus = findBonus(player, order, stake);
  // The stake is for one way, so an each-way bet of 10 costs 20.
  const cost = bonus?.freeAmount ? 0 : paid * (order.EachWay ? 2 : 1);
  const purse = choosePurse(player, order, cost);
  return { order, type, outcomes, stake, cost, purse, bonus, replaced };
}

/**
 * Searches all games, then all races. A missing price becomes 0, which `checkOffer` refuses as
 * suspended.
 */
export function findOutcome(world: World, id: Json | undefined): Outcome {
  const { games, racecourse } = world.sport;
  for (const { item: game } of [...games, ...racecourse.races]) {
    for (const market of game.children.values()) {
      const found = market.children.get(Number(id));
      if (found) return { event: found, market, game, price: Number(found.fields.price ?? 0) };
    }
  }
  throw refuse("SelectionNotFound");
}

/**
 * The order of these checks matters. A blocked game refuses every bet, even a super bet. A
 * starting price must pass before the check for 0, as the race may have no price yet. Super bets
 * skip only the comparison of prices, since the bookmaker decides on them later.
 */
function checkOffer(
  world: World,
  { event, game, price }: Outcome,
  asked: number,
  { AcceptTypeId: accept, IsSuperDud: isSuperDud }: JsonObject,
) {
  if (game.fields.is_blocked === 1) throw refuse("MatchSuspended");
  if (asked === startingPrice && event.fields.sp_enabled === 1) return;
  if (price === 0) throw refuse("SelectionSuspended");
  if (isSuperDud) return;
  if (accept === counterOffer) return checkCounterOffer(world, asked, price);
  // If 2 was asked and the price is now 1.9, type 1 refuses and type 2 accepts. A type without a
  // rule is refused.
  if (!accepts[Number(accept)]?.(asked, price)) throw refuse("PriceWasChanged");
}

function checkCounterOffer(world: World, asked: number, price: number) {
  const rules = world.settings.partner.value;
  if (!rules.is_counter_offer_available) throw refuse("CounterOfferNotAvailable");
  // The current price is this percentage below the highest one allowed: at 2 and 20 percent, the
  // player may ask for up to 2 / 0.8 = 2.5. Without a percentage, only the current price passes.
  const max = price / (1 - Number(rules.odds_raised_percent ?? 0) / 100);
  if (asked < price || asked > max) throw refuse("CounterOfferWrongPrice");
}

function checkStake(
  world: World,
  player: Player,
  { IsSuperDud: isSuperDud }: JsonObject,
  stake: number,
  outcomes: readonly Outcome[],
) {
  const { min, max } = stakeLimits(world, player, outcomes);
  // Also stops NaN, which would pass both comparisons with the limits.
  if (!(stake > 0)) throw refuse("NegativeAmount");
  if (stake < min) throw refuse("ClientDudMinStakeLimitError");
  // A super bet may exceed the maximum, because its review handles high stakes, but the minimum
  // still applies.
  if (isSuperDud) {
    if (!player.profile.fields.is_super_dud_available) throw refuse("SuperDudNotAvailable");
  } else if (stake > max) {
    const limits = { MinAllowedDudStake: min, MaxAllowedDudStake: max };
    throw refuse("ClientDudStakeLimitError", limits);
  }
}

/**
 * The placed bet that this one replaces, with its current cash-out value. If the value has changed
 * since, `AcceptTypeId` decides, as for prices.
 */
function findReplaced(
  world: World,
  player: Player,
  { OldDudId: id, Amount: asked, AcceptTypeId: accept }: JsonObject,
): ReplacedBet | undefined {
  if (id === undefined) return undefined;
  const bet = player.bets.get(Number(id));
  // Covers an unknown id as well as bets that are on hold, settled or cashed out: only an open bet
  // can be replaced.
  if (bet?.outcome !== 0) throw refuse("DudNotFoundError");
  const worth = countOffer(listContests(world), bet);
  if (worth === undefined) throw refuse("CashOutNotAllowed");
  // With type 1, a value that rose from 10 to 12 is accepted, but a fall to 9 isn't. The exact
  // comparison applies only if the type has no rule, such as a counter-offer.
  const isAccepted = accepts[Number(accept)]?.(Number(asked), worth) ?? asked === worth;
  if (!isAccepted) throw refuse("AmountChanged");
  return { bet, worth };
}

function choosePurse(player: Player, order: JsonObject, cost: number): string {
  if (order.IsFreeDudMoney) return "bonus_money";
  // An order that costs nothing needs no bonus money, so it isn't refused for an empty bonus
  // purse, and `placeBet` doesn't mark it as a bonus bet.
  if (!order.IsBonusMoney || cost === 0) return "balance";
  if (player.balanceOf("sport_bonus") < cost) throw refuse("BonusNotFound");
  return "sport_bonus";
}
