/*
 * Tests how `RacingDayTabs` reacts as time passes, with the clock set to fixed moments.
 * `showRaces` builds both controllers on one fake backend, renders the tabs, then starts each list
 * and answers it with the same races. The controllers are module variables so that `afterEach` can
 * dispose them.
 */
import { act, screen } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { emptyRaceInfo } from "@/features/sport/event/RaceInfoModel";
import { FakeBackend } from "~tests/FakeBackend";
import { mockLayout } from "~tests/mockLayout";
import { renderWith } from "~tests/renderWith";
import { RacingDayController } from "../RacingDayController";
import { UpcomingRacesController } from "../UpcomingRacesController";
import { RacingDayTabs } from "./RacingDayTabs";

let days: RacingDayController;
let upcoming: UpcomingRacesController;

/** Shows a race at each of these times. */
function showRaces(...starts: readonly Date[]) {
  mockLayout();
  const backend = new FakeBackend();
  days = new RacingDayController("horseRacing", backend);
  upcoming = new UpcomingRacesController("horseRacing", backend, async () => emptyRaceInfo);
  renderWith([days, upcoming], <RacingDayTabs type="horseRacing" />);
  const competition = Object.fromEntries(
    starts.map((start, id) => {
      // The position in `starts` is both race id and competition id, so each race has a course of
      // its own and counting a course name counts its race. Start times are sent in seconds.
      const game = { [id]: { id, start_ts: start.getTime() / 1000 } };
      return [id, { id, name: `Course ${id}`, game }];
    }),
  );
  const data = { sport: { 31: { id: 31, region: { 1: { id: 1, competition } } } } };
  for (const list of [days, upcoming]) {
    list.start();
    // Takes the last message for the request that `start` has just sent, so each list is answered
    // before the next one starts.
    const { rid = "" } = backend.sent.at(-1) ?? {};
    act(() => backend.answer(rid, { subid: rid, data }));
  }
}

afterEach(() => {
  days.dispose();
  upcoming.dispose();
});

test("at midnight the races of tomorrow become those of today", () => {
  vi.setSystemTime(new Date(2026, 2, 14, 23, 30));
  showRaces(new Date(2026, 2, 15, 14));
  const dayTab = () => screen.getByRole("tab", { name: /TODAY|TOMORROW/ }).textContent;
  expect(dayTab()).toContain("TOMORROW");
  // 23:30 plus 31 minutes is 00:01 on the next day.
  act(() => vi.advanceTimersByTime(31 * 60_000));
  expect(dayTab()).toContain("TODAY");
});

test("a race is no longer among the next ones, in cards and rows, once it has started", () => {
  vi.setSystemTime(new Date(2026, 2, 14, 13));
  showRaces(new Date(2026, 2, 14, 13, 5), new Date(2026, 2, 14, 13, 10));
  const count = (id: number) => screen.queryAllByText(`Course ${id}`).length;
  act(() => vi.advanceTimersByTime(1000));
  // Once as a card and once as a row.
  expect(count(0)).toBe(2);
  // The clock is now at 13:05:01, just past the first start, while the second at 13:10 is still
  // ahead.
  act(() => vi.advanceTimersByTime(5 * 60_000));
  expect([count(0), count(1)]).toEqual([0, 2]);
});
