/*
 * Tests the rows of picked outcomes against a real slip on a fake backend. The table renders the
 * bare widget and checks which prices, notes and arrows appear for each kind of outcome. The last
 * test renders two full rows, sends a price for one of them and counts the renders, then removes
 * the other. Each test gets a new backend and slip, and the slip is disposed afterwards.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { Decimal } from "decimal.js";
import { Profiler } from "react";
import { afterEach, beforeEach, expect, test } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { FakeBackend } from "~tests/FakeBackend";
import { openBetslip } from "~tests/openBetslip";
import { renderWith } from "~tests/renderWith";
import { type SelectionFields, selectionOf } from "~tests/selectionOf";
import type { BetslipController } from "../../BetslipController";
import { EventDataItemWidget } from "./EventDataItemWidget";
import { SelectionRow } from "./SelectionRow";

let backend: FakeBackend;
let betslip: BetslipController;

beforeEach(() => {
  // Set before the slip is opened. The last test expects both of its outcomes in the first card,
  // which takes a bet on several.
  setSiteConfigJson({ betting_options: { coupon_tabs: { multiple_tab: { enabled: true } } } });
  backend = new FakeBackend();
  betslip = openBetslip(backend);
});

afterEach(() => betslip.dispose());

const [rise, fall] = [new Decimal(2), new Decimal(1.5)];

// Each case holds the end of the test's name, the fields that differ from the defaults, the full
// set of expected texts and the test id of the arrow, left out where none may appear.
test.each<[string, SelectionFields, string[], string?]>([
  ["with the accepted price", { newPrice: new Decimal(1.8) }, ["1.80"]],
  ["whose price rose", { newPrice: rise }, ["1.80", "2.00"], "SelectionOdds_up"],
  ["whose price fell", { newPrice: fall }, ["1.80", "1.50"], "SelectionOdds_down"],
  ["that takes no bets", { newPrice: rise, broken: true }, ["COUPON.BROKEN_EVENT_TEXT", "2.00"]],
  [
    "that was withdrawn from its race",
    { broken: true, isNonRunner: true },
    ["SPORT.GAME.MARKETS.NON_RUNNER.TITLE", "1.80"],
  ],
  ["that never had a price", { price: 0, broken: true }, ["COUPON.BROKEN_EVENT_TEXT"]],
  [
    "whose price is made later",
    { eventType: "startingPrice", newPrice: rise },
    ["SPORT.DUD_TYPE.SP.TITLE"],
  ],
])("an outcome %s", (_, fields, texts, arrow) => {
  // The fields come last, so a case can replace the accepted price of 1.8, as the one with a price
  // of 0 does.
  const selection = selectionOf(1, { price: 1.8, name: "Reds", ...fields });
  renderWith([betslip], <EventDataItemWidget selection={selection} />);
  // Gathers whatever starts with a digit or a known translation key, so an unexpected price or
  // note fails the test just as a missing one does. The results come in the order of the patterns,
  // not of the screen, hence the sorting on both sides.
  const known = [/^\d/, /^COUPON/, /^SPORT/].flatMap((text) => screen.queryAllByText(text));
  expect(known.map(({ textContent }) => textContent).sort()).toEqual([...texts].sort());
  // Without an arrow the query gives null and `?.` turns that into undefined, which equals the
  // omitted fourth value.
  expect(screen.queryByTestId(/^SelectionOdds_/)?.dataset.testid).toBe(arrow);
});

test("a price change re-renders only its own row; a row removes its outcome from the slip", () => {
  betslip.picks.add(selectionOf(1));
  betslip.picks.add(selectionOf(2, { name: "Blues" }));
  const [card] = betslip.cards.list;
  const rendered: string[] = [];
  renderWith(
    [betslip],
    ([1, 2] as const).map((eventId) => (
      <Profiler key={eventId} id={`${eventId}`} onRender={(id) => rendered.push(id)}>
        <SelectionRow cardId={card!.id} eventId={eventId} />
      </Profiler>
    )),
  );
  // The answer is nested from sport to event and names only event 1, so the row of event 2 has no
  // reason to render.
  const market = { 4: { id: 4, event: { 1: { id: 1, name: "Reds", price: 2.4 } } } };
  const game = { 1: { id: 1, market } };
  const tree = { sport: { 1: { id: 1, competition: { 2: { id: 2, game } } } } };
  // Drops the renders of the first mount. The array is emptied in place because the `onRender`
  // callbacks hold on to it.
  rendered.length = 0;
  act(() => backend.answer("1", { subid: "s", data: tree }));
  screen.getByText("2.40");
  // A `Profiler` reports only commits in which something inside it rendered. A single "1" means
  // one render for the first row and none for the second.
  expect(rendered).toEqual(["1"]);

  // The buttons come in the order of the rows, so index 1 removes outcome 2.
  fireEvent.click(screen.getAllByLabelText("COUPON.DELETE_SELECTION")[1]!);
  expect(betslip.selections.map(({ eventId }) => eventId)).toEqual([1]);
});
