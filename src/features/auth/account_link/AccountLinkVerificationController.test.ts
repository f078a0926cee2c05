/*
 * Runs the controller against a fake backend and checks when it reports the code as sent, which
 * error it shows and when a code can be submitted. Each test gets a fresh pair from begin(),
 * already started with a login, and then plays the backend's part by answering, reconnecting or
 * staying silent.
 */
import { expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { FakeBackend } from "~tests/FakeBackend";
import { AccountLinkVerificationController } from "./AccountLinkVerificationController";

const rid = "SEND_ACCOUNT_LINK_VERIFICATION";

function begin() {
  const backend = new FakeBackend();
  const link = new AccountLinkVerificationController(backend);
  link.start({ contact: "a***@post.test", login: "ann" });
  return { backend, link };
}

// An empty answer counts as success, and so does a result of 0. With HasError false a result of 5
// passes too, while a lone result of 1 fails.
test.each<[data: JsonObject, isCodeSent: boolean]>([
  [{}, true],
  [{ HasError: false, result: 5 }, true],
  [{ HasError: true }, false],
  [{ result: 0 }, true],
  [{ result: 1 }, false],
  [{ status: "error" }, false],
  [{ details: { result: "OK" } }, true],
  [{ Data: [], details: { status: { result: "ok" } } }, true],
  [{ message: "sent" }, false],
])("an answer %j: the code is sent: %s", (data, isCodeSent) => {
  const { backend, link } = begin();
  link.requestCode();
  // The first call has set isLoading, so this one returns early and only one request is sent.
  link.requestCode();
  expect(backend.sent.map(({ params }) => params)).toEqual([{ login: "ann" }]);
  backend.answer(rid, data);
  expect([link.isCodeSent, link.errorText]).toEqual([
    isCodeSent,
    isCodeSent ? undefined : "CORVEX_ERRORS.DEFAULT",
  ]);
});

test("a reconnect while the player looks for the code changes nothing", () => {
  const { backend, link } = begin();
  link.requestCode();
  backend.answer(rid);
  link.setCode(" 0042 ");
  backend.reconnect();
  expect([link.code, link.canSubmitCode, link.errorText]).toEqual(["0042", true, undefined]);
  // Asking again drops the typed code at once, and the unanswered request makes the next reconnect
  // count as a failure.
  link.requestCode();
  expect([link.code, link.canSubmitCode]).toEqual(["", false]);
  backend.reconnect();
  expect(link.errorText).toBe("CORVEX_ERRORS.DEFAULT");
});

test("times out without an answer, and ignores a late one", () => {
  const { backend, link } = begin();
  link.requestCode();
  vi.advanceTimersByTime(30_000);
  backend.answer(rid);
  expect([link.isLoading, link.isCodeSent, link.errorText]).toEqual([
    false,
    false,
    "CORVEX_ERRORS.DEFAULT",
  ]);
  // Only outer spaces are trimmed, so the inner one fails the digits-only check even though
  // loading is over.
  link.setCode("12 3");
  expect(link.canSubmitCode).toBe(false);
});
