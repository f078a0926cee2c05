/*
 * Drives `DepositController` from the list of methods through the form, the checks and the order
 * to the alert that the player sees. A fake backend records what is sent and answers by request ID
 * when a test tells it to. The tests need fake timers: `submit` awaits its checks, so time must be
 * advanced before an order shows up in `sent`. Alerts, currency, user ID and site settings are
 * shared by the whole module, and the hooks below set up or undo a part of them.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { Backend } from "@/core/backend/Backend";
import type { JsonObject } from "@/core/backend/protocol";
import { walletValues } from "@/core/brand/walletValues";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { formatAmount } from "@/core/formats/formatAmount";
import { HttpClient } from "@/core/http/HttpClient";
import * as closing from "@/core/navigation/closePage";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { DepositAllowance } from "@/features/responsible_gaming/reminders/DepositAllowance";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { FakePlayer } from "~tests/FakePlayer";
import { faultTest } from "~tests/faultTest";
import { watchPages } from "~tests/watchPages";
import { World } from "../../../../sandbox/World";
import { PaymentPageController } from "../payment_page/PaymentPageController";
import { parsePaymentSystem } from "../payments/PaymentSystemModel";
import type { ClaimableBonuses } from "./checkAvailableBonuses";
import { DepositController } from "./DepositController";

/**
 * The order matters: `fillIn` writes to the first field, which therefore has to be the amount.
 */
const form = [
  { name: "amount", type: "number", required: true },
  { name: "quick", type: "custom", props: { amounts: { EUR: [20] } } },
  { name: "card", type: "text" },
  { type: "submit" },
];

/**
 * `more` is spread last, so a test can replace any of the defaults, even the ID or the bounds of
 * 10 to 500 EUR.
 */
const method = (paymentId: number, more: JsonObject = {}) => ({
  paymentId,
  name: `method ${paymentId}`,
  depositFormFields: form,
  info: { EUR: { minDeposit: "10", maxDeposit: "500" } },
  ...more,
});

/**
 * Verified, because a brand with the "confirmation" check turns others away before any question.
 */
function logIn() {
  const player = new FakePlayer();
  player.load({ is_verified: true });
  return player;
}

const noBonuses: ClaimableBonuses = { sportBonuses: { value: [] }, casinoBonuses: { value: [] } };

/** The link to the bank's page can't be loaded. */
const noBank = { offerBankPage: async ({ onFailed = () => {} } = {}) => onFailed() };

/**
 * Builds a started controller, which the caller must dispose of. The limits have a backend of
 * their own, so their requests don't mix with the orders that tests count in `backend`.
 */
function openDeposit(
  backend: Backend,
  player = logIn(),
  limits = noBank,
  bonuses = noBonuses,
  limitsBackend: Backend = new FakeBackend(),
) {
  const payments = new PaymentPageController(new FakePhone().preferences, player as never);
  const settings = new CmsSettingsService(new HttpClient());
  const terms = { ensureTermsAccepted: async () => true };
  const services = { terms, limits, bonuses, allowance: new DepositAllowance(limitsBackend) };
  const deposit = new DepositController(backend, settings, player, payments, services);
  deposit.start();
  return deposit;
}

/**
 * Each call chooses the method anew and so begins another form, even for the same ID. Tests use a
 * second call as "another deposit".
 */
function fillIn(deposit: DepositController, amount: string, more: JsonObject = {}) {
  deposit.choose(parsePaymentSystem(method(706, more)));
  const [field] = deposit.chosen.form!.fields;
  deposit.chosen.form!.setValue(field!.field, amount);
}

/**
 * Read at each fetch, so a test can change it between two loads. `undefined` makes the fetch
 * throw, as it does without a connection.
 */
let catalogue: unknown;

beforeEach(() => {
  setCurrentCurrency("EUR");
  // Method 5 is blocked on Android, which the first test relies on.
  setSiteConfigJson({
    partner: { base_url: { android: "brand.test" } },
    payments: { open_in_browser_payments_id: [68], blocked_payments: { android: [5] } },
  });
  catalogue = [];
  vi.stubGlobal("fetch", async () => {
    if (!catalogue) throw new TypeError("no connection");
    return new Response(JSON.stringify(catalogue));
  });
});

// Without this, a brand setting mocked in one test, such as `depositCheck`, would hold in the
// next.
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/**
 * Answers which methods are offered, then gives the catalogue's fetch time to resolve. Method 9 is
 * offered for withdrawals only and must not turn up among deposits.
 */
const ask = async (backend: FakeBackend, deposit: number[]) => {
  backend.answer("GET_PAYMENT_SERVICES", { deposit, withdraw: [9] });
  await vi.advanceTimersByTimeAsync(10);
};

test("players see what the backend offers, the editors describe and the phone may show", async () => {
  const backend = new FakeBackend();
  const player = logIn();
  const deposit = openDeposit(backend, player);
  const dispose = deposit.watch();
  const idsOf = () => deposit.methods.systems.map(({ paymentId }) => paymentId);
  // Of these, 9 isn't offered for deposits, 5 is blocked, and 16112 is expected to drop out
  // although both lists have it. 77 is offered but not described. The order "-1" puts 4 first, and
  // 3 appears twice because the backend lists it twice.
  catalogue = [16112, 5, 3, 9].map((id) => method(id)).concat(method(4, { order: "-1" }));
  await ask(backend, [3, 16112, 5, 77, 4, 3]);
  expect([deposit.status, idsOf()]).toEqual(["loaded", [4, 3, 3]]);

  // A catalogue that fails to load is an error, not an empty list of methods.
  catalogue = undefined;
  deposit.load();
  await ask(backend, [3]);
  // The old list stays next to the error, so a failed reload doesn't take the methods away.
  expect([deposit.status, idsOf()]).toEqual(["error", [4, 3, 3]]);

  // Logging out empties the list, as the methods belong to the player.
  player.forget();
  expect(idsOf()).toEqual([]);
  dispose();
  deposit.dispose();
});

test("nobody pays before their currency is known", () => {
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const deposit = openDeposit(backend, player);
  const dispose = deposit.watch();
  // Watching alone sends nothing: the requests wait for the profile, which brings the currency.
  expect([deposit.status, backend.sent.length]).toEqual(["loading", 0]);
  player.load();
  expect(backend.sent.length).toBeGreaterThan(0);
  dispose();
  deposit.dispose();
});

test.each<[string, (backend: FakeBackend) => void, string]>([
  ["is slow", () => {}, "3"],
  ["is refused", (backend) => backend.refuse("GET_CLIENT_PRE_CALCULATION"), "3"],
  [
    "has come",
    (backend) => backend.answer("GET_CLIENT_PRE_CALCULATION", { details: { DepositCount: 4 } }),
    "4",
  ],
])("players can pay when the number of deposits %s", async (_when, tell, count) => {
  const backend = new FakeBackend();
  const player = logIn();
  // The profile's number, 3, is what the order falls back on while the backend's count is missing
  // or refused. The answer in the last case, 4, takes precedence.
  player.change({ deposit_count: 3 });
  const deposit = openDeposit(backend, player);
  const dispose = deposit.watch();
  tell(backend);
  await ask(backend, []);
  expect(deposit.status).toBe("loaded");
  fillIn(deposit, "20");
  // Drops the requests made on loading, so that the next `takeSent` holds just what the tap
  // caused.
  backend.takeSent();
  deposit.submit();
  await vi.advanceTimersByTimeAsync(0);
  // The count ends the return link, so a quote follows it in the JSON. Including the quote keeps 3
  // from matching 30.
  expect(JSON.stringify(backend.takeSent())).toContain(`count=${count}"`);
  dispose();
  deposit.dispose();
});

test("what is ordered is what the form held at the tap, and the backend may ask for more", async () => {
  const backend = new FakeBackend();
  const deposit = openDeposit(backend);
  // Casino pages ask for the casino balance, but this brand has a single one.
  deposit.setProduct("casino");
  fillIn(deposit, "20.5", { paymentId: 68 });
  deposit.submit();
  // The first tap sets `isChecking` before it awaits anything, so this one finds the controller
  // busy and orders nothing.
  deposit.submit();
  // Comes too late to change the order, which was built during the first tap.
  deposit.chosen.form!.setValue(deposit.chosen.form!.fields[0]!.field, "400");
  await vi.advanceTimersByTimeAsync(0);
  // The count is empty, since neither the backend nor the profile has given one. The amount is
  // plain here, 20.5, while the order itself carries "20.50".
  const link = (status: string) =>
    `dud://app/app_wallet/info&status=${status}&paymentType=deposit&paymentId=68&amount=20.5&currency=EUR&count=`;
  expect(backend.takeSent().map(({ params }) => params)).toEqual([
    {
      amount: "20.50",
      service: 68,
      payer: {
        isAmountHidden: false,
        forProduct: "sport",
        status_urls: { success: link("success"), cancel: link("cancel"), fail: link("fail") },
      },
    },
  ]);
  // The backend answers with a form instead of a result. The amount typed meanwhile, 400, is kept,
  // and the new required field is empty, so the form is invalid until the player fills it in. The
  // controller is no longer busy, or they couldn't submit again.
  const fields = [form[0]!, { name: "pin", type: "text", required: true }] as JsonObject[];
  backend.answer("GET_DEPOSIT_URL", { method: "formDraw", fields });
  expect(deposit.chosen.form!.fields.map(({ field, value }) => [field.name, value])).toEqual([
    ["amount", "400"],
    ["pin", undefined],
  ]);
  expect([deposit.isBusy, deposit.chosen.form!.isValid]).toEqual([false, false]);
  deposit.dispose();
});

// The second entry is what the player does while the order is under way. The success alert comes
// in all three cases, but the pages close only if the form that was ordered is still the chosen
// one.
test.each<[string, (deposit: DepositController) => void, boolean]>([
  ["still waits", () => {}, true],
  ["has gone back", (deposit) => deposit.chosen.leave(), false],
  ["has begun another deposit", (deposit) => fillIn(deposit, "30"), false],
])("a slow deposit that is done closes the pages of who %s", async (_who, goOn, closes) => {
  // Mocked so that the calls can be inspected without closing anything.
  const closePage = vi.spyOn(closing, "closePage").mockReturnValue();
  const backend = new FakeBackend();
  const deposit = openDeposit(backend);
  fillIn(deposit, "20");
  deposit.submit();
  await vi.advanceTimersByTimeAsync(0);
  goOn(deposit);
  backend.answer("GET_DEPOSIT_URL");
  const hasLeft = closePage.mock.calls.some(([name]) => name === "DepositPage");
  expect([hasLeft, alertQueue.alerts.length]).toEqual([closes, 1]);
  // The payment page that is open may belong to another payment.
  expect(closePage).not.toHaveBeenCalledWith("PaymentWebPage");
  deposit.dispose();
});

test("a form that closes late leaves the next one to the player", () => {
  const deposit = openDeposit(new FakeBackend());
  fillIn(deposit, "20");
  // `show` returns the function that closes this form. Called after another form has taken its
  // place, it must leave the new one alone.
  const close = deposit.chosen.show();
  fillIn(deposit, "30");
  close();
  expect(deposit.chosen.form?.amount?.toString()).toBe("30");
  deposit.dispose();
});

test("what the player's own limits leave is told once it's known, and bounds no form", () => {
  const limits = new FakeBackend();
  const deposit = openDeposit(new FakeBackend(), logIn(), noBank, noBonuses, limits);
  // Gives the owner and the amount of the hint, such as "daily 10", or `undefined` if no limit is
  // known.
  const tell = (hidesMoney = false) => {
    const { hint } = deposit.chosen.form!.findBounds(hidesMoney);
    return hint && `${hint.owner} ${hint.amount}`;
  };
  fillIn(deposit, "20");
  const seen = [tell()];
  // Leaves 10 for the day and 15 net for the month, so the hint is "daily 10".
  const deposits = { max_day_deposit: 50, max_remaining_daily_deposit: 10 };
  const net = { max_monthly_net_deposit: 90, max_remaining_monthly_net_deposit: 15 };
  limits.answer("GET_DEPOSIT_LIMIT_FOR_POP_UP", { details: { ...deposits, ...net } });
  seen.push(tell());
  // The 5.5 left here is lower than 10 and takes over. With hidden money the hint goes back to
  // "daily 10", as 500 - 5.5 would give away a balance of 494.5.
  const held = { Limit: 500, Remaining: 5.5 };
  limits.answer("GET_CLIENT_BALANCE_LIMIT_FOR_POP_UP", { details: held });
  // The lowest of the remaining amounts is shown.
  seen.push(tell(), tell(true));
  expect(seen).toEqual([undefined, "daily 10", "holding 5.5", "daily 10"]);
  // The 20 typed is more than any of the amounts left, yet the form stays valid: the player's own
  // limits are only told, not enforced here.
  expect(deposit.chosen.form!.isValid).toBe(true);
  // After a payment, less is left.
  fillIn(deposit, "20");
  limits.refuse("GET_DEPOSIT_LIMIT_FOR_POP_UP");
  // Choosing a method has cleared the earlier numbers. With one request refused and the other
  // unanswered, nothing is known, and an outdated hint would mislead.
  expect(tell()).toBeUndefined();
  // A win may lift the balance above its limit.
  limits.answer("GET_CLIENT_BALANCE_LIMIT_FOR_POP_UP", { details: { ...held, Remaining: -30 } });
  // A negative rest of -30 is told as 0.
  expect(tell()).toBe("holding 0");
  deposit.dispose();
});

test("a part of a coin is ordered and told as it was chosen", async () => {
  setCurrentCurrency("BTC");
  const backend = new FakeBackend();
  const deposit = openDeposit(backend);
  const quick = { name: "quick", type: "custom", props: { amounts: { BTC: [0.125] } } };
  // The amount starts empty, and without `info` there are no bounds in EUR that could get in the
  // way.
  fillIn(deposit, "", { depositFormFields: [form[0]!, quick] as JsonObject[], info: {} });
  const [, preset] = deposit.chosen.form!.fields;
  // Picking the preset sets the form's amount, just as typing would.
  deposit.chosen.form!.setValue(preset!.field, preset!.field.amounts[0]);
  deposit.submit();
  await vi.advanceTimersByTimeAsync(0);
  // Rounding to two decimals, as for euros, would change the sum.
  expect(backend.takeSent()[0]?.params?.amount).toBe("0.125");
  backend.answer("GET_DEPOSIT_URL");
  expect(alertQueue.alerts[0]?.result?.amount?.text).toBe("0.125\u00a0BTC");
  deposit.dispose();
});

test("a method that asks for the amount on its own page has a button that works", async () => {
  const backend = new FakeBackend();
  const deposit = openDeposit(backend);
  // The form has just a button, so `form.amount` is missing and the order is built with 0.
  deposit.choose(parsePaymentSystem(method(706, { depositFormFields: [{ type: "submit" }] })));
  deposit.submit();
  await vi.advanceTimersByTimeAsync(0);
  expect(backend.takeSent()[0]?.params).toMatchObject({ amount: "0", service: 706 });
  backend.answer("GET_DEPOSIT_URL");
  // The alert leaves the amount out, since the 0 that was sent isn't what the player paid.
  expect(alertQueue.alerts[0]?.result).toEqual({ outcome: "done", amount: undefined });
  deposit.dispose();
});

// With the first code, the alert also offers the way to verification. In both cases its text joins
// the backend's reason with the note that nothing was charged.
test.each([
  ["2446", ["WALLET.VERIFICATION_WIDGET.VERIFY_BUTTON", "OK"]],
  ["1", ["OK"]],
])("a deposit refused with %s offers %j", async (code, buttons) => {
  const backend = new FakeBackend();
  const deposit = openDeposit(backend);
  fillIn(deposit, "20");
  deposit.submit();
  await vi.advanceTimersByTimeAsync(0);
  backend.refuse("GET_DEPOSIT_URL", code, "Too much.");
  const [alert] = alertQueue.alerts;
  expect(alert?.subtitle).toBe("Too much. WALLET.DEPOSIT.NOTHING_CHARGED");
  expect(alert?.actions.map(({ label }) => label)).toEqual(buttons);
  deposit.dispose();
});

test.each([true, false])(
  "over the net limit, the bank's page (%s) or a refusal",
  async (hasPage) => {
    const backend = new FakeBackend();
    // The first variant resolves without calling `onFailed`, as if the bank's page had opened, so
    // no refusal is shown. The second calls it, which brings the usual alert.
    const offerBankPage = vi.fn(hasPage ? async () => {} : noBank.offerBankPage);
    const deposit = openDeposit(backend, logIn(), { offerBankPage });
    fillIn(deposit, "20");
    deposit.submit();
    await vi.advanceTimersByTimeAsync(0);
    // Emitted by hand, because the controller recognizes this case by `data.message` and not by
    // the error code, which is empty here.
    const answer = { rid: "GET_DEPOSIT_URL", error: true, errorCode: "", errorAnalytics: "" };
    backend.answers.emit({ ...answer, errorText: "", data: { message: "MaxNetDepositAmount" } });
    expect([offerBankPage.mock.calls.length, deposit.isBusy]).toEqual([1, false]);
    expect(alertQueue.alerts).toHaveLength(hasPage ? 0 : 1);
    deposit.dispose();
  },
);

/** Presses a button of the topmost alert. */
function answer(label: string) {
  // Takes the latest alert, as questions can follow one another. If the label isn't there, nothing
  // happens, which lets callers press a button that may not have appeared.
  const alert = alertQueue.alerts.at(-1);
  const button = alert?.actions.find((action) => action.label === label);
  if (!alert || !button) return;
  alertQueue.close(alert);
  button.onPressed?.();
}

test("who has yet to be verified is led to the documents, and nothing is sent", async () => {
  // Any value but "none" and "personalId" leads to the check for verification.
  vi.spyOn(walletValues, "depositCheck", "get").mockReturnValue("confirmation");
  const { opened } = watchPages();
  const backend = new FakeBackend();
  const player = logIn();
  player.change({ is_verified: false });
  const deposit = openDeposit(backend, player);
  fillIn(deposit, "20");
  deposit.submit();
  await vi.advanceTimersByTimeAsync(0);
  answer("GAMES.VERIFY_BUTTON");
  expect([opened.map(({ name }) => name), backend.sent]).toEqual([["DocumentsPage"], []]);
  deposit.dispose();
});

test.each([
  ["names what was ordered, whatever the form says by then", "7", ["Velmo 200.00\u00a0€"]],
  ["isn't for the next player", "8", []],
])("the question before a deposit %s", async (_what, playerId, asked) => {
  vi.spyOn(walletValues, "depositCheck", "get").mockReturnValue("confirmation");
  const deposit = openDeposit(new FakeBackend());
  fillIn(deposit, "200", { displayName: "Velmo" });
  setCurrentUserId("7");
  deposit.submit();
  // Changes the form and perhaps the player while the checks of the first tap are still waiting.
  // The question must name the 200 of the order, not this 20, and must not reach player 8.
  fillIn(deposit, "20");
  setCurrentUserId(playerId);
  await vi.advanceTimersByTimeAsync(0);
  const sums = alertQueue.alerts.map(({ result }) => result?.amount);
  expect(sums.map((sum) => `${sum?.caption} ${sum?.text}`)).toEqual(asked);
  deposit.dispose();
});

test("without the last yes nothing is sent, however often the player taps", async () => {
  vi.spyOn(walletValues, "depositCheck", "get").mockReturnValue("confirmation");
  const backend = new FakeBackend();
  const deposit = openDeposit(backend);
  fillIn(deposit, "20");
  // The first round declines and the second agrees. Each has two taps but a single question, and
  // the second round works only because `check` resets `isChecking` after a no as well.
  for (const button of ["CANCEL", "CONFIRM"]) {
    deposit.submit();
    deposit.submit();
    await vi.advanceTimersByTimeAsync(0);
    expect([alertQueue.alerts.length, backend.sent.length]).toEqual([1, 0]);
    answer(`DEPOSIT.CONFIRM_DIALOG.${button}_BUTTON`);
    await vi.advanceTimersByTimeAsync(0);
  }
  // One order in total, from the round that was confirmed.
  expect(backend.sent.map(({ command }) => command)).toEqual(["deposit_v2"]);
  deposit.dispose();
});

test.each([
  [false, ["BONUS_CHECK.CONFIRM_BUTTON", "BONUS_CHECK.CANCEL_BUTTON"], "CANCEL", "BonusesPage"],
  [
    true,
    ["AVAILABLE_BONUS.CONFIRM_BUTTON", "AVAILABLE_BONUS.CANCEL_BUTTON"],
    "CONFIRM",
    "CasinoBonusesPage",
  ],
])(
  "who could claim a bonus first is asked, and led to it (by product: %s)",
  async (isByProduct, answers, goOn, page) => {
    vi.spyOn(walletValues, "depositCheck", "get").mockReturnValue("confirmation");
    vi.spyOn(walletValues, "namesBonusesBeforeDeposit", "get").mockReturnValue(isByProduct);
    const { opened } = watchPages();
    const backend = new FakeBackend();
    // The sport bonus can be accepted but has another type, so no button for sport is expected.
    // The casino one is enough to trigger the question.
    const deposit = openDeposit(backend, logIn(), noBank, {
      sportBonuses: { value: [{ type: "freeDud", canAccept: true }] },
      casinoBonuses: { value: [{ type: "wagering", canAccept: true }] },
    });
    fillIn(deposit, "20");
    // Sorts the answer that goes on with the deposit to the end. The first round thus leads to the
    // bonuses and ends the attempt, and the second leads to the final confirmation.
    for (const label of answers.toSorted((one) => (one.includes(goOn) ? 1 : -1))) {
      deposit.submit();
      await vi.advanceTimersByTimeAsync(0);
      expect(alertQueue.alerts.at(-1)?.actions.map((action) => action.label)).toEqual(
        answers.map((text) => `DEPOSIT.${text}`),
      );
      answer(`DEPOSIT.${label}`);
      await vi.advanceTimersByTimeAsync(0);
    }
    // Two rounds, but one page: the answer that goes on opens none.
    expect(opened.map(({ name }) => name)).toEqual([page]);
    answer("DEPOSIT.CONFIRM_DIALOG.CONFIRM_BUTTON");
    await vi.advanceTimersByTimeAsync(0);
    expect(backend.sent.map(({ command }) => command)).toEqual(["deposit_v2"]);
    deposit.dispose();
  },
);

test.each(["none", "confirmation"] as const)(
  "whatever goes wrong, a deposit is made once (%s)",
  (check) => {
    vi.spyOn(walletValues, "depositCheck", "get").mockReturnValue(check);
    return faultTest({
      command: "deposit_v2",
      // Starts the scenario anew for the given backend, so that each run has its own controller
      // and form.
      start(backend) {
        const deposit = openDeposit(backend);
        fillIn(deposit, "20");
        return {
          tap() {
            deposit.submit();
            // Answers the confirmation a little after the tap. With the check "none" there is no
            // such alert, and `answer` does nothing.
            setTimeout(() => answer("DEPOSIT.CONFIRM_DIALOG.CONFIRM_BUTTON"), 100);
          },
          isToldDone: () =>
            alertQueue.alerts.some(({ title }) => title === "WALLET.DEPOSIT.SUCCESS_ALERT.TITLE"),
          dispose: () => deposit.dispose(),
        };
      },
      countDone: depositsOf,
    });
  },
);

/**
 * Counts what the sandbox has booked, not what was sent, so an order that arrives twice but is
 * booked once passes. It may stand below its use, as the test's body runs after the module has
 * loaded.
 */
const depositsOf = ({ players }: World) =>
  players.get("demo")!.movements.filter(({ what }) => what.startsWith("deposit")).length;

test("no cent is lost between what is typed, sent, booked and shown", async () => {
  const world = new World();
  const player = world.players.get("demo")!;
  const random = world.random("amounts");
  // Ties the connection to the demo player, whose movements the test reads below.
  const connection = Object.assign(world.connect(), { player });
  const backend = new FakeBackend();
  const deposit = openDeposit(backend);
  const info = { EUR: { minDeposit: "20", maxDeposit: "5000" } };
  for (let tries = 0; tries < 300; tries++) {
    // For a random number from 0 up to but not including 1, this gives 2000 to 499,999 cents, that
    // is 20.00 to 4999.99, which stays within the bounds above.
    const cents = 2000 + Math.floor(random.next() * 498_000);
    // Drops trailing zeros: 2050 cents are typed as "20.5" but must be shown as "20.50".
    const typed = String(cents / 100);
    fillIn(deposit, typed, { info });
    deposit.submit();
    await vi.advanceTimersByTimeAsync(0);
    const shown = formatAmount(deposit.chosen.form!.amount);
    const [order] = backend.takeSent();
    // Books the very parameters that were sent, so an error in formatting them would show up in
    // the movement's amount.
    world.commands.get("deposit_v2")!(order!.params!, connection);
    // Ends the order under way. Otherwise `isBusy` would swallow the next round's tap.
    backend.answer("GET_DEPOSIT_URL", { method: "formDraw" });
    const booked = player.movements.findLast(({ what }) => what.startsWith("deposit"));
    expect([typed, booked?.amount, shown]).toEqual([typed, cents / 100, (cents / 100).toFixed(2)]);
  }
  deposit.dispose();
});
