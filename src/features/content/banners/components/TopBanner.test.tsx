/*
 * Renders a TopBanner with a BannerGames on a fake backend and compares the time it shows before
 * and after the game's data arrives.
 */
import { act, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { cmsBanner } from "@/core/content/CmsBanner";
import { FakeBackend } from "~tests/FakeBackend";
import { renderWith } from "~tests/renderWith";
import { BannerGames } from "../BannerGames";
import { TopBanner } from "./TopBanner";

// 19:00 UTC shows as 20:00, so the expected time relies on a time zone one hour ahead of UTC. A
// start of 0 is falsy, and the editors' 18:00 stays.
test.each([
  { start_ts: Date.UTC(2026, 2, 14, 19) / 1000, time: "20:00" },
  { start_ts: 0, time: "18:00" },
])("a banner shows the editors' date until its game has a start: $time", ({ start_ts, time }) => {
  const backend = new FakeBackend();
  const games = new BannerGames(backend);
  games.setGames([5]);
  const banner = cmsBanner({ id: 1, match_id: 5, event_date: "2026-03-14 18:00:00" }, "banner");
  renderWith([], <TopBanner {...{ banner, games }} index={0} placement="top" place="top" />);
  // The line begins with the weekday, so the last five characters are the time.
  const shown = () => screen.getByText(/\d\d:\d\d$/).textContent?.slice(-5);
  expect(shown()).toBe("18:00");
  const game = { 5: { id: 5, start_ts } };
  const data = { sport: { 1: { region: { 2: { competition: { 3: { game } } } } } } };
  act(() => backend.answer("SUBSCRIBE_TOP_BANNERS_GAMES", { subid: "7", data }));
  expect(shown()).toBe(time);
  games.dispose();
});
