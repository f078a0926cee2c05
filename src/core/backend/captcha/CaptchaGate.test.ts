/*
 * Runs the gate with a real challenge host, while small helpers play the challenge's page and the
 * backend. A command given to `protect` makes the gate ask for a proof; `solve` answers the
 * challenge with a token, `judge` answers the proof with the next entry of `verdicts`, and the
 * command's fate then shows in `now`. Verdicts are used up in the order in which proofs are sent,
 * so a session's validation takes its entry before the command that waits for it. Time is mocked,
 * and `pass` moves it on.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { CorvexSession } from "@/core/backend/CorvexSession";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { manualRetries } from "@/core/backend/manualRetries";
import type { Command } from "@/core/backend/protocol";
import * as visibility from "@/core/platform/watchAppVisibility";
import { FakeBackend } from "~tests/FakeBackend";
import { CaptchaChallengeHost } from "./CaptchaChallengeHost";
import { CaptchaGate } from "./CaptchaGate";

/**
 * Given as `cancel` to `startupValidation`, it can't win the race, so the result comes from the
 * validation itself.
 */
const never = new Promise(() => {});

type Verdict = Partial<CustomCorvexAnswer> | "no answer";

const accepted: Verdict = { data: { result: true } };
const refused: Verdict = { error: true, errorCode: "34" };
/**
 * Unlike a plain refusal, this one brings a site key for a visible challenge, which gives the
 * player a second chance.
 */
const doubted: Verdict = { error: true, errorCode: "27", data: { v2_site_key: "box" } };

let backend: FakeBackend;
let host: CaptchaChallengeHost;
let gate: CaptchaGate;
let session: CorvexSession | undefined;
let isEnabled: boolean;
/** The backend's next verdicts on tokens. After these, it accepts all. */
let verdicts: Verdict[];
/** False while the phone has stopped the page. */
let solves: boolean;

beforeEach(() => {
  solves = true;
  backend = new FakeBackend();
  host = new CaptchaChallengeHost();
  session = undefined;
  isEnabled = true;
  verdicts = [];
  // Session, switch and the rest are read through functions, so a test can change them after the
  // gate is built.
  gate = new CaptchaGate({
    answers: backend.answers,
    send: judge,
    currentSession: () => session,
    challengeHost: host,
    originProvider: () => new URL("https://www.example.com/"),
    languageProvider: () => "en",
    isEnabled: () => isEnabled,
  });
  host.attach();
  host.addListener(solve);
});

afterEach(() => {
  gate.dispose();
  host.dispose();
});

/**
 * Answers before `send` returns, so the answer only reaches a listener that was added before
 * sending.
 */
function judge(command: Command) {
  backend.send(command);
  const verdict = verdicts.shift() ?? accepted;
  if (verdict === "no answer") return;
  const blank = { data: {}, error: false, errorText: "", errorCode: "0", errorAnalytics: "" };
  backend.answers.emit({ ...blank, rid: command.rid ?? "", ...verdict });
}

/** The page of a challenge: it finds a token at once. */
function solve() {
  // The host also notifies when a challenge ends; there is no request then, and nothing to solve.
  if (!host.currentRequest || !solves) return;
  const { id: requestId, nonce, action, siteKey } = host.currentRequest;
  const event = { requestId, nonce, action, type: "token", token: `token of ${siteKey}` };
  // The host notifies while `runChallenge` is still running, so the token follows in a microtask,
  // after that call has returned.
  queueMicrotask(() => host.handlePageEvent(event));
}

function open(sid: string, recaptchaVersion = 3, recaptchaActions = ["login", "register"]) {
  const partnerConfig = {} as CorvexSession["partnerConfig"];
  const proofs = { recaptchaVersion, recaptchaActions, recaptchaEnabled: recaptchaVersion > 0 };
  // The session is set before the gate hears of it, because the gate's waiting conditions are
  // checked during `sessionChanged` and read the current session.
  session = { sid, siteKey: "key", partnerConfig, ...proofs };
  gate.sessionChanged(session);
}

/**
 * With 0 ms it still lets pending promise callbacks run, which the gate needs to get from one step
 * to the next.
 */
const pass = (ms = 0) => vi.advanceTimersByTimeAsync(ms);

/** Sends a command through the gate. `now` is the command that passed, "blocked" or "waiting". */
function protect(command: Command) {
  const fate: { now: Command | "blocked" | "waiting" } = { now: "waiting" };
  gate.protectCommand(command).then((passed) => {
    fate.now = passed ?? "blocked";
  });
  return fate;
}

/**
 * Taking the sent commands empties the list, so each call shows just the proofs since the one
 * before.
 */
const proofs = () =>
  backend.takeSent().map(({ rid, params }) => `${rid} ${params?.action} ${params?.version}`);

test("commands wait until the app is ready and the session validated, once for all of them", async () => {
  open("A");
  const get = { command: "get" };
  const login = { command: "login", params: { username: "demo" } };
  const fates = [protect(get), protect(login), protect({ command: "request_session" })];
  await pass(1000);
  expect(fates.map(({ now }) => now)).toEqual([
    "waiting",
    "waiting",
    { command: "request_session" },
  ]);

  // Until this call no proof is sent, though a session is open. Both commands and the start-up
  // validation then share one proof; login needs another of its own, as its action is protected.
  gate.markStartupReady();
  expect(await gate.startupValidation(never)).toBe(true);
  await pass();
  expect(fates.slice(0, 2).map(({ now }) => now)).toEqual([get, login]);
  expect(proofs()).toEqual(["CAPTCHA_1 validate_session v3", "CAPTCHA_2 login v3"]);
});

const token = { g_recaptcha_response: "token of key" };

// Columns: name, reCAPTCHA version, command, verdicts, expected fate and expected proofs. Version
// 2 puts the token into the command itself, for a registration inside `user_info`, and sends no
// proof. Version 3 has the backend judge the token first, so the command passes unchanged.
test.each<[string, number, Command, Verdict[], unknown, string[]]>([
  ["off", 0, { command: "login" }, [], { command: "login" }, []],
  ["v2, free", 2, { command: "get" }, [], { command: "get" }, []],
  ["v2", 2, { command: "login" }, [], { command: "login", params: token }, []],
  [
    "v2, registration",
    2,
    { command: "register_user", params: { user_info: { name: "Ann" } } },
    [],
    { command: "register_user", params: { user_info: { name: "Ann", ...token } } },
    [],
  ],
  ["v3, refused", 3, { command: "login" }, [refused], "blocked", ["login v3"]],
  ["v3, odd answer", 3, { command: "login" }, [{ data: {} }], "blocked", ["login v3"]],
  [
    "v3, doubted",
    3,
    { command: "login" },
    [doubted],
    { command: "login" },
    ["login v3", "login v2"],
  ],
  [
    "v3, doubted twice",
    3,
    { command: "login" },
    [doubted, doubted],
    "blocked",
    ["login v3", "login v2"],
  ],
  ["v3, no key", 3, { command: "login" }, [{ ...doubted, data: {} }], "blocked", ["login v3"]],
  ["v4", 4, { command: "login" }, [], "blocked", []],
])("%s: a command passes or is blocked", async (_name, version, command, next, fate, sent) => {
  gate.markStartupReady();
  open("A", version);
  await gate.startupValidation(never);
  // Drops the session's own proof. The verdicts are set only afterwards, so that the validation
  // doesn't use up the one meant for the command.
  proofs();
  verdicts = next;
  const given = structuredClone(command);
  const result = protect(command);
  await pass();
  expect(result.now).toEqual(fate);
  // The token must go into a copy: the caller's command stays as it was.
  expect(command).toEqual(given);
  expect(proofs().map((proof) => proof.replace(/^CAPTCHA_\d+ /, ""))).toEqual(sent);
});

test("the backend's verdict times out after 20 s", async () => {
  gate.markStartupReady();
  open("A", 3);
  // The first verdict validates the session; login's proof is the one left open.
  verdicts = [accepted, "no answer"];
  const login = protect({ command: "login" });
  await pass(19_000);
  expect(login.now).toBe("waiting");
  await pass(1000);
  // The answer comes after the 20 s are over and must not let the command through any more.
  backend.answer("CAPTCHA_2", { result: true });
  await pass();
  expect(login.now).toBe("blocked");
});

test("during start-up a failed validation waits for the player's retry, or for the next session", async () => {
  gate.markStartupReady();
  open("A");
  verdicts = [refused, refused];
  const first = protect({ command: "get" });
  expect(await gate.startupValidation(never)).toBe(false);
  // Ten times the pause between automatic tries, yet still one proof: before start-up has
  // finished, no retry is scheduled.
  await pass(600_000);
  expect([first.now, proofs().length]).toEqual(["waiting", 1]);

  gate.resetAfterStartupFailure();
  expect(await gate.startupValidation(never)).toBe(false);
  // The command belongs to session A, so it's blocked rather than carried over to B. The one proof
  // counted below is A's second try; B's begins when `startupValidation` asks for it.
  open("B");
  await pass();
  expect([first.now, proofs().length]).toEqual(["blocked", 1]);
  expect(await gate.startupValidation(never)).toBe(true);
});

test("a validation that failed during start-up is retried when it has ended", async () => {
  gate.markStartupReady();
  open("A");
  expect(await gate.startupValidation(never)).toBe(true);
  open("B");
  verdicts = [refused];
  const first = protect({ command: "get" });
  await pass(10_000);
  expect(first.now).toBe("waiting");
  // The failed attempt is replaced at once, and the waiting command joins the new one, which
  // `judge` accepts by default.
  gate.markStartupFinished();
  await pass();
  expect(first.now).toEqual({ command: "get" });
});

test("after start-up a failed validation is retried after a minute, or when the player wants to try again", async () => {
  gate.markStartupReady();
  gate.markStartupFinished();
  open("A");
  verdicts = [refused];
  const first = protect({ command: "get" });
  await pass(40_000);
  // Joins the failed attempt and its remaining 20 s. The minute counts from the failure, so both
  // commands pass at 60 s with a single new proof.
  const second = protect({ command: "get" });
  await pass(19_000);
  expect([first.now, second.now, proofs().length]).toEqual(["waiting", "waiting", 1]);
  await pass(1000);
  expect([first.now, second.now, proofs().length]).toEqual([
    { command: "get" },
    { command: "get" },
    1,
  ]);

  open("B");
  verdicts = [refused];
  const third = protect({ command: "get" });
  await pass();
  // Stands for the player's "try again": the retry comes without the minute's pause.
  manualRetries.run(() => {});
  await pass();
  expect(third.now).toEqual({ command: "get" });
});

test("a challenge interrupted by the background restarts on return", async () => {
  let show = (_isVisible: boolean) => {};
  // Must be in place before `markStartupReady`, where the gate begins to watch for the app's
  // return.
  vi.spyOn(visibility, "watchAppVisibility").mockImplementation((onChange) => {
    show = onChange;
    return () => undefined;
  });
  gate.markStartupReady();
  gate.markStartupFinished();
  const leave = async (ms: number) => {
    show(false);
    await pass(ms);
    show(true);
    await pass();
  };

  // The phone has suspended the page.
  solves = false;
  open("A");
  const first = protect({ command: "get" });
  await pass();
  // The first challenge stays unsolved. On return it's restarted with a new id, and that one gets
  // its token.
  solves = true;
  await leave(10_000);
  expect(first.now).toEqual({ command: "get" });

  // The challenge fails in the background, or soon after the return.
  for (const [sid, ms] of [
    ["B", 30_000],
    ["C", 19_999],
  ] as const) {
    // The verdict is overdue at 20 s. For B that happens in the background, so the return finds a
    // failed attempt and retries it. For C it happens 1 ms after the return, when the attempt is
    // already marked as interrupted and is replaced without a pause.
    verdicts = ["no answer"];
    open(sid);
    const next = protect({ command: "get" });
    await leave(ms);
    await pass(1);
    expect(next.now).toEqual({ command: "get" });
  }
  vi.restoreAllMocks();
});

test("the end of a session cancels its validation at once; the next session gets exactly one", async () => {
  gate.markStartupReady();
  verdicts = ["no answer"];
  open("A");
  const first = protect({ command: "get" });
  const startup = gate.startupValidation(never);
  await pass(5000);
  // Cleared before the gate is told, so the waiting command sees that its session is over. It's
  // blocked after 5 s, not at the verdict's time-out, while the start-up validation goes on to
  // wait for the next session.
  session = undefined;
  gate.sessionClosed();
  await pass();
  expect(first.now).toBe("blocked");

  open("B");
  expect(await startup).toBe(true);
  // The same sid again changes nothing: B's validation is kept, which makes two proofs in all, one
  // for each session.
  open("B");
  const second = protect({ command: "get" });
  await pass();
  expect([second.now, proofs().length]).toEqual([{ command: "get" }, 2]);
});

test("start-up waits for a session until it's cancelled, and doesn't wait when the gate is off", async () => {
  const cancel = new Promise((resolve) => setTimeout(resolve, 100_000));
  let result: boolean | undefined;
  gate.startupValidation(cancel).then((isValid) => {
    result = isValid;
  });
  await pass(99_000);
  expect(result).toBeUndefined();
  await pass(1000);
  expect(result).toBe(false);
  // No session is open here, so the immediate `true` shows that the switch is checked before the
  // wait for one.
  isEnabled = false;
  expect(await gate.startupValidation(never)).toBe(true);
});
