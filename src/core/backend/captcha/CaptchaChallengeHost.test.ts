/*
 * Plays both the page and the view against a real challenge host: it starts challenges, feeds in
 * hand-made page events, moves mocked time on and reads how the promise ended. Each test gets a
 * fresh host without a view, so a challenge started before `attach` has to wait for one. The
 * outcome is kept as text in a plain object, where `undefined` means that the challenge is still
 * open.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { CaptchaChallengeHost } from "./CaptchaChallengeHost";
import type { CaptchaChallengeRequest } from "./CaptchaChallengeRequest";

const request: CaptchaChallengeRequest = {
  id: "id",
  nonce: "nonce",
  action: "login",
  siteKey: "key",
  version: 2,
  origin: new URL("https://www.example.com/"),
  language: "en",
  timeout: 120_000,
};
const marks = { requestId: "id", nonce: "nonce", action: "login" };
const token = { ...marks, type: "token", token: "T" };

let host: CaptchaChallengeHost;

beforeEach(() => {
  host = new CaptchaChallengeHost();
});

afterEach(() => host.dispose());

/**
 * Handles both ends of the promise, so a failure becomes comparable text such as
 * "(captcha_token_expired)" and not an unhandled rejection.
 */
function run() {
  const outcome: { now?: string } = {};
  host.runChallenge(request).then(
    (text) => {
      outcome.now = text;
    },
    (error) => {
      outcome.now = String(error).replace("RecaptchaChallengeException", "");
    },
  );
  return outcome;
}

test.each<[string, JsonObject, string | undefined]>([
  ["a token", token, "T"],
  ["an empty token", { ...token, token: "" }, "(captcha_empty_token)"],
  ["a token that ran out", { ...marks, type: "expired" }, "(captcha_token_expired)"],
  ["an error", { ...marks, type: "error", error: "E" }, "(captcha_javascript_error: E)"],
  ["an unknown event", { ...marks, type: "news" }, undefined],
  ["an earlier page's token", { ...token, requestId: "old" }, undefined],
  ["a stranger's token", { ...token, nonce: undefined }, undefined],
  ["another action's token", { ...token, action: "get" }, undefined],
])("%s ends the challenge accordingly", async (_name, event, expected) => {
  // Nothing runs yet, so the three marks are undefined on both sides and the comparison lets this
  // event through; `end` then finds no challenge to succeed.
  host.handlePageEvent({ type: "token", token: "nobody asked" });
  host.attach();
  const outcome = run();
  host.handlePageEvent(event);
  // An ended challenge must not react to a later token, and an open one must also ignore an event
  // without marks.
  host.handlePageEvent(expected ? token : {});
  await vi.advanceTimersByTimeAsync(0);
  expect(outcome.now).toBe(expected);
  expect(host.currentRequest).toBe(expected ? undefined : request);
});

test("a challenge times out after 20 s without a view, and then after its own timeout", async () => {
  const unseen = run();
  await vi.advanceTimersByTimeAsync(20_000);
  expect(unseen.now).toBe("(captcha_host_timeout)");

  const unsolved = run();
  // Attaching at 19 s replaces the wait for a view by the request's own 120 s, counted from then:
  // still open after 119 s, over 1 s later.
  await vi.advanceTimersByTimeAsync(19_000);
  host.attach();
  expect(host.currentRequest).toBe(request);
  const second = run();
  await vi.advanceTimersByTimeAsync(119_000);
  expect([unsolved.now, second.now]).toEqual([undefined, "(captcha_challenge_already_active)"]);
  await vi.advanceTimersByTimeAsync(1000);
  expect(unsolved.now).toBe("(captcha_challenge_timeout)");
});

test("an invisible challenge can restart; one that the player is solving stays", () => {
  host.attach();
  const requests = ([2, 3] as const).map((version) => {
    // `cancel` below rejects this promise, hence the empty catch.
    host.runChallenge({ ...request, version }).catch(() => undefined);
    const before = host.currentRequest;
    host.restartUnseen();
    const { currentRequest: after } = host;
    host.cancel("over");
    return [after?.version, after?.action, after?.id === before?.id];
  });
  expect(requests).toEqual([
    [2, "login", true],
    [3, "login", false],
  ]);
});

test("a challenge ends when it's cancelled, shown or not, and when its view unmounts", async () => {
  const waiting = run();
  host.cancel("corvex_session_changed");
  // The cancelled challenge is already gone, so the new view has nothing to show.
  host.attach();
  expect(host.currentRequest).toBeUndefined();
  const shown = run();
  host.detach();
  await vi.advanceTimersByTimeAsync(0);
  expect([waiting.now, shown.now]).toEqual([
    "(captcha_cancelled: corvex_session_changed)",
    "(captcha_cancelled: captcha_host_detached)",
  ]);
});
