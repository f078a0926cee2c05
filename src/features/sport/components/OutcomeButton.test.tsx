/*
 * Presses the outcome button against a real betslip and real boosts on a fake backend, and checks
 * which pick reaches the betslip. A tap is played as mouseDown, 60 ms on the clock, mouseUp and
 * click, because the button takes the outcome at press-in and acts on it only when the tap ends.
 * Time passes only where a test advances it, so the pauses are exact. The tests with quick bet
 * replace the betslip's toggle with a spy and look at its calls.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { readEventModel } from "@/core/sport/EventModel";
import { ControllerSourceProvider } from "@/core/state/ControllerSource";
import { taps } from "@/ui_kit/buttons/taps";
import { FakeBackend } from "~tests/FakeBackend";
import { openBetslip } from "~tests/openBetslip";
import { renderWith } from "~tests/renderWith";
import { BoostedSelectionsController } from "../featured/BoostedSelectionsController";
import { OutcomeButton } from "./OutcomeButton";

/**
 * The boosts that the last test answers with are listed under this game id, 3. With another id
 * they wouldn't belong to the buttons.
 */
const place = { gameId: 3, marketId: 4, marketOrder: 0 };

// Both rows press event 5 at a price of 2 and lift the finger after the button has changed to 1.5.
// In the first row the event stays 5, in the second it becomes 6. The pick has to be event 5 at 2
// in both.
test.each([
  ["price", 5],
  // The button may show another outcome meanwhile: lists recycle rows, and live markets replace their
  // lines.
  ["outcome", 6],
])("a tap means the %s that the finger came down on, not the one that it left", (_, laterId) => {
  const backend = new FakeBackend();
  const betslip = openBetslip(backend);
  const boosts = new BoostedSelectionsController(backend);
  const createButton = (price: number, eventId: number) => (
    <OutcomeButton
      event={readEventModel({ price }, eventId, place)}
      name="Draw"
      isLocked={false}
      source="favorite"
    />
  );
  // The betslip starts empty, so the one tap below adds a pick rather than removing one.
  const view = renderWith([betslip, boosts], createButton(2, 5));
  const button = screen.getByRole("button");
  fireEvent.mouseDown(button);
  // Until this time has passed, the touch may be the start of a swipe.
  act(() => vi.advanceTimersByTime(60));
  // Any type other than the boosts gets the betslip. The cast lets one function pass for the
  // generic lookup.
  const find = (type: unknown) =>
    (type === BoostedSelectionsController ? boosts : betslip) as never;
  // The new tree brings its own provider with the same two controllers, so the tap still ends in
  // the betslip that is read below.
  view.rerender(
    <ControllerSourceProvider value={{ find, create: find }}>
      {createButton(1.5, laterId)}
    </ControllerSourceProvider>,
  );
  fireEvent.mouseUp(button);
  fireEvent.click(button);
  // The betslip holds the price as an object, so it's turned into a plain number for the
  // comparison.
  const picked = betslip.selections.map(({ eventId, price, source }) => [
    eventId,
    price?.toNumber(),
    source,
  ]);
  expect(picked).toEqual([[5, 2, "favorite"]]);
  // Timers that the tap left behind run out here, while the button is still mounted.
  act(() => vi.advanceTimersByTime(1000));
  view.unmount();
  betslip.dispose();
});

// The columns are the change, the result, whether quick bet is on, the pause in ms between change
// and tap, and the event ids toggled. With quick bet, 400 ms is too soon and 600 ms is enough, so
// the limit lies between them. Without it, even a pause of 0 counts, since the button checks for
// moved games and replaced outcomes only when a tap would bet.
test.each([
  ["a game has moved", "nobody bets", true, 400, []],
  ["a game has moved", "the tap counts a moment later", true, 600, [5]],
  ["a game has moved", "a pick is added at once", false, 0, [5]],
  ["its market has another line", "nobody bets", true, 400, []],
])("when %s, %s", (change, _, isQuick, pause, tapped) => {
  const backend = new FakeBackend();
  const betslip = openBetslip(backend);
  const boosts = new BoostedSelectionsController(backend);
  // `isOn` is a getter, so the spy has to replace the getter instead of a method.
  vi.spyOn(betslip.quick, "isOn", "get").mockReturnValue(isQuick);
  // The spy adds nothing to the betslip. The button's look therefore stays the same, and only the
  // calls matter.
  const toggle = vi.spyOn(betslip, "toggleSelection").mockReturnValue();
  const find = (type: unknown) =>
    (type === BoostedSelectionsController ? boosts : betslip) as never;
  const createButton = (eventId: number) => (
    <ControllerSourceProvider value={{ find, create: find }}>
      <OutcomeButton
        event={readEventModel({ price: 2, type_id: 9 }, eventId, place)}
        isLocked={false}
        source="live"
      />
    </ControllerSourceProvider>
  );
  // For a replaced line, the same button first shows event 4 and then 5. For a moved game it shows
  // 5 throughout, so that only the noted move can stop the tap.
  const view = render(createButton(change === "a game has moved" ? 5 : 4));
  // `taps` is shared by the whole module graph. The move is noted before the pause, which is thus
  // the time since the move.
  if (change === "a game has moved") taps.noteMove();
  view.rerender(createButton(5));
  act(() => vi.advanceTimersByTime(pause));
  const button = screen.getByRole("button");
  fireEvent.mouseDown(button);
  act(() => vi.advanceTimersByTime(60));
  fireEvent.mouseUp(button);
  fireEvent.click(button);
  expect(toggle.mock.calls.map(([{ eventId }]) => eventId)).toEqual(tapped);
  act(() => vi.advanceTimersByTime(1000));
  view.unmount();
  betslip.dispose();
});

// The numbers are running totals of toggles after the three taps. With quick bet on, the first tap
// only closes the keyboard and notes the time, the second follows too soon, and the third counts:
// 0, 0, 1.
test.each([
  ["on", "the first tap closes the keyboard, and a double tap doesn't bet", [0, 0, 1]],
  ["off", "each tap counts", [1, 2, 3]],
])("while the player types, with quick bet %s, %s", (mode, _, counts) => {
  const backend = new FakeBackend();
  const betslip = openBetslip(backend);
  const boosts = new BoostedSelectionsController(backend);
  vi.spyOn(betslip.quick, "isOn", "get").mockReturnValue(mode === "on");
  const toggle = vi.spyOn(betslip, "toggleSelection").mockReturnValue();
  const event = readEventModel({ price: 2 }, 5, place);
  renderWith(
    [betslip, boosts],
    <>
      <input />
      <OutcomeButton event={event} isLocked={false} source="search_sport" />
    </>,
  );
  const [field, button] = [screen.getByRole("textbox"), screen.getByRole("button")];
  // The field needs the focus before the first press, since the button asks at press-in whether
  // the player was typing.
  field.focus();
  // The blur in the first round leaves the field without focus for the later ones. What stops the
  // second tap is therefore the short pause of 100 ms, not the keyboard.
  const counted = [600, 100, 600].map((pause) => {
    act(() => vi.advanceTimersByTime(pause));
    fireEvent.mouseDown(button);
    act(() => vi.advanceTimersByTime(60));
    // As browsers do before the tap counts.
    field.blur();
    fireEvent.mouseUp(button);
    fireEvent.click(button);
    return toggle.mock.calls.length;
  });
  expect(counted).toEqual(counts);
  act(() => vi.advanceTimersByTime(1000));
  betslip.dispose();
});

test("a raised price is marked wherever it stands, beside the one that it had", () => {
  setSiteConfigJson({ betting_options: { boosted_odds: { previous_odd: { enabled: true } } } });
  const backend = new FakeBackend();
  const betslip = openBetslip(backend);
  const boosts = new BoostedSelectionsController(backend);
  boosts.start();
  const common = { isLocked: false, source: "racing" };
  // The runner allows a starting price. The third button keeps that flag and takes a price of -1,
  // and a price of 0 or less is what makes it show the starting price's title.
  const runner = readEventModel({ price: 2, sp_enabled: 1 }, 5, place);
  renderWith(
    [betslip, boosts],
    <>
      <OutcomeButton {...common} event={runner} />
      <OutcomeButton {...common} event={runner} isLive />
      <OutcomeButton {...common} event={{ ...runner, price: -1, eventType: "startingPrice" }} />
    </>,
  );
  const beforeTheGame = { Id: 5, BoostType: 2 };
  // The answer arrives after the buttons are mounted, so they have to pick up the boost by
  // themselves. It's matched by game 3 and event 5.
  act(() => backend.answer("GET_BOOSTED_SELECTIONS", { details: { 3: [beforeTheGame] } }));
  const prices = screen.getAllByRole("button").map(({ textContent }) => textContent);
  // `textContent` joins both prices without a space: "2.00" and "1.80". The live button shows one
  // price, as this boost holds only before the game.
  expect(prices).toEqual(["2.001.80", "2.00", "SPORT.DUD_TYPE.SP.TITLE"]);
  boosts.dispose();
  betslip.dispose();
});
