import { act, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { emptyRaceInfo } from "@/features/sport/event/RaceInfoModel";
import { FakeBackend } from "~tests/FakeBackend";
import { mockLayout } from "~tests/mockLayout";
import { renderWith } from "~tests/renderWith";
import { RacingDayController } from "../RacingDayController";
import { UpcomingRacesController } from "../UpcomingRacesController";
import { RacingDayTabs } from "./RacingDayTabs";

test("at midnight the races of tomorrow become those of today", () => {
  mockLayout();
  vi.setSystemTime(new Date(2026, 2, 14, 23, 30));
  const backend = new FakeBackend();
  const days = new RacingDayController("horseRacing", backend);
  days.start();
  const upcoming = new UpcomingRacesController("horseRacing", backend, async () => emptyRaceInfo);
  renderWith([days, upcoming], <RacingDayTabs type="horseRacing" />);
  const game = { 7: { id: 7, start_ts: new Date(2026, 2, 15, 14).getTime() / 1000 } };
  const region = { 1: { id: 1, competition: { 2: { id: 2, game } } } };
  const { rid = "" } = backend.sent.at(-1) ?? {};
  act(() => backend.answer(rid, { subid: "5", data: { sport: { 31: { id: 31, region } } } }));
  const dayTab = () => screen.getByRole("tab", { name: /TODAY|TOMORROW/ }).textContent;
  expect(dayTab()).toContain("TOMORROW");
  act(() => vi.advanceTimersByTime(31 * 60_000));
  expect(dayTab()).toContain("TODAY");
  days.dispose();
});
