/*
 * Plays clients against whole worlds in memory and checks the answers and pushes they get. No test
 * calls `start`, so a world's time moves only through `advance`. A change made directly in a store
 * reaches the client with the push that follows a command, which is why several tests send
 * `validate_recaptcha` before they look. Frames that answer none of the client's requests gather
 * in `client.pushes`.
 */
import { expect, test, vi } from "vitest";
import type { Frame, Json, JsonObject } from "../src/core/backend/protocol";
import { connectClient } from "./connectClient";
import { ItemStore } from "./ItemStore";
import { World } from "./World";

/**
 * Months count from 0, so this is noon UTC on 4 May. A fixed start keeps the worlds repeatable.
 */
const startsAt = Date.UTC(2030, 4, 4, 12);
const everything = { sport: [], region: [], competition: [], game: [], market: [], event: [] };

/**
 * The order matters: the first test matches trees with answers by position and takes the third
 * query, at index 2, to see games come and go.
 */
const queries: JsonObject[] = [
  { what: everything },
  { what: { sport: ["id"], competition: ["name"], game: "@count" }, where: { game: { type: 1 } } },
  {
    what: { game: ["id", "start_ts"], event: ["price"] },
    where: { game: { type: 2, start_ts: { "@lt": startsAt / 1000 + 1800 } } },
  },
  {
    what: { competition: ["id"], game: "@count" },
    where: { game: { type: 1 }, market: { type: "BothTeamsToScore" } },
  },
  { what: { game: ["id"], market: ["base"] }, where: { game: { "@limit": 2, is_blocked: 0 } } },
  {
    what: everything,
    where: { "@or": [{ game: { is_live: 1 } }, { market: { type: "OverUnder" } }] },
  },
];

/** A level that has lost all its items may be missing or empty: both count as equal. */
function withoutEmptyLevels(tree: Json | undefined): unknown {
  // Cleans the children before judging their parent, so emptiness climbs: `{ game: { 71: { market:
  // {} } } }` loses `market`, then 71, then `game`, and ends as `{}`.
  if (typeof tree !== "object" || tree === null) return tree;
  const filled = Object.entries(tree).map(([key, value]) => [key, withoutEmptyLevels(value)]);
  const isEmpty = (value: unknown) => typeof value === "object" && !Object.keys(value!).length;
  return Object.fromEntries(filled.filter(([, value]) => !isEmpty(value)));
}

/** Applies a push to the tree as the app does. */
function merge(tree: { [key: string]: Json | undefined }, delta: JsonObject) {
  // Changes the tree in place, so the object kept for a subscription stays current. Null deletes a
  // key, a known level is merged further down, and anything else is set as it comes.
  for (const [key, value] of Object.entries(delta)) {
    const old = tree[key];
    if (value === null) delete tree[key];
    else if (typeof old === "object") merge(old as JsonObject, value as JsonObject);
    else tree[key] = value;
  }
}

test("a snapshot with all pushed deltas equals a new query's answer, while games come and go", async () => {
  const world = new World({ seed: 5, startsAt });
  const client = connectClient(world);
  await client.openSession();
  // A Map keeps insertion order, so the trees stay in the order of `queries`.
  const trees = new Map<string, JsonObject>();
  for (const query of queries) {
    const { data } = await client.request("get", { source: "betting", subscribe: true, ...query });
    const { subid, data: tree } = data as { subid: string; data: JsonObject };
    trees.set(subid, tree);
  }
  const firstGames = Object.keys([...trees.values()][2]!.game as JsonObject);

  for (let round = 0; round < 6; round++) {
    // 149,900 ms are 749.5 beats of 200 ms, so every other round stops between two beats. What
    // changed since the last beat then arrives with the push after a command.
    world.advance(149_900);
    const answers = await Promise.all(
      queries.map((query) => client.request("get", { source: "betting", ...query })),
    );
    // Empties the list while reading it, so that no delta is merged a second time in the next
    // round.
    for (const push of client.pushes.splice(0)) {
      for (const [subid, delta] of Object.entries(push.data as JsonObject)) {
        merge(trees.get(subid)!, delta as JsonObject);
      }
    }
    expect([...trees.values()].map(withoutEmptyLevels)).toEqual(
      answers.map(({ data }) => withoutEmptyLevels(data)),
    );
  }
  // Guards the test itself: if the third query still showed the same games, the rounds would not
  // have covered games that come or go.
  expect(Object.keys([...trees.values()][2]!.game as JsonObject)).not.toEqual(firstGames);
});

test("the same seed gives the same world, whatever the clock's steps and the subscriptions", async () => {
  // Plays twenty minutes and returns all sports data. Each step must divide 1,200,000 evenly, or
  // the runs would end at different times: 300 ms makes 4000 steps, against a single one in the
  // other runs.
  async function play(seed: number, step: number, isWatched: boolean): Promise<Json | undefined> {
    const world = new World({ seed, startsAt });
    const client = connectClient(world);
    await client.openSession();
    if (isWatched) {
      await client.request("login", { username: "demo", password: "demo" });
      await client.request("get", { source: "betting", what: everything, subscribe: true });
    }
    for (let time = 0; time < 1_200_000; time += step) world.advance(step);
    return (await client.request("get", { source: "betting", what: everything })).data;
  }
  const first = await play(1, 1_200_000, false);
  expect(await play(1, 300, true)).toEqual(first);
  // Without this check, a world that ignored its seed would pass too.
  expect(await play(2, 1_200_000, false)).not.toEqual(first);
});

test("a player logs in, follows the balance, and sees no more of it after logging out", async () => {
  const client = connectClient(new World({ startsAt }));
  const profile = { source: "user", what: { profile: ["balance"] }, subscribe: true };
  // There is no session yet, and that is checked before the command runs. With a session but no
  // login, the same request gets code 12 below.
  expect(await client.request("get", profile)).toMatchObject({ code: 5 });
  await client.openSession();
  expect(await client.request("get", profile)).toMatchObject({ code: 12 });
  expect(await client.request("login", { username: "demo", password: "no" })).toMatchObject({
    code: 12,
  });
  await client.request("login", { username: "demo", password: "demo" });
  // The refused requests used up no subscription id, so the first one granted is "1".
  expect(await client.request("get", profile)).toMatchObject({
    data: { subid: "1", data: { profile: { 1001: { balance: 250.5 } } } },
  });

  const player = client.connection.player!;
  player.store.change(player.profile, { balance: 40 });
  await client.request("validate_recaptcha");
  await client.request("logout");
  // Changes the balance after the logout. Only the 40 from before may show up in the exact list
  // below; a push with 30 would mean that the subscription had survived.
  player.store.change(player.profile, { balance: 30 });
  await client.request("validate_recaptcha");
  expect(client.pushes).toEqual<Frame[]>([
    { code: 0, data: { 1: { profile: { 1001: { balance: 40 } } } } },
  ]);
});

test("a payment is booked and pushed at once, and never exceeds the balance", async () => {
  const world = new World({ startsAt });
  const player = world.players.get("demo")!;
  const client = connectClient(world);
  await client.openSession();
  await client.request("login", { username: "demo", password: "demo" });
  await client.request("get", {
    source: "user",
    what: { profile: ["id", "balance"] },
    subscribe: true,
  });
  // A command made up for this test. It books a negative amount, as a bet would, and answers with
  // the new balance.
  world.command("pay", ({ amount }) => player.book(-Number(amount), "a bet").balance);

  // In floating point, 250.5 - 250.4 is slightly less than 0.1, so the exact 0.1 expected here
  // also proves that the balance is rounded.
  expect(await client.request("pay", { amount: 250.4 })).toMatchObject({ data: 0.1 });
  // 0.2 is more than the 0.1 left. The refusal must leave no trace, so the list of movements still
  // has one entry.
  expect(await client.request("pay", { amount: 0.2 })).toMatchObject({ code: 20 });
  expect(player.movements).toMatchObject([{ amount: -250.4, what: "a bet", balance: 0.1 }]);
  expect(client.pushes).toMatchObject([{ data: { 1: { profile: { 1001: { balance: 0.1 } } } } }]);
});

test("a level that becomes empty is pushed as null, and an outdated delta may follow", async () => {
  const world = new World({ startsAt });
  const store = new ItemStore(["game", "market", "event"]);
  const game = store.add({ id: 71 });
  const market = store.add({ id: 5 }, game);
  store.add({ id: 9, price: 2.5 }, market);
  world.source("shelf", () => store);
  const client = connectClient(world);
  await client.openSession();
  const what = { game: ["id"], market: ["id"], event: ["id", "price"] };
  await client.request("get", { source: "shelf", what, subscribe: true });

  // Allows one stale frame, so the removal of the market is followed by an outdated delta and the
  // removal of the game is not.
  world.faults.add({ kind: "stale_push", frames: 1 });
  store.remove(market);
  await client.request("validate_recaptcha");
  store.remove(game);
  await client.request("validate_recaptcha");
  // Nothing has changed since the last push, so this request must add no fourth frame.
  await client.request("validate_recaptcha");
  expect(client.pushes.map(({ data }) => (data as JsonObject)[1])).toEqual([
    { game: { 71: { market: null } } },
    { game: { 71: { market: { 5: { event: { 9: { price: 2.5 } } } } } } },
    { game: null },
  ]);
});

test("new rules of the partner close all connections, and come with the next session", async () => {
  const world = new World({ startsAt });
  const client = connectClient(world);
  const readRules = async (session: Promise<Frame>) =>
    ((await session).data as JsonObject).partner_config;
  const before = await readRules(client.openSession());
  // Covers three cases of a deep merge: EUR is removed by null, USD is replaced, and GBP, which
  // isn't named, keeps its 1000.
  world.settings.partner.change({ max_payout: 7, live_max_stake: { EUR: null, USD: 2 } });
  expect(client.connection.isOpen).toBe(false);
  expect(await readRules(connectClient(world).openSession())).toEqual({
    ...(before as JsonObject),
    max_payout: 7,
    live_max_stake: { USD: 2, GBP: 1000 },
  });
});

test.each([
  ["no JSON", "{{", { code: 1, data: {} }],
  ["no command", '{"rid":"A"}', { code: 1, data: {} }],
  [
    "an unknown command",
    '{"command":"fly","rid":"A"}',
    { code: 2, rid: "A", data: { command: "fly" } },
  ],
  ["an unknown source", '{"command":"get","params":{"source":"x"},"rid":"A"}', { code: 16 }],
  ["no subscription", '{"command":"unsubscribe","params":{"subid":"9"},"rid":"A"}', { code: 6 }],
])("a frame with %s is answered with its error code", async (_name, text, answer) => {
  // The raw text bypasses `client.request`, so the client waits for no such answer and files it
  // under `pushes`. The request after it gives that answer time to arrive.
  const client = connectClient(new World({ startsAt }));
  await client.openSession();
  client.connection.send(text);
  await client.request("validate_recaptcha");
  expect(client.pushes).toEqual([expect.objectContaining(answer)]);
});

test("a message that an auxiliary socket can't handle is reported, and the next one answered", async () => {
  const report = vi.spyOn(console, "error").mockReturnValue();
  const feed = new World({ startsAt }).openSocket("/jackpots")!;
  // A promise keeps its first value. If the failed message were answered as well, that answer
  // would be the one compared with Status 200.
  const answer = new Promise<string>((resolve) => (feed.onMessage = resolve));
  feed.send('{"Command":"subscribe"}');
  expect(report).toHaveBeenCalledOnce();
  feed.send('{"Command":"getjackpots","Data":{}}');
  expect(JSON.parse(await answer)).toMatchObject({ Status: 200 });
});
