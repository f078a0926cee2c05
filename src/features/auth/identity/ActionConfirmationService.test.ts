/*
 * Runs the confirmation service against a fake backend and player, and checks when the action runs
 * and when it is cancelled instead. `begin` starts a run and collects its endings in a list, so a
 * second ending would show up as well. Time is advanced by hand, and the alert queue, which the
 * tests share, is emptied before each of them.
 */
import { beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { ActionConfirmationService } from "./ActionConfirmationService";

const rid = "GET_SIGNICAT_ACTION_CONFIRMATION_URL";
const url = "https://faces.test/1";

function begin(email?: string) {
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const confirmations = new ActionConfirmationService(backend, player);
  const ends: string[] = [];
  confirmations.runWithActionConfirmation(() => ends.push("done"), {
    onCancel: () => ends.push("cancelled"),
    email,
  });
  const answer = (details: JsonObject) => backend.answer(rid, { details });
  return { backend, player, confirmations, ends, answer };
}

const titles = () => alertQueue.alerts.map(({ title }) => title);

beforeEach(() => {
  // This brand has the face check switched on. The first test changes to one without it.
  setCurrentFlavor("rivolo_br");
  alertQueue.reset();
});

test("where nobody asks who it is, the action runs at once", () => {
  setCurrentFlavor("rivolo");
  const { backend, ends } = begin();
  expect([ends, backend.sent]).toEqual([["done"], []]);
});

test("polls the backend until the player is confirmed, across reconnects", () => {
  const { backend, confirmations, ends, answer } = begin("a@b.test");
  expect(backend.takeSent()).toEqual([
    {
      command: "get_legitimuz_action_confirmation_url_by_email",
      params: { email: "a@b.test" },
      rid,
    },
  ]);
  // The lower-case key wins, so this counts as unconfirmed and polling continues.
  answer({ isConfirmed: false, IsConfirmed: true, ConfirmationUrl: url });
  vi.advanceTimersByTime(10_000);
  backend.reconnect();
  vi.advanceTimersByTime(10_000);
  // One request went out 10 s after the answer, the other 10 s after the reconnect.
  expect([ends, backend.takeSent().length]).toEqual([[], 2]);
  answer({ IsConfirmed: true });
  vi.advanceTimersByTime(60_000);
  expect([ends, backend.sent, titles()]).toEqual([["done"], [], []]);
  confirmations.dispose();
});

test("a late confirmation doesn't run a cancelled action", () => {
  const { backend, confirmations, ends, answer } = begin();
  const [waiting] = alertQueue.alerts;
  // The button's handler is called directly below, so the test closes the alert itself.
  alertQueue.close(waiting!);
  waiting!.actions[0]!.onPressed?.();
  answer({ isConfirmed: true });
  vi.advanceTimersByTime(60_000);
  // The one request is the first: 60 s later, no other has followed.
  expect([ends, backend.sent.length]).toEqual([["cancelled"], 1]);
  confirmations.dispose();
});

test.each<[what: string, happen: (running: ReturnType<typeof begin>) => void]>([
  ["a refusal", ({ backend }) => backend.refuse(rid, "1", "No.")],
  ["no address", ({ answer }) => answer({})],
  ["no web page", ({ answer }) => answer({ ConfirmationUrl: "javascript:1" })],
  ["a logout", ({ player }) => player.forget()],
])("%s ends it without the action", (what, happen) => {
  const running = begin();
  const { confirmations, ends } = running;
  happen(running);
  // A logout calls `end` directly, while the other cases go through `fail`, which shows an error.
  const isTold = what !== "a logout";
  expect([ends, titles()]).toEqual([
    ["cancelled"],
    isTold ? ["FACIAL_VERIFICATION.ERROR.TITLE"] : [],
  ]);
  confirmations.dispose();
});
