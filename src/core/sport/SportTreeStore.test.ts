/*
 * Tests `SportTreeStore` with small trees whose outcome is written out, and with a long random run
 * against a second implementation. In that run, `RandomGames` changes plain records and renders
 * them as a tree, and `difference` turns two successive trees into a push. `describe` and
 * `describeStore` then write the records and the store's games as lines of the same format, which
 * must be equal.
 */
import { expect, test } from "vitest";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { takeErrors } from "~tests/reportedErrors";
import { Random } from "../../../sandbox/Random";
import { isJsonObject } from "../parsing/isJsonObject";
import { SportTreeStore } from "./SportTreeStore";

/** A push about one game. */
const changeOf = (game: JsonObject): JsonObject => ({
  sport: { 1: { region: { 2: { competition: { 3: { game: { 4: game } } } } } } },
});

/**
 * Like a real push, it names just the path to the change and the new value, without ids or other
 * fields.
 */
const pricesOf = (price: Json): JsonObject => ({ market: { 5: { event: { 6: { price } } } } });

/**
 * Selection 7 and market 8 are neighbours that the price pushes don't touch; a test checks that
 * they stay the same objects.
 */
function storeWithPrice(price: number) {
  const store = new SportTreeStore();
  const event = { 6: { id: 6, price }, 7: { id: 7, price: 3 } };
  store.replaceAll(changeOf({ id: 4, market: { 5: { id: 5, event }, 8: { id: 8, event: {} } } }));
  return store;
}

/**
 * Looks the selection up anew each time, since a push that changes it leads to a new model.
 */
const eventOf = (store: SportTreeStore) => store.games[0]?.markets[0]?.events[0];

test("a push sets the direction of changed prices, until the next push", () => {
  const store = storeWithPrice(1.5);
  // From 1.5 the price rises to 1.8, stays, rises to 2, drops to 0, rises to 1.2 and falls to 1.1.
  // The drop to 0 gives no direction, but the way back up from 0 counts as a rise.
  const moves = [1.8, 1.8, 2, 0, 1.2, 1.1].map((price) => {
    store.applyUpdate(changeOf(pricesOf(price)));
    return eventOf(store)?.status;
  });
  expect(moves).toEqual([1, 0, 1, 0, 1, -1]);
  store.applyUpdate(changeOf({ text_info: "another thing" }));
  expect(eventOf(store)).toMatchObject({ price: 1.1, status: 0 });
});

test("what a push doesn't change stays the same object, and so does the list", () => {
  const store = storeWithPrice(1.5);
  // Takes the array of this moment; reading `store.listed` later may give another one.
  const { listed } = store;
  const before = store.find(4);
  store.applyUpdate(changeOf(pricesOf(1.8)));
  const after = store.find(4);
  expect(after).not.toBe(before);
  // The push touched nothing but a market, so the game's own fields needn't be read again.
  expect(after?.fields).toBe(before?.fields);
  expect(after?.markets[1]).toBe(before?.markets[1]);
  expect(after?.markets[0]?.events[1]).toBe(before?.markets[0]?.events[1]);
  // Scores don't take part in sorting, so the list survives this push. The start time does, and
  // changing it gives a new list even though there is just one game.
  store.applyUpdate(changeOf({ info: { score1: "1" } }));
  expect(store.listed).toBe(listed);
  store.applyUpdate(changeOf({ start_ts: 100 }));
  expect(store.listed).not.toBe(listed);
});

test("a push that doesn't fit the tree throws, and changes no game", () => {
  const store = storeWithPrice(1.5);
  const before = store.find(4);
  // The new count would fit and stands before the misfit. The game must not show it either.
  const misfit = changeOf({ markets_count: 7, market: "closed" });
  expect(() => store.applyUpdate(misfit)).toThrow("market");
  expect(store.find(4)).toBe(before);
});

// What fails here is selection 7 by its order, market 9 by `is_new`, game 10 by its start and
// competition 11 by its name. Selection 6 stays with the price 0 instead of "soon", and the number
// 1860 is accepted as a team name.
test("an invalid value only removes its own item, until it's valid again", () => {
  const store = new SportTreeStore();
  const event = {
    6: { id: 6, price: "soon" },
    7: { id: 7, order: "first" },
    8: { id: 8, order: "2" },
  };
  const market = { 5: { id: 5, cashout: true, event }, 9: { id: 9, is_new: 7 } };
  const game = { 4: { id: 4, team1_name: 1860, market }, 10: { id: 10, start_ts: "noon" } };
  const competition = { 3: { id: 3, game }, 11: { id: 11, name: true, game: { 12: { id: 12 } } } };
  store.replaceAll({ sport: { 1: { region: { 2: { competition } } } } });
  const seen = () =>
    store.games.map(({ id, fields, markets }) => [
      id,
      fields.team1Name,
      markets.map((market) => [market.id, market.events.map(({ id, price }) => `${id}: ${price}`)]),
    ]);
  const odd = [4, "1860", [[5, ["6: 0", "8: 0"]]]];
  expect(seen()).toEqual([odd]);
  // Two of the errors are equal, and reported once.
  expect(takeErrors()).toHaveLength(3);
  // The push doesn't mention game 12. It appears because a competition that becomes valid again is
  // read as a whole. Market 9 and selection 7 get no new values and stay out.
  const sense = { 3: { game: { 10: { start_ts: 5 } } }, 11: { name: "Coastal League" } };
  store.applyUpdate({ sport: { 1: { region: { 2: { competition: sense } } } } });
  expect(seen()).toEqual([odd, [10, "", []], [12, "", []]]);
});

interface Market {
  order: number;
  /** The price of each selection, by its id. */
  prices: Record<number, number>;
}

/**
 * Just the competition is stored: region and sport follow from its number.
 */
interface Game {
  competition: number;
  start_ts: number;
  type: number;
  score1: number;
  markets: Record<number, Market>;
}

/**
 * Games that are added, removed, moved and changed at random, with the tree and pushes that a backend
 * would send.
 */
class RandomGames {
  readonly games = new Map<number, Game>();
  /** The `order` of each competition. Two competitions make a region, two regions a sport. */
  readonly orders = new Map([1, 2, 3, 4, 5, 6, 7, 8].map((id) => [id, 1]));
  private readonly random = new Random(5);

  /**
   * A whole number from 0 to `count - 1`, so `draw(2)` works as the toss of a coin.
   */
  draw(count: number) {
    return Math.floor(this.random.next() * count);
  }

  change() {
    const id = 1 + this.draw(30);
    const game = this.games.get(id);
    const market = game?.markets[1 + this.draw(3)];
    // Just one of these steps runs. Those that need a game or market do nothing if the drawn id
    // has none, and setting an existing id replaces that game, often in another competition.
    const steps = [
      () => this.games.set(id, this.createGame()),
      () => this.games.delete(id),
      () => this.orders.set(1 + this.draw(8), this.draw(3)),
      () => game && Object.assign(game, { competition: 1 + this.draw(8) }),
      () => game && Object.assign(game, { start_ts: this.draw(5), type: this.draw(3) }),
      () => game && Object.assign(game, { score1: this.draw(5) }),
      () => game && Object.assign(game, { markets: this.draw(2) ? {} : this.createMarkets() }),
      () => market && Object.assign(market, { order: this.draw(3) }),
      () => market && Object.assign(market, { prices: this.draw(2) ? {} : this.createPrices() }),
      () => market && Object.assign(market.prices, { [1 + this.draw(3)]: 1 + this.draw(4) / 2 }),
    ];
    steps[this.draw(steps.length)]?.();
  }

  /** Empty levels are left out, but some competitions stay after their last game. */
  toTree(): JsonObject {
    const tree = {};
    // Competitions 1 to 4 exist even without games. Those from 5 to 8 vanish with their last game,
    // so pushes also remove whole competitions, regions and sports.
    for (const competition of [1, 2, 3, 4]) this.openCompetition(tree, competition);
    for (const [id, { competition, score1, markets, ...fields }] of this.games) {
      const level = this.openCompetition(tree, competition);
      // Built from fresh objects, since `change` alters the records in place and an earlier tree
      // must keep its old values. The competition isn't written as a field: the path expresses it.
      const own = { id, ...fields, info: { score1 }, ...toLevel(markets) };
      level.game = { ...(level.game as JsonObject), [id]: own };
    }
    return tree;
  }

  /**
   * Creates what is missing on the way down and returns the competition. Number 5 lies in region 3
   * (5 / 2, rounded up), which lies in sport 2. The order of the keys in `ids` is the order of the
   * descent.
   */
  private openCompetition(tree: Branch, id: number): Branch {
    const region = Math.ceil(id / 2);
    const ids = { sport: Math.ceil(region / 2), region, competition: id };
    let branch = tree;
    for (const [level, id] of Object.entries(ids)) {
      branch[level] ??= {};
      const items = branch[level] as Branch;
      // Sports and regions have their id as `order`, so `describe` can rank them by number.
      items[id] ??= { id, order: level === "competition" ? this.orders.get(id)! : id };
      branch = items[id] as Branch;
    }
    return branch;
  }

  private createGame(): Game {
    const fields = { start_ts: this.draw(5), type: this.draw(3), score1: this.draw(5) };
    return { competition: 1 + this.draw(8), ...fields, markets: this.createMarkets() };
  }

  private createMarkets(): Record<number, Market> {
    const one = () => ({ order: this.draw(3), prices: this.createPrices() });
    // Both draws may give the same id; the second market then replaces the first, and the game has
    // one instead of two.
    return { [1 + this.draw(3)]: one(), [1 + this.draw(3)]: one() };
  }

  private createPrices() {
    // Prices are 1, 1.5, 2 or 2.5. So few values make it likely that a new price equals the old
    // one.
    return { [1 + this.draw(3)]: 1 + this.draw(4) / 2, [1 + this.draw(3)]: 1 + this.draw(4) / 2 };
  }
}

type Branch = { [key: string]: Json | undefined };

/**
 * Leaves out empty levels. When a game loses its last market, `difference` therefore sends
 * `market: null` rather than a null for each market.
 */
function toLevel(markets: Record<number, Market>): JsonObject {
  const items = Object.entries(markets).map(([id, { order, prices }]) => {
    const events = Object.entries(prices).map(([id, price]) => [id, { id: Number(id), price }]);
    const event = events.length > 0 ? { event: Object.fromEntries(events) } : {};
    return [id, { id: Number(id), order, ...event }];
  });
  return items.length > 0 ? { market: Object.fromEntries(items) } : {};
}

/** The delta between two trees. */
function difference(before: JsonObject, after: JsonObject): JsonObject {
  const changes: Branch = {};
  // Keys of both trees are needed: those that only `before` has are the removals. From `{ a: 1, b:
  // { c: 2 } }` to `{ b: { c: 3 } }` the delta is `{ a: null, b: { c: 3 } }`.
  for (const key of new Set([...Object.keys(before), ...Object.keys(after)])) {
    const [old, next] = [before[key], after[key]];
    if (next === undefined) changes[key] = null;
    else if (isJsonObject(old) && isJsonObject(next)) {
      const inner = difference(old, next);
      // Branches without a change are left out, so that the push names nothing that stayed the
      // same.
      if (Object.keys(inner).length > 0) changes[key] = inner;
    } else if (old !== next) changes[key] = next;
  }
  return changes as JsonObject;
}

/** Late updates for the items that these changes removed: all their fields, but without ids. */
function staleChange(before: JsonObject, changes: JsonObject): JsonObject {
  const news: Branch = {};
  for (const [key, change] of Object.entries(changes)) {
    // Items that are new have no old object, and plain values aren't items: both are skipped.
    // Where the change is null, the whole old item follows without its ids, and the store must not
    // bring it back.
    const old = before[key];
    if (isJsonObject(old))
      news[key] = isJsonObject(change) ? staleChange(old, change) : withoutIds(old);
  }
  return news as JsonObject;
}

const withoutIds = (tree: JsonObject): JsonObject =>
  Object.fromEntries(
    Object.entries(tree)
      .filter(([key]) => key !== "id")
      .map(([key, value]) => [key, isJsonObject(value) ? withoutIds(value) : (value as Json)]),
  );

/** One line for each game, sorted as a player sees them. */
function describe({ games, orders }: RandomGames): string[] {
  // Competitions of equal order in one region aren't told apart here, so their games mix by start
  // and id. For type 0 the start time doesn't count.
  const rank = ([id, { competition, type, start_ts }]: [number, Game]) => {
    const region = Math.ceil(competition / 2);
    const start = type === 0 ? 0 : start_ts;
    return [Math.ceil(region / 2), region, orders.get(competition)!, start, id];
  };
  // Keeps the first difference that isn't 0, so later ranks decide only between equals.
  const compare = (a: number[], b: number[]): number =>
    a.reduce((order, value, index) => order || value - b[index]!, 0);
  return [...games]
    .sort((a, b) => compare(rank(a), rank(b)))
    .map(([id, { competition, score1, markets }]) => {
      const lines = Object.entries(markets)
        .sort(([a, one], [b, other]) => one.order - other.order || Number(a) - Number(b))
        .map(([id, { prices }]) => `${id} ${JSON.stringify(prices)}`);
      return `${id} in ${competition}, ${score1}: ${lines}`;
    });
}

const describeStore = (store: SportTreeStore) =>
  store.games.map(({ id, fields, markets }) => {
    const lines = markets.map(({ id, events }) => {
      // Objects list whole-number keys in ascending order, here and in `describe`, so the lines
      // don't depend on the order of the selections.
      const prices = Object.fromEntries(events.map(({ id, price }) => [id, price]));
      return `${id} ${JSON.stringify(prices)}`;
    });
    return `${id} in ${fields.competition.id}, ${fields.score1}: ${lines}`;
  });

test("stays correct through 2,000 random pushes, with late updates of removed items", () => {
  const random = new RandomGames();
  const store = new SportTreeStore();
  let tree: JsonObject = {};
  let count = 0;
  for (let push = 0; push < 2000; push++) {
    // Counts down to 0 inclusive: one to six changes for each push.
    for (let change = random.draw(6); change >= 0; change--) random.change();
    const next = random.toTree();
    const changes = difference(tree, next);
    // Now and then the connection drops, and a new first answer replaces the tree.
    if (push % 100 === 0) store.replaceAll(structuredClone(next));
    else store.applyUpdate(structuredClone(changes));
    // `tree` is still the state before this push, which holds the removed items. The store gets
    // clones because it merges into the objects it's given, and `tree` has to stay intact for the
    // next difference.
    if (push % 2) store.applyUpdate(structuredClone(staleChange(tree, changes)));
    // Games are read lazily: sometimes several pushes arrive before the next read.
    if (push % 3) expect(describeStore(store), `push ${push}`).toEqual(describe(random));
    tree = next;
    count += store.games.length;
  }
  // Makes sure that the run compared something: two empty lists would be equal as well.
  expect(count / 2000).toBeGreaterThan(10);
});
