/*
 * Checks both report controllers against a fake backend: which dates are requested by default, how
 * an answer is read, and that neither a new range nor a refusal leaves misleading sums.
 */
import { expect, test, vi } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { SessionInfoController } from "./SessionInfoController";
import { SportActivityController } from "./SportActivityController";

test("the report begins half a year back and takes whole days; other days have other sums", () => {
  // The default range ends today, so the clock has to be fixed before the controller is built.
  vi.setSystemTime("2026-03-14T12:00:00Z");
  const backend = new FakeBackend();
  const activity = new SportActivityController(backend);
  activity.start();
  // Months count from 0, so this is 15 September to 14 March, 180 days apart, in local time. The
  // end is the last second of its day.
  const { start, end } = { start: new Date(2025, 8, 15), end: new Date(2026, 2, 14, 23, 59, 59) };
  expect(backend.takeSent().map(({ params }) => params)).toEqual([
    { from_date: start.getTime() / 1000, to_date: end.getTime() / 1000 },
  ]);
  backend.answer("GET_CLIENT_SPORT_ACTIVITY", { details: { TotalSportStake: 40, Profit: -12.5 } });
  expect(activity.report.value).toEqual({
    sportStake: 40,
    sportWin: 0,
    sportReturnAmount: 0,
    profit: -12.5,
  });
  activity.load({ start: "2026-03-01", end: "2026-03-02" });
  // No answer has come for the new days yet, so the former sums must be gone.
  expect(activity.report.value).toBe(undefined);
  activity.dispose();
});

test("a refused request doesn't show as sums of 0", () => {
  const backend = new FakeBackend();
  const session = new SessionInfoController(backend);
  session.start();
  backend.refuse("USER_GET_SESSION_INFO");
  expect([session.info.status, session.info.value]).toEqual(["error", undefined]);
  session.dispose();
});
