/*
 * Tests the page of a single bonus against a fake backend: which bonus it shows, what it says when
 * the bonus is gone or has nothing to wager, and how its buttons ask before they act. Each test
 * gets a new backend and controller, feeds them through `answer` and opens the page with `open`.
 * Texts are looked up by their translation keys.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { createBonuses } from "~tests/createBonuses";
import { FakeBackend } from "~tests/FakeBackend";
import { renderWith } from "~tests/renderWith";
import type { BonusesController } from "../../BonusesController";
import { BonusContent } from "./BonusContent";

let backend: FakeBackend;
let bonuses: BonusesController;

beforeEach(() => {
  setCurrentCurrency("EUR");
  setCurrentUserId("7");
  backend = new FakeBackend();
  bonuses = createBonuses(backend);
});

afterEach(() => act(() => bonuses.dispose()));

/**
 * Both bonuses share the partner's id 81, so that just their own ids tell them apart.
 */
const claimed = { partner_bonus_id: 81, bonus_type: 2, acceptance_type: 2 };
const [first, second] = [
  { ...claimed, id: 1, name: "First", amount: 50, wagering_factor: 12 },
  { ...claimed, id: 2, name: "Second", amount: 20 },
];

function answer(list: readonly JsonObject[], details: JsonObject = {}) {
  // List and details are answered in one go, in that order. Without `details` the answer is empty,
  // so no bonus has progress.
  act(() => {
    // An open page has already started to load.
    if (bonuses.casinoBonuses.status !== "loading") bonuses.loadCasinoBonuses();
    backend.answer("GET_CASINO_BONUSES", { bonuses: list });
    backend.answer("GET_CASINO_BONUS_DETAILS", details);
  });
}

const open = (id: number) =>
  renderWith(
    [bonuses],
    <BonusContent seen={{ id, partnerBonusId: 81, place: "casino", location: "casino" }} />,
  );

const isShown = (text: RegExp | string) => screen.queryByText(text) !== null;

test("of two bonuses of one kind, the page shows its own, with its own progress, and gives that up", () => {
  // The progress belongs to id 1: 100 to wager less 30 wagered leaves the 70.00 expected below.
  // The second bonus has neither progress nor a factor.
  const details = { wagered_amount: 30, amount_to_wager: 100, bonus_player_external_id: 1 };
  answer([first, second], details);
  const { unmount } = open(1);
  expect(["First", "x12", /^70\.00.*REMAINDER/].map(isShown)).toEqual([true, true, true]);
  unmount();
  open(2);
  expect(["Second", "x12", /REMAINDER/].map(isShown)).toEqual([true, false, false]);

  act(() => vi.advanceTimersByTime(1000));
  // Throws away the requests sent so far, so that the check at the end sees just what the two
  // alerts cause.
  backend.takeSent();
  // Declines first, then confirms. The single command expected at the end proves that declining
  // sends nothing.
  for (const choice of ["CANCEL_BUTTON", "OK_BUTTON"]) {
    act(() => vi.advanceTimersByTime(1000));
    fireEvent.click(screen.getByText("BONUSES.BONUS_PAGE.CANCEL_ALERT.ROW"));
    const alert = alertQueue.alerts.at(-1)!;
    alertQueue.close(alert);
    act(() => alert.actions.find(({ label }) => label.endsWith(choice))?.onPressed?.());
  }
  expect(backend.takeSent().map(({ command, params }) => [command, params])).toEqual([
    ["cancel_bonus", { bonus_id: 81, client_bonus_id: 2 }],
  ]);
});

test("a bonus that goes while its page is open leaves word; one still loading isn't gone", () => {
  // Opened before any answer, so the bonus can't be found yet, but the list is still loading.
  open(2);
  expect(isShown("BONUSES.BONUS_PAGE.GONE")).toBe(false);
  answer([first, second]);
  expect(isShown("Second")).toBe(true);
  answer([first]);
  expect(["Second", "BONUSES.BONUS_PAGE.GONE"].map(isShown)).toEqual([false, true]);
});

test("with nothing to wager the page says so, in place of a line without an aim", () => {
  // The details name the bonus but give no amounts.
  answer([first], { bonus_player_external_id: 1 });
  open(1);
  expect(isShown("BONUSES.CASINO_BONUSES_BAR.NOTHING")).toBe(true);
});

test("two taps before the question is there ask one question", () => {
  // Open to be claimed and not claimed yet, so that the page shows the claim button.
  answer([{ ...first, can_accept: true, acceptance_type: 0 }]);
  open(1);
  const claim = screen.getByRole("button", { name: /CLAIM_ALERT.BUTTON/ });
  fireEvent.click(claim);
  fireEvent.click(claim);
  expect(alertQueue.alerts).toHaveLength(1);
});
