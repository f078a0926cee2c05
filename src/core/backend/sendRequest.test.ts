/*
 * Runs requests through a real socket against a simulated backend, whose faults drop, delay or
 * refuse messages or break the connection. Each test compares two records: what the backend
 * carried out and what the caller was told. They may differ, as a lost request can have been
 * carried out. Time passes only through `pass`, so minutes of waiting cost nothing.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { parseSiteConfig, setSiteConfig } from "@/core/config/siteConfig";
import { channelTo } from "~tests/channelTo";
import { World } from "../../../sandbox/World";
import { CorvexSocket } from "./CorvexSocket";
import { NetworkLog } from "./NetworkLog";

let world: World;
let socket: CorvexSocket;
/** The commands that the backend has carried out. */
let done: string[];
let outcomes: string[];
/** How long the CAPTCHA gate takes for each command, in ms. */
let proofTime: number;

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
/**
 * Empties the list, so each check sees only the outcomes since the last one.
 */
const outcomesSoFar = () => outcomes.splice(0);

/**
 * All these requests ask for the same rid, so the tests also show that answers aren't mixed up
 * between them.
 */
const ask = (name: string) =>
  socket.request({ command: "order", params: { name }, rid: "ORDER" }, (outcome) =>
    outcomes.push(`${name} ${outcome.status}`),
  );

function open(partner: object = {}) {
  setSiteConfig(parseSiteConfig({ partner: { id: 4, ...partner } }));
  socket.init();
  return pass(10);
}

beforeEach(() => {
  [done, outcomes, proofTime] = [[], [], 0];
  world = new World();
  world.command("order", ({ name }) => {
    done.push(String(name));
    return {};
  });
  socket = new CorvexSocket(channelTo(world), "uid", new NetworkLog());
  // Stands in for the CAPTCHA check. It reads `proofTime` when a command reaches it, so a test
  // sets the time before it asks.
  socket.queue.gate = {
    async protectCommand(command) {
      if (proofTime > 0) await new Promise((resolve) => setTimeout(resolve, proofTime));
      return command;
    },
  };
});

afterEach(() => {
  socket.dispose();
  vi.runOnlyPendingTimers();
});

test("the timeout for the answer begins when the command is sent, after a CAPTCHA of two minutes", async () => {
  await open();
  proofTime = 120_000;
  world.faults.add({ kind: "drop", way: "out", command: "order" });
  ask("A");
  // The check takes 120 s and the answer may take 30 s more, so the request is lost after about
  // 150 s: not yet at 149 s, but at 151 s.
  await pass(149_000);
  expect([done, outcomesSoFar()]).toEqual([["A"], []]);
  await pass(2000);
  expect(outcomesSoFar()).toEqual(["A lost"]);
});

test("a request that waits too long is never sent", async () => {
  await open();
  proofTime = 200_000;
  ask("A");
  await pass(181_000);
  expect(outcomesSoFar()).toEqual(["A notSent"]);
  // The check ends after 200 s, past the limit of 180 s for sending. The caller has already heard
  // "notSent" and may have repeated the order, so it must not leave now.
  await pass(60_000);
  expect(done).toEqual([]);
});

test.each([
  ["behind a gate", {}, 10_000],
  ["with a key of its own", { use_recaptcha_key: { enabled: true, mobile_key: "key" } }, 0],
])(
  "%s, a request is only sent in the session in which it was made",
  async (_name, partner, time) => {
    await open(partner);
    proofTime = time;
    // Without a delay at the gate, A would be sent before the break, so only the first case asks
    // for it.
    if (time > 0) ask("A");
    world.faults.add({ kind: "break" });
    await pass(10);
    ask("B");
    await pass(60_000);
    expect(outcomesSoFar().sort()).toEqual([...(time > 0 ? ["A notSent"] : []), "B notSent"]);
    expect(done).toEqual([]);
  },
);

test("a disconnect after sending loses the answer; the next request with that rid is answered", async () => {
  await open();
  world.faults.add({ kind: "drop", way: "out", command: "order", frames: 1 });
  ask("A");
  await pass(10);
  world.faults.add({ kind: "break" });
  // Far less than the 30 s timeout, so it's the disconnect that ends A. The fault covers one
  // frame, which leaves B's answer alone.
  await pass(3100);
  ask("B");
  await pass(10);
  expect([done, outcomesSoFar()]).toEqual([
    ["A", "B"],
    ["A lost", "B answered"],
  ]);
});

test("a request held up in a former session doesn't end the next one with its rid", async () => {
  await open();
  proofTime = 5000;
  ask("A");
  world.faults.add({ kind: "break" });
  // A's check would end after 5 s, while B is still in its own. A must neither be sent then nor
  // settle B.
  await pass(3100);
  ask("B");
  await pass(20_000);
  expect([done, outcomesSoFar()]).toEqual([["B"], ["A notSent", "B answered"]]);
});

test("two requests of one name each take their own answer, also when the first is cancelled", async () => {
  await open();
  world.faults.add({ kind: "delay", way: "out", command: "order", ms: 1000, frames: 1 });
  const cancel = ask("A");
  await pass(10);
  // Cancelling only ignores the outcome: the backend still carries out A, and its late answer must
  // not reach B or C.
  cancel();
  world.faults.add({ kind: "refuse", command: "order", frames: 1 });
  ask("B");
  ask("C");
  await pass(2000);
  expect(outcomesSoFar()).toEqual(["B refused", "C answered"]);
  expect(done).toEqual(["A", "C"]);
  const received: string[] = [];
  // Other listeners get the answer under the rid that the caller chose.
  socket.answers.addListener(({ rid }) => received.push(rid));
  ask("D");
  await pass(10);
  expect(received).toEqual(["ORDER"]);
});

test("a long upload extends the timeout", async () => {
  await open();
  const photo = "x".repeat(1_000_000);
  // A million characters at 32 per ms add 31.25 s to the usual 30 s, so an answer after 45 s is
  // still in time.
  world.faults.add({ kind: "delay", way: "in", command: "order", ms: 45_000 });
  socket.request({ command: "order", params: { photo }, rid: "PHOTO" }, ({ status }) =>
    outcomes.push(status),
  );
  await pass(46_000);
  expect(outcomesSoFar()).toEqual(["answered"]);
});

test.each([
  ["bare", { game: { 7: {} } }],
  ["in an envelope", { data: { game: { 7: {} } } }],
])("the data of a query are read alike when they come %s", async (_form, data) => {
  await open();
  world.command("get", () => data);
  const found: unknown[] = [];
  // A lost request has no `answer`, so the outcome is narrowed before its data are read.
  socket.request({ command: "get", rid: "GAMES" }, (outcome) =>
    found.push("answer" in outcome && outcome.answer.data),
  );
  await pass(10);
  expect(found).toEqual([{ game: { 7: {} } }]);
});
