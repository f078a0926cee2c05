import { expect, test } from "vitest";
import type { Json, JsonMap } from "@/core/backend/protocol";
import { Random } from "../../../sandbox/Random";
import { mergeSubscriptionDelta, resetPriceChangeStatus } from "./mergeSubscriptionDelta";
import { parseSportTree, SportTreeStore } from "./SportTreeStore";

type Tree = { [key: string]: Tree | number | string | null };

/** A push about one game. */
const changeOf = (game: JsonMap): JsonMap => ({
  sport: { 1: { region: { 2: { competition: { 3: { game: { 4: game } } } } } } },
});

const pricesOf = (price: Json): JsonMap => ({ market: { 5: { event: { 6: { price } } } } });

function storeWithPrice(price: number) {
  const store = new SportTreeStore();
  const event = { 6: { id: 6, price }, 7: { id: 7, price: 3 } };
  store.replaceAll(changeOf({ id: 4, market: { 5: { id: 5, event }, 8: { id: 8, event: {} } } }));
  return store;
}

const eventOf = (store: SportTreeStore) => store.games[0]?.markets[0]?.events[0];

test("a push marks the prices that moved, until the next push", () => {
  const store = storeWithPrice(1.5);
  const moves = [1.8, 1.8, 2, 0, 1.2, 1.1].map((price) => {
    store.applyUpdate(changeOf(pricesOf(price)));
    return eventOf(store)?.status;
  });
  expect(moves).toEqual([1, 0, 1, 0, 1, -1]);
  store.applyUpdate(changeOf({ text_info: "another thing" }));
  expect(eventOf(store)).toMatchObject({ price: 1.1, status: 0 });
});

test("a price that is no number counts as none, and the other games stay in sight", () => {
  const store = storeWithPrice(1.5);
  store.applyUpdate(changeOf(pricesOf("soon")));
  expect(eventOf(store)).toMatchObject({ price: 0, status: 0 });
});

test("whatever a push leaves alone stays the same object", () => {
  const store = storeWithPrice(1.5);
  const [before] = store.games;
  store.applyUpdate(changeOf(pricesOf(1.8)));
  const [after] = store.games;
  expect(after).not.toBe(before);
  expect(after?.fields).toBe(before?.fields);
  expect(after?.markets[1]).toBe(before?.markets[1]);
  expect(after?.markets[0]?.events[1]).toBe(before?.markets[0]?.events[1]);
});

test("a push that doesn't fit leaves the games as they were", () => {
  const store = storeWithPrice(1.5);
  const { games } = store;
  const misfit = changeOf({ markets_count: 7, market: "closed" });
  expect(() => store.applyUpdate(misfit)).toThrow("market");
  expect(() => store.applyUpdate(changeOf({ markets_count: "many" }))).toThrow("number");
  expect(store.games).toBe(games);
});

const levels = ["sport", "region", "competition", "game", "market", "event"] as const;

type Level = (typeof levels)[number];

/** Grows trees and pushes in which everything may come, go, change and, if it is a game, move. */
class TreeGrower {
  private readonly random = new Random(5);
  private readonly idleGames = new Set(Array.from({ length: 40 }, (_, index) => index + 1));

  grow(level: Level, id: number): Tree {
    const item: Tree = { id, ...this.fields(level) };
    const next = levels[levels.indexOf(level) + 1];
    if (!next) return item;
    const children: Tree = {};
    for (let i = 0; i < 2; i += 1) {
      const child = this.newId(next, id);
      if (child && !children[child]) children[child] = this.grow(next, child);
    }
    return { ...item, [next]: children };
  }

  /** A push about some of these items, and what it says of each. */
  change(level: Level, items: Tree, parent: number): Tree {
    const delta: Tree = {};
    const next = levels[levels.indexOf(level) + 1];
    for (const [key, item] of Object.entries(items) as [string, Tree][]) {
      const dice = this.random.next();
      if (dice < 0.05) {
        delta[key] = null;
        this.release(level, Number(key), item);
      } else if (dice < 0.5) {
        delta[key] = !next || dice < 0.15 ? this.fields(level) : {};
        const children = next && (item[next] as Tree);
        if (children) (delta[key] as Tree)[next] = this.change(next, children, Number(key));
      }
    }
    const id = this.newId(level, parent);
    if (id && !items[id] && this.random.next() < 0.3) delta[id] = this.grow(level, id);
    else if (id && level === "game") this.idleGames.add(id);
    return delta;
  }

  private fields(level: Level): Tree {
    const draw = (count: number) => Math.floor(this.random.next() * count);
    if (level === "event" && draw(4) > 0) return { price: draw(9) / 2 };
    if (level !== "game") return { order: draw(3) };
    return draw(2) ? { start_ts: draw(4), type: draw(3) } : { info: { score1: `${draw(5)}` } };
  }

  /** Games keep their ids wherever they go; all else is numbered within its parent. */
  private newId(level: Level, parent: number): number | undefined {
    if (level !== "game") return parent * 10 + 1 + Math.floor(this.random.next() * 5);
    const [id] = this.idleGames;
    if (id) this.idleGames.delete(id);
    return id;
  }

  private release(level: Level, id: number, item: Tree) {
    if (level === "game") this.idleGames.add(id);
    const next = levels[levels.indexOf(level) + 1];
    if (!next || levels.indexOf(level) > 2) return;
    for (const [key, child] of Object.entries(item[next] as Tree)) {
      this.release(next, Number(key), child as Tree);
    }
  }
}

test("after each of 1,000 random pushes the games are those of the whole tree, in its order", () => {
  const grower = new TreeGrower();
  const tree: Tree = { sport: { 1: grower.grow("sport", 1), 2: grower.grow("sport", 2) } };
  const store = new SportTreeStore();
  store.replaceAll(structuredClone(tree));
  let moved: ReturnType<typeof mergeSubscriptionDelta> = [];
  let counts = 0;
  for (let push = 0; push < 1000; push += 1) {
    const delta: Tree = { sport: grower.change("sport", tree.sport as Tree, 0) };
    store.applyUpdate(structuredClone(delta));
    resetPriceChangeStatus(tree, moved);
    moved = mergeSubscriptionDelta(tree, structuredClone(delta));
    const whole = parseSportTree(structuredClone(tree));
    // Texts compare ten times as fast; the objects are for the message.
    const isEqual = JSON.stringify(store.games) === JSON.stringify(whole);
    if (!isEqual) expect(store.games, `push ${push}`).toEqual(whole);
    counts += store.games.length;
  }
  expect(counts / 1000).toBeGreaterThan(10);
});
