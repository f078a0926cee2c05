/*
 * Tests the cash-out sheet against a fake backend: what its button says, which order is sent, and
 * what happens after an answer, a refusal or the loss of the bet. `open` loads bet 7 and renders
 * the sheet, after which a test types, taps or changes the offer and reads the sent orders with
 * `sales`. The controller is created anew for each test and disposed of afterwards, while the two
 * mocks are shared and only cleared.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setTexts } from "@/core/localization/translate";
import { connectOutsideServices } from "@/core/platform/outsideServices";
import { changeModes, UserSettingsController } from "@/features/settings/UserSettingsController";
import { PageFrameProvider } from "@/page_frame/PageFrame";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { FakePlayer } from "~tests/FakePlayer";
import { openMyBets } from "~tests/openMyBets";
import { placedBet } from "~tests/placedBet";
import { renderWith } from "~tests/renderWith";
import type { MyBetsController } from "../MyBetsController";
import { CashOutSheet } from "./CashOutSheet";

const logEvent = vi.fn();
const close = vi.fn();
let backend: FakeBackend;
let player: FakePlayer;
let myBets: MyBetsController;

beforeEach(() => {
  // "Sell" begins the button's text with and without an amount, so `button` can find it in either
  // case.
  setTexts({ COUPON: { CASH_OUT: { CASH_OUT: "Sell: {cash_out}", TITLE: "Sell" } } });
  connectOutsideServices({ analytics: { logEvent, setUser() {} } });
  backend = new FakeBackend();
  player = new FakePlayer();
  myBets = openMyBets(backend, player);
});

afterEach(() => {
  myBets.dispose();
  vi.clearAllMocks();
});

/**
 * The request has to go out before it can be answered, so `reload` comes first. Without arguments,
 * the player's history is empty.
 */
const load = (...bets: JsonObject[]) => {
  myBets.reload();
  backend.answer("GET_DUD_HISTORY", { details: { bets } });
};

function open(bet: JsonObject) {
  load(placedBet(7, bet));
  const settings = new UserSettingsController(
    new FakePhone().preferences,
    { setAppLanguage: vi.fn() },
    () => {},
  );
  settings.setCashOutMode(changeModes.acceptHigher);
  renderWith(
    [myBets, settings],
    <PageFrameProvider value={{ kind: "sheet", close }}>
      <CashOutSheet name="CashOutSheet" arguments={{ dudId: "7" }} close={close} />
    </PageFrameProvider>,
  );
  // Drops the requests made while opening, so that a test sees only what it causes itself.
  backend.takeSent();
}

/**
 * Changes the offer through the player's live data, without another load of the history.
 */
const offer = (amount: number) => player.update({ cashOuts: { 7: { amount } } });

const type = (text: string) => {
  fireEvent.click(screen.getByRole("radio", { name: "COUPON.CASH_OUT.PARTIAL_CASH_OUT" }));
  fireEvent.change(screen.getByRole("textbox"), { target: { value: text } });
};

const button = () => screen.getByRole<HTMLButtonElement>("button", { name: /^Sell/ });

const sales = () =>
  backend.takeSent().flatMap(({ command, params }) => (command === "cashout" ? [params] : []));

// A part of `undefined` leaves the whole bet chosen, while "" chooses a partial sale and types
// nothing. Without a `sale`, the tap must send no order. The order's `price` is the whole offer
// even for a part, a comma counts as the decimal separator, and extra decimals are cut rather than
// rounded: "4.567" is sold as 4.56. A part may equal the offer of 9.5, but 9.51 is too much.
test.each<[offer: number | null, part: string | undefined, text: string, sale?: JsonObject]>([
  [9.5, undefined, "Sell: 9.50", { price: 9.5 }],
  [null, undefined, "Sell"],
  [0, undefined, "Sell: 0.00"],
  [9.5, "", "Sell: 0"],
  [9.5, "0", "Sell: 0"],
  [9.5, "0,01", "Sell: 0.01", { price: 9.5, partial_price: 0.01 }],
  [9.5, "4.567", "Sell: 4.56", { price: 9.5, partial_price: 4.56 }],
  [9.5, "9.5", "Sell: 9.5", { price: 9.5, partial_price: 9.5 }],
  [9.5, "9.51", "Sell: 9.51"],
])("for an offer of %j, the part %j: %s", (cash_out, part, text, sale) => {
  open({ cash_out });
  if (part !== undefined) type(part);
  expect(button().textContent?.replace(/\s*$/, "")).toBe(text);
  fireEvent.click(button());
  const common = { dud_id: 7, mode: changeModes.acceptHigher };
  expect(sales()).toEqual(sale ? [{ ...common, ...sale }] : []);
});

// The offer falls from 9.5 to 8 while the finger is down. The button already says 8.00, yet the
// order must carry 9.5. The last check shows that rendering again doesn't log another screen view.
test("the bet is sold for the offer that the finger came down on", () => {
  open({ cash_out: 9.5 });
  fireEvent.mouseDown(button());
  act(() => vi.advanceTimersByTime(60));
  act(() => offer(8));
  expect(button().textContent).toContain("8.00");
  fireEvent.mouseUp(button());
  fireEvent.click(button());
  act(() => vi.advanceTimersByTime(100));
  expect(sales()).toMatchObject([{ price: 9.5 }]);
  expect(logEvent.mock.calls.filter(([name]) => name === "cashout_screen_view")).toHaveLength(1);
});

// The refusal makes the controller ask for the history again, and the new offer of 9 arrives with
// it. The typed 4 must still be on the button and the sheet still open. A second passes before the
// next tap because the button ignores rapid ones.
test("what the player has typed survives a refusal; a sale closes the sheet", () => {
  open({ cash_out: 9.5 });
  type("4");
  fireEvent.click(button());
  act(() => backend.refuse("CASH_OUT", "AmountChanged"));
  expect(backend.takeSent().at(-1)?.command).toBe("dud_history");
  act(() => load(placedBet(7, { cash_out: 9 })));
  expect([button().textContent, close.mock.calls.length]).toEqual([expect.stringMatching("4"), 0]);
  act(() => vi.advanceTimersByTime(1000));
  fireEvent.click(button());
  act(() => backend.answer("CASH_OUT", { details: { price: 4 } }));
  expect(close).toHaveBeenCalledOnce();
});

// The notice has to appear in both cases: when the bet is still listed but no longer open, and
// when it's missing from the list.
test("a bet that is gone says so", () => {
  open({ cash_out: 9.5 });
  act(() => load(placedBet(7, { outcome: 3 })));
  screen.getByText("COUPON.CASH_OUT.GONE.TITLE");
  act(() => load());
  screen.getByText("COUPON.CASH_OUT.GONE.TITLE");
});
