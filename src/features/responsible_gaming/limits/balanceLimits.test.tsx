/*
 * Runs the withdrawal limit tab and the history tab with their real controllers against a fake
 * backend, and checks both what the player sees and what is sent. `open` signs in a player and
 * starts the controller; a test then renders the tab, answers requests by their `rid` and reads
 * the commands with `takeSent`. The last test needs no screen and looks at the list of changes
 * directly.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { takeErrors } from "~tests/reportedErrors";
import { watchPages } from "~tests/watchPages";
import { BalanceLimitController } from "./BalanceLimitController";
import { LimitsHistoryTab } from "./components/LimitsHistoryTab";
import { WithdrawalLimitTab } from "./components/WithdrawalLimitTab";
import { LimitsController } from "./LimitsController";

function open<C extends { start(): void }>(
  type: new (backend: FakeBackend, player: FakePlayer) => C,
) {
  setCurrentUserId("7");
  const backend = new FakeBackend();
  const controller = new type(backend, new FakePlayer());
  controller.start();
  return { backend, controller };
}

/**
 * The text itself carries no state, so the nearest element around it with `aria-disabled` is
 * asked.
 */
const isDisabled = (name: RegExp) =>
  screen.getByText(name).closest("[aria-disabled]")?.getAttribute("aria-disabled") === "true";

test("a withdrawal limit is set after a question; the one from before can be had again", async () => {
  const { backend, controller } = open(BalanceLimitController);
  renderWith([controller], <WithdrawalLimitTab />);
  const tell = (Limit: number) =>
    act(async () => backend.answer("USER_GET_BALANCE_LIMIT", { details: { Limit } }));
  const type = (value: string) =>
    fireEvent.change(screen.getByRole("textbox"), { target: { value } });
  await tell(100);
  // With 100 in force, the first three texts offer nothing to save. The empty one does, because it
  // means 0, no limit.
  const seen = ["100", "ten", "1000000", ""].map((text) => {
    type(text);
    return isDisabled(/BUTTON.TITLE$/);
  });
  expect(seen).toEqual([true, true, true, false]);
  // 100 gives way to 80, and then 100 is a new limit again, because 80 is the one in force by that
  // time.
  for (const [text, inForce] of [
    ["80", 80],
    ["100", 100],
  ] as const) {
    // Empties the list of sent commands, so that the check after the tap sees only what the tap
    // itself sent.
    backend.takeSent();
    type(text);
    fireEvent.click(screen.getByText(/BUTTON.TITLE$/));
    // The tap only asks the question. The order goes out when the first action of the alert is
    // pressed.
    expect(backend.takeSent()).toEqual([]);
    act(() => alertQueue.alerts.at(-1)?.actions[0]?.onPressed?.());
    expect(backend.takeSent()).toMatchObject([{ params: { limit: inForce } }]);
    await act(async () => backend.answer("SET_BALANCE_LIMIT"));
    await tell(inForce);
  }
  controller.dispose();
});

test("a withdrawal limit of millions, set elsewhere, can be shortened", async () => {
  const { backend, controller } = open(BalanceLimitController);
  renderWith([controller], <WithdrawalLimitTab />);
  await act(async () =>
    backend.answer("USER_GET_BALANCE_LIMIT", { details: { Limit: 10_000_000 } }),
  );
  const field = screen.getByRole<HTMLInputElement>("textbox");
  const type = (value: string) => fireEvent.change(field, { target: { value } });
  // The field starts with the eight digits of 10000000. Cutting them to seven is accepted, though
  // 1000000 is still large, but going back to eight is refused, so the field keeps 1000000.
  type("1000000");
  type("10000000");
  expect(field.value).toBe("1000000");
  controller.dispose();
});

test("the history tells of the last 30 days, of others, and of the first again", async () => {
  const pages = watchPages();
  const { backend, controller } = open(LimitsController);
  renderWith([controller], <LimitsHistoryTab />);
  // The length of each requested period in days, from bounds in seconds. Callers round it, so a
  // span that is a second short of whole days still counts as whole.
  const periods = () =>
    backend
      .takeSent()
      .map(({ params }) => (Number(params?.to_date) - Number(params?.from_date)) / 86_400);
  const show = async (start: string, end: string) => {
    fireEvent.click(screen.getByText(/^\d\d\.\d\d\.2026 - /));
    await act(() => pages.close({ start, end }));
    act(() => vi.advanceTimersByTime(1000));
    fireEvent.click(screen.getByText(/LIMITS_HISTORY.BUTTON$/));
    return periods().map(Math.round);
  };
  expect(periods().map(Math.round)).toEqual([30]);
  expect(await show("2026-03-01", "2026-03-02")).toEqual([2]);
  // 13 February to 14 March, both included, is 16 + 14 = 30 days.
  expect(await show("2026-02-13", "2026-03-14")).toEqual([30]);
  // The days on show are the ones just loaded, so there is nothing new to ask for.
  expect(isDisabled(/LIMITS_HISTORY.BUTTON$/)).toBe(true);
  controller.dispose();
});

test("a change of limits that can't be read hides no others", () => {
  const { backend, controller } = open(LimitsController);
  controller.changes.load();
  // Only the second record has a date that can't be read. It goes missing from the list and is
  // reported once; 1 and 3 stay, in their order.
  const details = [{ Id: 1 }, { Id: 2, Created: "yesterday" }, { Id: 3 }];
  backend.answer("GET_CLIENT_LIMIT_CHANGE_HISTORY", { details });
  expect(controller.changes.value.map(({ id }) => id)).toEqual([1, 3]);
  expect(takeErrors()).toHaveLength(1);
  controller.dispose();
});
