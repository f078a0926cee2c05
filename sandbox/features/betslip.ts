import type { Json, JsonMap } from "../../src/core/backend/protocol";
import type { Item } from "../ItemStore";
import { Later } from "../Later";
import type { Player } from "../Player";
import { isMap } from "../query/conditions";
import { codes, Refusal } from "../Refusal";
import type { World } from "../World";
import { playerOf } from "./players";

/** How long the bookmaker watches a game that is being played before he takes a bet on it. */
const liveDelay = 3000;

/** What to do when a price has changed: ask, take a higher one, take any. */
const accepts: readonly ((asked: number, now: number) => boolean)[] = [
  (asked, now) => asked === now,
  (asked, now) => asked <= now,
  () => true,
];

const [single, multiple, system] = [1, 2, 3];

/** An outcome with all that it lies in. */
interface Outcome {
  readonly event: Item;
  readonly market: Item;
  readonly game: Item;
  readonly price: number;
}

interface Bet {
  readonly order: JsonMap;
  readonly outcomes: readonly Outcome[];
  readonly stake: number;
  readonly type: number;
}

/** Says no in the backend's own words: the name of a business code, and what it adds to it. */
const refuse = (name: string, data: JsonMap = {}) =>
  new Refusal(0, { HasError: true, ErrorId: name, Data: [data] });

/** Takes bets: the money at once, and on live games after a look at what happens. */
export function betslip(world: World) {
  let lastId = 70_000;

  world.command("create_bets", ({ bets }, connection) => {
    const player = playerOf(connection);
    const orders = listOf(bets).filter(isMap);
    if (orders.length === 0) throw new Refusal(codes.badRequest);
    const place = (): Json => {
      // All or none: each is looked at before the first one is paid.
      const checked = orders.map((order) => readBet(world, player, order));
      const total = checked.reduce((sum, { stake }) => sum + stake, 0);
      if (total > player.balanceOf()) throw new Refusal(codes.insufficientBalance);
      return { result: "OK", Data: checked.map((bet) => placeBet(world, player, bet, ++lastId)) };
    };
    const isLive = orders
      .flatMap(({ Events }) => listOf(Events))
      .some((event) => findOutcome(world, event).game.fields.is_live === 1);
    return isLive ? new Later(liveDelay, place) : place();
  });
}

function readBet(world: World, player: Player, order: JsonMap): Bet {
  const { Type: type, Amount: stake, AcceptTypeId: accept, Events: events } = order;
  if (typeof type !== "number" || typeof stake !== "number") throw new Refusal(codes.badRequest);
  const outcomes = listOf(events).map((event) => {
    const outcome = findOutcome(world, event);
    checkOffer(outcome, isMap(event) ? Number(event.Coeficient) : 0, Number(accept));
    return outcome;
  });
  checkCombination(type, outcomes);
  checkStake(world, player, stake, outcomes);
  return { order, outcomes, stake, type };
}

function findOutcome(world: World, event: Json): Outcome {
  const id = isMap(event) ? event.SelectionId : undefined;
  for (const { item: game } of world.sport.games) {
    for (const market of game.children.values()) {
      const found = market.children.get(Number(id));
      if (found) return { event: found, market, game, price: Number(found.fields.price ?? 0) };
    }
  }
  throw refuse("SelectionNotFound");
}

function checkOffer({ event, game, price }: Outcome, asked: number, accept: number) {
  if (game.fields.is_blocked === 1) throw refuse("MatchSuspended");
  // The price is made when the race starts.
  if (asked === -1 && event.fields.sp_enabled === 1) return;
  if (price === 0) throw refuse("SelectionSuspended");
  if (!accepts[accept]?.(asked, price)) throw refuse("PriceWasChanged");
}

function checkCombination(type: number, outcomes: readonly Outcome[]) {
  const games = new Set(outcomes.map(({ game }) => game));
  const least = { [single]: 1, [system]: 3 }[type] ?? 2;
  const isPossible = type === single ? outcomes.length === 1 : games.size === outcomes.length;
  if (outcomes.length < least || !isPossible) throw refuse("WrongCombination");
}

function checkStake(world: World, player: Player, stake: number, outcomes: readonly Outcome[]) {
  const { min_dud_stakes: least, live_max_stake: most } = world.settings.partner.value;
  const limitOf = (limits: Json | undefined) =>
    isMap(limits) ? Number(limits[String(player.profile.fields.currency)] ?? 0) : 0;
  const isLive = outcomes.some(({ game }) => game.fields.is_live === 1);
  const [min, max] = [limitOf(least), isLive ? limitOf(most) : 0];
  if (!(stake > 0)) throw refuse("NegativeAmount");
  if (stake < min) throw refuse("ClientDudMinStakeLimitError");
  if (max > 0 && stake > max) {
    const limits = { MinAllowedDudStake: min, MaxAllowedDudStake: max };
    throw refuse("ClientDudStakeLimitError", limits);
  }
}

function placeBet(world: World, player: Player, bet: Bet, id: number): JsonMap {
  const { order, outcomes, stake, type } = bet;
  player.book(-stake, `bet ${id}`);
  const isCombined = type === single || type === multiple;
  const odds = isCombined ? round(outcomes.reduce((odds, { price }) => odds * price, 1)) : 0;
  const common = { type, amount: stake, k: odds, system_min_count: order.SystemMinCount };
  player.bets.set(id, {
    ...common,
    id,
    date_time: world.clock.seconds,
    outcome: 0,
    ...(isCombined && { possible_win: round(stake * odds) }),
    currency: player.profile.fields.currency,
    is_super_dud: false,
    odd_type: order.OddType,
    accept_type_id: order.AcceptTypeId,
    events: outcomes.map(describe),
  });
  const events = outcomes.map(({ event }) => ({ selection_id: event.id }));
  return { ...common, dud_id: id, is_superbet: false, events };
}

/** As the history of bets tells of it. */
function describe({ event, market, game, price }: Outcome): JsonMap {
  const competition = game.parent;
  return {
    selection_id: event.id,
    MarketId: market.id,
    game_id: game.id,
    competition_id: competition?.id,
    competition_name: competition?.fields.name,
    sport_id: competition?.parent?.parent?.id,
    coeficient: price,
    event_name: event.fields.name,
    basis: event.fields.base,
    market_name: market.fields.name,
    team1: game.fields.team1_name,
    team2: game.fields.team2_name,
    game_start_date: game.fields.start_ts,
    is_live: game.fields.is_live === 1,
    outcome: 0,
    is_calculated: false,
  };
}

const listOf = (found: Json | undefined): readonly Json[] => (Array.isArray(found) ? found : []);

const round = (amount: number) => Math.round(amount * 100) / 100;
