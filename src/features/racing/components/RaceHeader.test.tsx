/*
 * Renders `RaceHeader` for a race at various distances from now and checks which text tells its
 * time or state. The page subscribes to game 7 first, and the fake backend answers once the header
 * is on screen, so the header has to follow the change.
 */
import { act, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { PinnedMarketsState } from "@/features/sport/event/PinnedMarketsState";
import { emptyRaceInfo } from "@/features/sport/event/RaceInfoModel";
import { PartnerStreamsController } from "@/features/sport/event/video/PartnerStreamsController";
import { VideoStreamController } from "@/features/sport/event/video/VideoStreamController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { RaceHeader } from "./RaceHeader";

// Each row has the hours until the start, the status from the racing feed and the text expected. A
// negative number means that the start has passed: -0.1 is six minutes ago. The row with 60 days
// expects 13 May, so it needs a clock that stands at 14 March.
test.each([
  [2, "Going to post", /HOURS/],
  [60 * 24, "", /^13 May$/],
  // Late, and still taking bets.
  [-0.1, "Going to post", /^Going to post$/],
  [0.1, "Off", /TIME_PASSED/],
  // The same in the player's language.
  [0.1, "SPORT.GAME.RACING.TIME_PASSED.TITLE", /TIME_PASSED/],
])("the page of a race in %d hours says when it is: %s", (hours, Status, text) => {
  const backend = new FakeBackend();
  const { preferences, secureStore } = new FakePhone();
  const pinned = new PinnedMarketsState(preferences);
  const page = new GameSubscriptionController(
    backend,
    preferences,
    pinned,
    async () => emptyRaceInfo,
  );
  page.start(7);
  // `start_ts` is in seconds, hence the division by 1000 and the 3600 per hour.
  const game = {
    7: { id: 7, start_ts: Date.now() / 1000 + hours * 3600, info: { horse_xml: { Status } } },
  };
  const region = { 2: { id: 2, competition: { 3: { id: 3, game } } } };
  const data = { sport: { 180: { id: 180, region } } };
  renderWith(
    [
      new UserSessionController(backend, preferences, secureStore),
      new PartnerStreamsController(backend),
      new VideoStreamController(backend),
    ],
    <RaceHeader page={page} />,
  );
  // `act` applies the updates that the answer causes before the text is looked up.
  act(() => backend.answer("SUBS_GAME_7", { subid: "5", data }));
  expect(screen.getByText(text)).toBeTruthy();
  const isOff = text.source === "TIME_PASSED";
  // Matches the feed's word as well as the translated one. For a race that is off, exactly one may
  // be there, so "Off" must be replaced and not shown beside its translation. In the other rows,
  // neither may appear.
  expect(screen.queryAllByText(/^Off$|TIME_PASSED/)).toHaveLength(isOff ? 1 : 0);
  page.dispose();
});
