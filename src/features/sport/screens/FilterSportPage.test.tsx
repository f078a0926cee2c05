/*
 * Renders the filter page with real controllers and follows a player's taps. The filter controller
 * is created by the test, so it can compare the applied filter with what the page shows as ticked.
 */
import { fireEvent, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { AnswerStream } from "@/core/backend/AnswerStream";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { FakeBackend } from "~tests/FakeBackend";
import { renderWith } from "~tests/renderWith";
import { PartnerStreamsController } from "../event/video/PartnerStreamsController";
import { BoostedSelectionsController } from "../featured/BoostedSelectionsController";
import { DudInsightsController } from "../lists/DudInsightsController";
import { SportFilterController } from "../lists/SportFilterController";
import { noFilter } from "../lists/SportFilterState";
import { FilterSportPage } from "./FilterSportPage";

/**
 * Returns a function, not the flag: `isClosed` changes only after the page is rendered, so a plain
 * value would stay false.
 */
function open(filter: SportFilterController) {
  const backend = new FakeBackend();
  const insights = new DudInsightsController({ answers: new AnswerStream(), send: () => {} });
  const boosts = new BoostedSelectionsController(backend);
  const streams = new PartnerStreamsController(backend);
  let isClosed = false;
  renderWith(
    [filter, insights, boosts, streams],
    <FilterSportPage
      name="FilterSportPage"
      arguments={undefined}
      close={() => (isClosed = true)}
    />,
  );
  return () => isClosed;
}

const tap = (name: string) => fireEvent.click(screen.getByText(name));
/**
 * Reads `aria-disabled`, so a missing attribute counts as enabled.
 */
const canShow = () =>
  screen.getByRole("button", { name: "FILTER_SPORT.SHOW_BUTTON" }).getAttribute("aria-disabled") !==
  "true";

test("what the player ticks applies with the button alone, and only when it changes something", () => {
  setSiteConfigJson({ features: { fast_tv: { enabled: true } } });
  const filter = new SportFilterController();
  filter.apply({ ...noFilter, hasVideo: true });
  const isClosed = open(filter);
  // Video is offered on any site, and the config above adds fast TV.
  expect(screen.getAllByRole("checkbox")).toHaveLength(2);
  expect(canShow()).toBe(false);
  tap("FILTER_SPORT.FAST_TV");
  expect(canShow()).toBe(true);
  // The second tap restores the applied values, so there is nothing to show again.
  tap("FILTER_SPORT.FAST_TV");
  expect(canShow()).toBe(false);
  // Reset clears the draft alone. The button becomes active, but the applied filter still has
  // `hasVideo` until the button is tapped.
  tap("SELECT_PAGE.RESET_BUTTON");
  expect([canShow(), filter.filter.hasVideo]).toEqual([true, true]);
  tap("FILTER_SPORT.SHOW_BUTTON");
  expect([isClosed(), filter.filter]).toEqual([true, noFilter]);
});
