/*
 * Runs a real `CorvexSocket` against the simulated server `World`, and checks sessions,
 * reconnects, timeouts, the command queue and the CAPTCHA gate. Each test puts faults into the
 * world (dropped, delayed, doubled or refused messages, broken connections), moves the fake time
 * on, and then looks at `isConnected` and at the answers collected in `answers`. The order of
 * their `rid`s shows the order of events. Many waits come in pairs that end just before and just
 * after a limit, such as 9900 and 200 ms around 10 s.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { parseSiteConfig, setSiteConfig } from "@/core/config/siteConfig";
import * as connectivity from "@/core/platform/connectivity";
import * as visibility from "@/core/platform/watchAppVisibility";
import { currencyConfigs } from "@/core/session/currencyConfigs";
import { channelTo } from "~tests/channelTo";
import { takeErrors } from "~tests/reportedErrors";
import { Random } from "../../../sandbox/Random";
import { World } from "../../../sandbox/World";
import { CorvexSocket } from "./CorvexSocket";
import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import { CaptchaChallengeHost } from "./captcha/CaptchaChallengeHost";
import { CaptchaGate } from "./captcha/CaptchaGate";
import { NetworkLog } from "./NetworkLog";
import type { JsonObject } from "./protocol";

let world: World;
let socket: CorvexSocket;
let networkLog: NetworkLog;
let answers: CustomCorvexAnswer[];

/**
 * Empties `answers`, so each call returns what has arrived since the last one. The answers to
 * silence checks are left out, because they come whenever the connection has been quiet and would
 * blur the expected order.
 */
const rids = () =>
  answers
    .splice(0)
    .map(({ rid }) => rid)
    .filter((rid) => rid !== "SILENCE_CHECK");
/**
 * The async variant also lets promises settle between timers. Commands go through a promise chain
 * in the queue, so with the synchronous one they would not get out.
 */
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

beforeEach(() => {
  setSiteConfig(parseSiteConfig({ partner: { id: 4 } }));
  world = new World();
  networkLog = new NetworkLog();
  socket = new CorvexSocket(channelTo(world), "uid", networkLog);
  answers = [];
  socket.answers.addListener((answer) => answers.push(answer));
});

afterEach(() => {
  socket.dispose();
  vi.runOnlyPendingTimers();
});

test("a session comes first, then the partner's currencies and the commands in order", async () => {
  const ready = socket.init();
  // There is no session yet, so the queue answers this command itself instead of keeping it.
  // That's why its `rid` comes before "CREATE_SESSION" below.
  socket.send({ command: "get", rid: "TOO_EARLY" });
  await pass(10);
  await ready;
  socket.send({ command: "nonsense", rid: "A" });
  socket.send({ command: "nonsense", rid: "B" });
  await pass(10);
  expect(rids()).toEqual(["TOO_EARLY", "CREATE_SESSION", "GET_CURRENCIES_CONFIG", "A", "B"]);
  expect(socket.session?.partnerConfig.currency).toBe("EUR");
});

test("it reconnects by itself after three seconds, and announces it", async () => {
  socket.init();
  await pass(10);
  rids();
  world.faults.add({ kind: "break" });
  await pass(2000);
  expect([socket.isConnected, rids()]).toEqual([false, []]);
  // 2000 + 1100 ms is just past the pause of 3 s. "RECONNECT" is announced after the new session
  // has been created, and was absent at the first one.
  await pass(1100);
  expect([socket.isConnected, rids()]).toEqual([
    true,
    ["CREATE_SESSION", "RECONNECT", "GET_CURRENCIES_CONFIG"],
  ]);
});

test("a repeated session answer begins one session", async () => {
  // The server's answer arrives twice. If the second copy counted as another session, "RECONNECT"
  // would follow.
  world.faults.add({ kind: "double", way: "out", command: "request_session" });
  socket.init();
  await pass(10);
  expect(rids()).not.toContain("RECONNECT");
});

test("a reset opens one new session, and does nothing while disconnected", async () => {
  const connects = vi.spyOn(world, "connect");
  // Before `init` there is nothing to reset, so this must not connect.
  socket.resetSession();
  socket.init();
  await pass(10);
  socket.resetSession();
  await pass(2000);
  // This falls into the pause before the reconnect and must neither restart it nor add a
  // connection: 2000 + 1100 ms after the first reset the socket is connected, with two connects in
  // all.
  socket.resetSession();
  await pass(1100);
  expect([socket.isConnected, connects.mock.calls.length]).toEqual([true, 2]);
  await pass(10_000);
  expect(connects).toHaveBeenCalledTimes(2);
});

test("a connection times out 30 s after a command, unless other messages arrive", async () => {
  socket.init();
  await pass(10);
  rids();
  world.faults.add({ kind: "drop", command: "nonsense" });
  socket.send({ command: "nonsense", rid: "UNANSWERED" });
  await pass(20_000);
  // The answer to this command cancels the timer that the first one started. Without it, the
  // connection would end 30 s after "UNANSWERED", which is 15 s before the check below.
  socket.send({ command: "get", rid: "ANSWERED" });
  await pass(25_000);
  expect([socket.isConnected, rids()]).toEqual([true, ["ANSWERED"]]);

  // The fault still drops this command, and no other message follows, so now the full 30 s run
  // out.
  socket.send({ command: "nonsense", rid: "UNANSWERED" });
  await pass(29_000);
  expect(socket.isConnected).toBe(true);
  await pass(1100);
  expect(socket.isConnected).toBe(false);
  await pass(3000);
  expect(rids()).toContain("RECONNECT");
});

test("an order gets its 30 s, even if the ping after a long silence is still unanswered", async () => {
  socket.init();
  await pass(10);
  world.faults.add({ kind: "drop" });
  // The ping goes out after 15 s of silence and would end the connection at 45 s. The order at 40
  // s restarts the wait, which then ends at 70 s.
  await pass(40_000);
  socket.send({ command: "nonsense", rid: "ORDER" });
  await pass(29_900);
  expect(socket.isConnected).toBe(true);
  await pass(200);
  expect(socket.isConnected).toBe(false);
});

test("the timeout for a session grows with each attempt", async () => {
  const connects = vi.spyOn(world, "connect");
  // The answer takes 25 s, so with a fixed timeout of 10 s no attempt would live to see it. The
  // third attempt gets it after 10 + 3 + 20 + 3 + 25 = 61 s.
  world.faults.add({ kind: "delay", command: "request_session", way: "out", ms: 25_000 });
  socket.init();
  // Two timeouts of 10 and 20 s, each followed by a pause of 3 s, then 25 s until the answer.
  await pass(60_000);
  expect(socket.isConnected).toBe(false);
  await pass(1100);
  expect([socket.isConnected, connects.mock.calls.length]).toEqual([true, 3]);
});

describe("in the background", () => {
  let show: (isVisible: boolean) => void;

  beforeEach(async () => {
    // Hands the socket's own callback to the tests, which then hide and show the app with `show`.
    // The socket already exists at this point, so the mock works only because the watching begins
    // in `init`, which must come after it.
    vi.spyOn(visibility, "watchAppVisibility").mockImplementation((onChange) => {
      show = onChange;
      return () => undefined;
    });
    socket.init();
    await pass(10);
  });

  afterEach(() => void vi.restoreAllMocks());

  test("a connection that died there is detected within ten seconds, a live one stays", async () => {
    show(false);
    await pass(60_000);
    show(true);
    await pass(20_000);
    expect(socket.isConnected).toBe(true);
    const onDeadConnection = vi.fn();
    socket.onDeadConnection = onDeadConnection;
    // No time passes between hiding and showing, so this is a short absence: the connection still
    // counts as current until the check has failed after 10 s.
    show(false);
    world.faults.add({ kind: "drop" });
    show(true);
    await pass(9900);
    expect([socket.isConnected, onDeadConnection.mock.calls.length]).toEqual([true, 0]);
    await pass(200);
    expect([socket.isConnected, onDeadConnection.mock.calls.length]).toEqual([false, 1]);
  });

  test("after a long absence, nothing counts as current until the connection has answered", async () => {
    // The dead connection has to come second, since nothing restores it. In both rounds the
    // session is kept while the answer is awaited; only `isConnected` turns false.
    for (const isDead of [false, true]) {
      show(false);
      await pass(61_000);
      if (isDead) world.faults.add({ kind: "drop" });
      show(true);
      expect(socket.isConnected).toBe(false);
      await pass(10);
      expect([socket.isConnected, socket.session !== undefined]).toEqual([!isDead, true]);
    }
  });

  test("after a long absence a dead connection is replaced at once, a command gets its ten seconds", async () => {
    for (const [isSending, time] of [
      [false, 6000],
      [true, 10_000],
    ] as const) {
      show(false);
      await pass(61_000);
      world.faults.add({ kind: "drop" });
      show(true);
      await pass(1000);
      if (isSending) socket.send({ command: "nonsense", rid: "ORDER" });
      // Together with the second above, this ends 100 ms before the limit. Without a command the
      // watchdog gives up after 6 s; a command clears `yieldsToOrders`, which adds the remaining 4
      // s.
      await pass(time - 1100);
      expect(socket.session).toBeDefined();
      // The replacement must be able to connect. It does so within the next 200 ms, so the usual
      // pause of 3 s is skipped.
      world.faults.clear();
      await pass(200);
      expect(socket.isConnected).toBe(true);
    }
  });

  test("after a long absence only the first attempt to reconnect starts at once", async () => {
    show(false);
    await pass(61_000);
    world.faults.add({ kind: "break" });
    await pass(10);
    // Spies only from here on, so that the count leaves out the first connection. The attempt on
    // return is refused once, and the next one waits the usual 3 s.
    const connects = vi.spyOn(world, "connect");
    world.faults.add({ kind: "refuse_connections", frames: 1 });
    show(true);
    await pass(2900);
    expect([socket.isConnected, connects.mock.calls.length]).toEqual([false, 1]);
    await pass(200);
    expect(socket.isConnected).toBe(true);
  });

  test("a silent connection is checked after 15 s, but not there, nor while an answer is awaited", async () => {
    // Counts the successful silence checks since the last call, and empties `answers` like `rids`.
    const pings = () =>
      answers.splice(0).filter(({ rid, error }) => rid === "SILENCE_CHECK" && !error).length;
    await pass(14_900);
    expect(pings()).toBe(0);
    await pass(200);
    expect(pings()).toBe(1);
    show(false);
    await pass(60_000);
    show(true);
    await pass(10);
    world.faults.add({ kind: "delay", command: "nonsense", ms: 20_000, frames: 1 });
    socket.send({ command: "nonsense", rid: "SLOW" });
    await pass(20_100);
    // The count covers the minute in the background and the 20 s of waiting for "SLOW", which is
    // longer than the 15 s after which a ping would otherwise be due.
    expect([pings(), socket.isConnected]).toEqual([0, true]);
    world.faults.add({ kind: "drop" });
    // 15 s of silence until the ping, then 30 s without an answer, make 45 s. The count starts at
    // the answer to "SLOW", 100 ms before this line.
    await pass(44_800);
    expect(socket.isConnected).toBe(true);
    await pass(200);
    expect(socket.isConnected).toBe(false);
  });

  test("one that closed there, or at the first message afterwards, resets the other connections", async () => {
    const onDeadConnection = vi.fn();
    socket.onDeadConnection = onDeadConnection;
    world.faults.add({ kind: "break" });
    // A break in the foreground is an ordinary reconnect, and says nothing about the other
    // connections.
    await pass(3100);
    expect([socket.isConnected, onDeadConnection.mock.calls.length]).toEqual([true, 0]);
    show(false);
    // Breaks at the first `get` after the return, and only once, so that the new connection can
    // load its currencies.
    world.faults.add({ kind: "break", command: "get", frames: 1 });
    show(true);
    await pass(3100);
    expect([socket.isConnected, onDeadConnection.mock.calls.length]).toEqual([true, 1]);
    show(false);
    world.faults.add({ kind: "break" });
    await pass(10);
    // The connection is known to be closed by now, so the callback comes at once, without a wait
    // for a ping.
    show(true);
    expect(onDeadConnection).toHaveBeenCalledTimes(2);
  });

  test("messages that arrived before it died don't count as a sign of life", async () => {
    // The answer is already on its way when the connection dies, and arrives 490 ms after the
    // return. It restarts the wait but doesn't end the check, so the connection is given up after
    // about 10.5 s.
    world.faults.add({ kind: "delay", way: "out", ms: 500, frames: 1 });
    socket.send({ command: "nonsense", rid: "BEFORE" });
    await pass(10);
    show(false);
    world.faults.add({ kind: "drop" });
    rids();
    show(true);
    await pass(10_400);
    expect([socket.isConnected, rids()]).toEqual([true, ["BEFORE"]]);
    await pass(200);
    expect(socket.isConnected).toBe(false);
  });

  test("a request sent before also gets ten seconds, plus the time to upload its photo", async () => {
    world.faults.add({ kind: "drop" });
    socket.send({ command: "nonsense", params: { photo: "x".repeat(1_000_000) }, rid: "PHOTO" });
    await pass(1000);
    show(false);
    await pass(20_000);
    show(true);
    // The limit is 10 s plus what remains of the upload. The connection ends between 20 and 21 s
    // after the return, so 10 to 11 s of upload were still reckoned then, 21 s after sending.
    await pass(20_000);
    expect(socket.isConnected).toBe(true);
    await pass(1000);
    expect(socket.isConnected).toBe(false);
  });
});

test("a session survives when the phone reports no internet, if a ping is answered", async () => {
  let report = (_isReachable: boolean) => {};
  vi.spyOn(connectivity, "watchConnectivity").mockImplementation((onCheck) => {
    report = onCheck;
    return () => undefined;
  });
  socket.init();
  await pass(10);
  report(false);
  await pass(20_000);
  // An order that is under way keeps its connection when the phone takes its word back.
  socket.renewAfterOutage();
  await pass(20_000);
  expect([socket.isConnected, rids()]).toEqual([true, expect.not.arrayContaining(["RECONNECT"])]);
  world.faults.add({ kind: "drop" });
  // The second report must not restart the wait for the answer to the first one's ping.
  for (let check = 0; check < 2; check += 1) {
    report(false);
    await pass(5000);
  }
  expect(socket.isConnected).toBe(false);
  world.faults.clear();
  await pass(3100);
  world.faults.add({ kind: "drop" });
  report(false);
  await pass(100);
  // This time the ping is still unanswered, so the connection is given up at once instead of after
  // 10 s.
  socket.renewAfterOutage();
  expect(socket.isConnected).toBe(false);
  vi.restoreAllMocks();
});

test("the network log shows an answer as received, even if pushes have changed its data since", async () => {
  socket.init();
  await pass(10);
  const params = { source: "betting", what: { game: "@count" } };
  socket.send({ command: "get", params, rid: "COUNT" });
  await pass(10);
  const { data } = answers.at(-1)!;
  // Copied before the change below, which alters the answer in place as a push would. If the log
  // kept the same object, its entry would show 0 as well.
  const came = structuredClone(data);
  Object.assign(data, { game: 0 });
  expect(networkLog.entries.at(-1)).toMatchObject({ answer: { rid: "COUNT", data: came } });
});

test("invalid values in a session don't fail the others", async () => {
  // The original handler, kept because the replacement below calls it and overrides only two
  // fields of its result.
  const openSession = world.commands.get("request_session")!;
  const rules = {
    max_payout: 5000,
    price_decimals: "two",
    min_dud_stakes: { EUR: 0.5, USD: false },
    live_max_stake: { EUR: 0, USD: 20 },
    supported_currencies: ["EUR", false],
    is_counter_offer_available: 2,
  };
  world.command("request_session", (params, connection) => ({
    ...(openSession(params, connection) as JsonObject),
    site_key: false,
    partner_config: rules,
  }));
  socket.init();
  await pass(10);
  const { siteKey, partnerConfig } = socket.session!;
  const { maxPayout, priceDecimals, minDudStakes, liveMaxStake, supportedCurrencies } =
    partnerConfig;
  expect({ siteKey, maxPayout: +maxPayout, priceDecimals, supportedCurrencies }).toEqual({
    siteKey: "",
    maxPayout: 5000,
    priceDecimals: 2,
    supportedCurrencies: ["EUR"],
  });
  expect(Object.entries(minDudStakes).map(([code, amount]) => [code, +amount])).toEqual([
    ["EUR", 0.5],
  ]);
  expect(partnerConfig.isCounterOfferAvailable).toBe(true);
  // 0 means no limit, so the euro has none.
  expect(Object.keys(liveMaxStake)).toEqual(["USD"]);
  // The number matches the values of a wrong type: `site_key`, the decimals, the dollar stake and
  // the second currency. The 2 for a flag is read as true.
  expect(takeErrors()).toHaveLength(4);
});

test("a command that can't be serialised fails, and the next one is sent", async () => {
  socket.init();
  await pass(10);
  rids();
  // JSON can't hold a BigInt, so `JSON.stringify` throws inside the queue's promise chain. The
  // `catch` there reports the error and answers with code 29, as for a blocked command, and the
  // chain goes on with "GOOD".
  socket.send({ command: "get", params: { id: 1n as never }, rid: "BAD" });
  socket.send({ command: "nonsense", rid: "GOOD" });
  await pass(10);
  expect(answers.map(({ rid, errorCode }) => [rid, errorCode])).toEqual([
    ["BAD", "29"],
    ["GOOD", "2"],
  ]);
  expect(takeErrors()).toMatchObject([{ where: "command queue" }]);
});

test("the CAPTCHA gate validates each session first, then each command that needs it", async () => {
  const body = { version: 3, actions: ["login"], doubts: true };
  world.routes.answer({ method: "POST", url: "/sandbox/recaptcha", host: "", body });
  const challengeHost = new CaptchaChallengeHost();
  const gate = new CaptchaGate({
    answers: socket.answers,
    // Goes past the gate on purpose. The queue handles commands one by one, so a validation given
    // to `socket.send` would wait behind the very command that waits for it.
    send: (command, sid) => socket.queue.sendLogged(command, sid),
    currentSession: () => socket.session,
    challengeHost,
    originProvider: () => new URL("https://www.example.com/"),
    languageProvider: () => "en",
    isEnabled: () => true,
  });
  socket.queue.gate = gate;
  socket.watcher = gate;
  gate.markStartupReady();
  challengeHost.attach();
  // Plays the page that shows the challenge. It returns the id, nonce and action of the current
  // request with the token, and does so in a microtask, after the host has finished notifying its
  // listeners.
  challengeHost.addListener(() => {
    if (!challengeHost.currentRequest) return;
    const { id: requestId, nonce, action, version } = challengeHost.currentRequest;
    const token = `a person, says v${version}`;
    queueMicrotask(() =>
      challengeHost.handlePageEvent({ requestId, nonce, action, type: "token", token }),
    );
  });

  socket.init();
  await pass(10);
  // Each validation takes two requests here, and the currencies are loaded only after it.
  const proved = ["CREATE_SESSION", "CAPTCHA_1", "CAPTCHA_2", "GET_CURRENCIES_CONFIG"];
  expect(rids()).toEqual(proved);
  const params = { username: "demo", password: "demo" };
  socket.send({ command: "login", params, rid: "LOGIN" });
  socket.send({ command: "nonsense", rid: "NEXT" });
  await pass(10);
  expect(answers.find(({ rid }) => rid === "LOGIN")?.error).toBe(false);
  // Only `login` is among the actions that need a token of their own. "NEXT" needs none but still
  // comes last, because the queue lets it start only when "LOGIN" is through.
  expect(rids()).toEqual(["CAPTCHA_3", "CAPTCHA_4", "LOGIN", "NEXT"]);
  world.faults.add({ kind: "break" });
  await pass(3100);
  expect(rids()).toEqual([
    "CREATE_SESSION",
    "RECONNECT",
    "CAPTCHA_5",
    "CAPTCHA_6",
    "GET_CURRENCIES_CONFIG",
  ]);
  gate.dispose();
  challengeHost.dispose();
});

test("a server that never answers doesn't block the start; the first session is then announced", async () => {
  world.faults.add({ kind: "drop", seconds: 60 });
  let isReady = false;
  socket.init().then(() => {
    isReady = true;
  });
  await pass(9000);
  expect(isReady).toBe(false);
  // `init` resolves when the first attempt has timed out after 10 s, between the two checks at 9
  // and 11 s.
  await pass(2000);
  expect(isReady).toBe(true);
  world.faults.clear();
  // The second attempt starts at 13 s, after the pause. Since the app has started without a
  // session by then, even the first one is announced with "RECONNECT".
  await pass(3000);
  expect(rids()).toEqual(["CREATE_SESSION", "RECONNECT", "GET_CURRENCIES_CONFIG"]);
});

test("a refused session is retried, a refused currencies request with a growing backoff", async () => {
  world.faults.add({ kind: "refuse", command: "request_session", code: 3, frames: 1 });
  world.faults.add({ kind: "refuse", command: "get", code: 3, frames: 3 });
  socket.init();
  await pass(3100);
  expect(rids()).toEqual([
    "CREATE_SESSION",
    "CREATE_SESSION",
    "RECONNECT",
    "GET_CURRENCIES_CONFIG",
  ]);
  await pass(3000);
  await pass(5000);
  // The world refuses three `get`s, and three repeats follow: one within these 8 s, the other two
  // in the minute after.
  expect(rids()).toEqual(["GET_CURRENCIES_CONFIG"]);
  await pass(60_000);
  expect(rids()).toEqual(["GET_CURRENCIES_CONFIG", "GET_CURRENCIES_CONFIG"]);
});

test("a session whose currencies are refused keeps the rates of the last one", async () => {
  socket.init();
  await pass(10);
  const rates = currencyConfigs();
  world.faults.add({ kind: "refuse", command: "get", code: 3 });
  world.faults.add({ kind: "break" });
  await pass(3100);
  expect(answers.at(-1)).toMatchObject({ rid: "GET_CURRENCIES_CONFIG", error: true });
  // Makes sure that there are rates to keep. The next line compares identity, so even an equal
  // copy would fail.
  expect(rates).toHaveLength(3);
  expect(currencyConfigs()).toBe(rates);
});

test("with a mobile key each session is validated once, and commands wait up to ten seconds for it", async () => {
  const key = { enabled: true, mobile_key: "sample" };
  setSiteConfig(parseSiteConfig({ partner: { id: 4, use_recaptcha_key: key } }));
  socket.init();
  socket.send({ command: "nonsense", rid: "WAITS" });
  // The queue looks for a session once per second, so "WAITS" is sent after 1 s and its answer
  // comes last.
  await pass(1100);
  expect(rids()).toEqual(["CREATE_SESSION", "CAPTCHA", "GET_CURRENCIES_CONFIG", "WAITS"]);
  world.faults.add({ kind: "refuse_connections" });
  world.faults.add({ kind: "break" });
  await pass(10);
  socket.send({ command: "nonsense", rid: "GIVES UP" });
  // No connection can open, so the queue gives up at its tenth look, after 10 s, and answers the
  // command itself.
  await pass(9900);
  expect(rids()).toEqual([]);
  await pass(200);
  expect(rids()).toEqual(["GIVES UP"]);
});

test("in 200 disconnects no command is sent twice, and none is lost without an outcome", async () => {
  // A fixed seed makes every run take the same course, so a failure can be repeated.
  const random = new Random(7);
  const received: string[] = [];
  world.command("count", ({ rid }) => {
    received.push(String(rid));
    return {};
  });
  const connects = vi.spyOn(world, "connect");
  const open = new Set<string>();
  const answered: string[] = [];
  let reconnects = 0;
  socket.answers.addListener(({ rid }) => {
    if (rid === "RECONNECT") {
      reconnects += 1;
      // Commands of an ended session may get no answer of their own; "RECONNECT" is their outcome.
      // Whatever is left in `open` at the end had neither.
      open.clear();
    } else if (rid.startsWith("COUNT")) {
      answered.push(rid);
      open.delete(rid);
    }
  });
  socket.init();
  await pass(10);

  let sent = 0;
  for (let breaks = 0; breaks < 200; breaks += 1) {
    const commands = 1 + Math.floor(random.next() * 8);
    for (let i = 0; i < commands; i += 1) {
      const rid = `COUNT_${++sent}`;
      open.add(rid);
      // The `rid` is also a parameter, because the handler in the world sees only the parameters.
      socket.send({ command: "count", params: { rid }, rid });
      await pass(Math.floor(random.next() * 3));
    }
    world.faults.add({ kind: "break" });
    await pass(Math.floor(random.next() * 3000));
    // At most 2999 ms have passed since the break, so the socket is still in its pause of 3 s. All
    // these commands carry the same parameter, so if two of them reached the server, `received`
    // would hold a duplicate.
    socket.send({ command: "count", params: { rid: "OFFLINE" }, rid: `COUNT_${++sent}` });
    // Longer than the pause of 3 s, so each round ends connected, however short the random wait
    // was.
    await pass(3010);
  }

  expect(new Set(received).size).toBe(received.length);
  expect(new Set(answered).size).toBe(answered.length);
  expect([...open]).toEqual([]);
  // One reconnect for each break, and one more connect for the start.
  expect([reconnects, connects.mock.calls.length]).toEqual([200, 201]);
});

test("10,000 malformed messages don't crash the client", async () => {
  let deliver: (text: string) => void = () => {};
  const connect = world.connect.bind(world);
  // Wraps `connect` to get hold of the newest connection, so that `deliver` can pass any text to
  // the client as if the server had sent it.
  world.connect = () => {
    const connection = connect();
    deliver = (text) => connection.onMessage?.(text);
    return connection;
  };
  socket.init();
  await pass(10);
  rids();

  const random = new Random(11);
  const good = JSON.stringify({ code: 0, rid: "GOOD", data: { details: { list: [1, 2] } } });
  // Covers text cut off anywhere, JSON that isn't an object, numbers that overflow to Infinity,
  // deep nesting, `__proto__` keys, and fields of the wrong type, even in a session answer.
  // `JSON.parse` makes `__proto__` an ordinary own key, which becomes dangerous when it's copied
  // by assignment.
  const shapes = [
    () => good.slice(0, Math.floor(random.next() * good.length)),
    () => JSON.stringify([null, 7, "text", [], true][Math.floor(random.next() * 5)]),
    () => `{"code":${"9".repeat(400)},"data":{"result":1e999,"status":-0.5}}`,
    () => `{"data":${'{"data":'.repeat(300)}1${"}".repeat(300)}}`,
    () => `{"data":${"[".repeat(1500)}${"]".repeat(1500)}}`,
    () => '{"code":0,"__proto__":{"error":true},"data":{"__proto__":{"polluted":true}}}',
    () => '{"rid":{"a":1},"code":[],"data":{"HasError":true,"Data":[null],"Message":{}}}',
    () =>
      '{"data":{"result":{"HasError":true,"ErrorId":{}},"details":{"error":0,"error_code":{}}}}',
    () => '{"rid":"CREATE_SESSION","code":0,"data":{"sid":7,"partner_config":[]}}',
  ];
  for (let i = 0; i < 10_000; i += 1) deliver(shapes[i % shapes.length]?.() ?? "");
  // Reported errors are fine here and are discarded; what counts is that the next valid message
  // still gets through.
  takeErrors();
  rids();
  deliver(good);
  expect(rids()).toEqual(["GOOD"]);
  // A new object inherits from `Object.prototype`, so it would show a property that one of the
  // `__proto__` messages had put there.
  expect(({} as Record<string, unknown>).polluted).toBeUndefined();
});
