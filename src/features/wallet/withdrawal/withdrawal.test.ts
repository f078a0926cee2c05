/*
 * Drives a WithdrawalController from the filled-in form to the booked money. A test submits, lets
 * pending promises run with settle, answers as the backend, and then checks the commands sent and
 * the alerts shown. That order matters: an answer can only meet a question that has already gone
 * out. The later tests run orders through the sandbox's World, to compare what is typed with what
 * is booked, and to count bookings when requests go wrong. The alert queue is shared by the tests
 * and emptied after each one.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { Backend } from "@/core/backend/Backend";
import type { JsonObject } from "@/core/backend/protocol";
import { loginValues } from "@/core/brand/loginValues";
import { walletValues } from "@/core/brand/walletValues";
import { setSiteConfigJson, siteConfigJson } from "@/core/config/siteConfig";
import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { HttpClient } from "@/core/http/HttpClient";
import * as roots from "@/core/navigation/closeDrawerAndPopToRoot";
import * as closing from "@/core/navigation/closePage";
import * as opening from "@/core/navigation/openPage";
import * as topPages from "@/core/navigation/useTopPage";
import { connectOutsideServices } from "@/core/platform/outsideServices";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { setIsAccountKnown } from "@/core/session/isAccountKnown";
import { orderedPayments } from "@/core/session/orderedPayments";
import { ActionConfirmationService } from "@/features/auth/identity/ActionConfirmationService";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { FakePlayer } from "~tests/FakePlayer";
import { faultTest } from "~tests/faultTest";
import { takeErrors } from "~tests/reportedErrors";
import { World } from "../../../../sandbox/World";
import { PaymentPageController } from "../payment_page/PaymentPageController";
import { parsePaymentSystem } from "../payments/PaymentSystemModel";
import { WithdrawalController } from "./WithdrawalController";

/**
 * The amount has to stay the first field, because fillIn writes to the first one. The limits are
 * texts, from 20 to 500 euros; "iban" is optional here.
 */
const card = {
  paymentId: 47,
  name: "card",
  withdrawFormFields: [
    { name: "amount", type: "number", required: true },
    { name: "iban", type: "text" },
    { type: "submit" },
  ],
  info: { EUR: { minWithdraw: "20", maxWithdraw: "500" } },
};

/**
 * Stands for the SMS dialog. Until a test gives it a result it yields undefined, which
 * prepareWithdrawal treats as "don't send the order".
 */
const code = vi.fn<() => Promise<string | undefined>>();

/**
 * Uses the real payment page and confirmation services over a fake backend, while the terms count
 * as accepted at once. The controller is started here, so the caller has to dispose of it.
 */
function openWithdrawal(backend: Backend, player = new FakePlayer()) {
  player.load({ balance: 250.5, phone: "49123" });
  const payments = new PaymentPageController(new FakePhone().preferences, player as never);
  const withdrawal = new WithdrawalController(
    backend,
    new CmsSettingsService(new HttpClient()),
    player,
    payments,
    {
      terms: { ensureTermsAccepted: async () => true },
      sms: { askForVerificationCode: code },
      confirmations: new ActionConfirmationService(backend, player),
    },
  );
  withdrawal.start();
  return withdrawal;
}

/**
 * Choosing the payment system comes first, since the form belongs to the chosen system. A second
 * call in a test therefore stands for a player who has moved on to another form.
 */
function fillIn(withdrawal: WithdrawalController, amount: string, more: JsonObject = {}) {
  withdrawal.choose(parsePaymentSystem({ ...card, ...more }));
  const [field] = withdrawal.chosen.form!.fields;
  withdrawal.chosen.form!.setValue(field!.field, amount);
}

/**
 * The first argument decides whether the backend is asked for a fee before the real order goes
 * out.
 */
const setSite = (withdraw_precheck: boolean, options: JsonObject = {}) =>
  setSiteConfigJson({
    partner: { base_url: { android: "brand.test" } },
    payments: { withdraw_precheck },
    options,
  });

const on = { enabled: true };
const sms = { ...on, values: { withdrawal: on } };
/**
 * Each level carries its own "enabled" flag, from the security settings down to the withdrawal
 * itself.
 */
const withCodes = {
  user_profile_settings: { security: { ...on, values: { sms_confirmation: sms } } },
};

/**
 * Moves the fake clock by nothing, which still runs the promise callbacks and the timers that are
 * due now.
 */
const settle = () => vi.advanceTimersByTimeAsync(0);

const isShown = (title: string) => alertQueue.alerts.some((alert) => alert.title === title);

/**
 * Takes the newest alert with that title. If no such alert or button exists, this throws, so a
 * press also checks that the player could have made it. A button without a handler just closes the
 * alert.
 */
function press(title: string, label: string) {
  const alert = alertQueue.alerts.findLast((open) => open.title === title)!;
  alertQueue.close(alert);
  alert.actions.find((action) => action.label === label)!.onPressed?.();
}

const feeTitle = "WALLET.WITHDRAWAL_REQUEST.TAX_TITLE";
const yes = "WALLET.WITHDRAWAL_REQUEST.SUCCESS_BUTTON";
const no = "WALLET.WITHDRAWAL_REQUEST.CANCEL_BUTTON";

/**
 * Fits the default amount of begin: 5 % of 50 is 2.5, which leaves 47.5 for the player.
 */
const feeAnswer = { Data: { CommissionPercentage: 5, TransferableAmount: 47.5 } };

// Fees are asked for by default; tests about other things switch that off with setSite(false).
beforeEach(() => {
  setCurrentCurrency("EUR");
  setSite(true);
  code.mockReset();
});

afterEach(() => alertQueue.reset());

/**
 * Opens a filled-in form that is ready to submit. The limit of 200.5 is lower than both the
 * balance of 250.5 and the card's maximum of 500, so it is the one that binds. What was sent so
 * far is dropped at the end, so that a test sees just the commands it causes itself.
 */
function begin(amount = "50") {
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const withdrawal = openWithdrawal(backend, player);
  fillIn(withdrawal, amount);
  backend.answer("GET_CLIENT_WITHDRAWABLE_BALANCE", { details: { Limit: 200.5 } });
  backend.takeSent();
  return { backend, withdrawal, player };
}

test("the player agrees to the fee before anything is ordered, and is busy till then", async () => {
  const { backend, withdrawal } = begin();
  withdrawal.submit();
  await settle();
  backend.answer("MAKE_WITHDRAWAL", feeAnswer);
  await settle();
  expect(alertQueue.alerts.at(-1)?.subtitle).toContain("TAX_SUB_TITLE");
  // The fee alert is still open here, so this second submit must not add an order to the list
  // checked below.
  withdrawal.submit();
  await settle();
  press(feeTitle, yes);
  await settle();
  const sent = backend
    .takeSent()
    .map(({ params }) => params as { amount: string; payee: JsonObject });
  // The same amount goes out twice: first as a question about the fee, marked with precheck, then
  // without the mark as the real order.
  expect(sent.map(({ amount, payee }) => [amount, payee.precheck])).toEqual([
    ["50", true],
    ["50", undefined],
  ]);
  backend.answer("MAKE_WITHDRAWAL", { method: "message" });
  await settle();
  expect(isShown("WALLET.WITHDRAWAL_REQUEST.SUCCESS_TITLE")).toBe(true);
  expect(withdrawal.isBusy).toBe(false);
  withdrawal.dispose();
});

// The same kind of answer means two things. Without a precheck it ends the withdrawal, even if it
// names a transferable amount. With one, "47.5" as a text has to lead to the fee alert just as the
// number would.
test.each([
  ["nobody asks first, the fee is that of the withdrawal", false, 47.5, "SUCCESS_TITLE"],
  ["the backend writes numbers as texts, the fee is still asked for", true, "47.5", "TAX_TITLE"],
])("where %s", async (_where, hasFees, TransferableAmount, title) => {
  setSite(hasFees);
  const { backend, withdrawal } = begin();
  withdrawal.submit();
  await settle();
  backend.answer("MAKE_WITHDRAWAL", { method: "message", Data: { TransferableAmount } });
  await settle();
  expect(isShown(`WALLET.WITHDRAWAL_REQUEST.${title}`)).toBe(true);
  alertQueue.reset();
  await settle();
  withdrawal.dispose();
});

test("who doesn't want the fee has ordered nothing, and reads no error", async () => {
  const { backend, withdrawal } = begin();
  withdrawal.submit();
  await settle();
  backend.answer("MAKE_WITHDRAWAL", feeAnswer);
  await settle();
  press(feeTitle, no);
  await settle();
  // The one command is the precheck. Refusing the fee adds no order and no alert, and the form can
  // be used again.
  expect([backend.takeSent().length, alertQueue.alerts, withdrawal.isBusy]).toEqual([1, [], false]);
  withdrawal.dispose();
});

test("who agrees to the fee while the app doesn't know the account orders nothing, and is told", async () => {
  const { backend, withdrawal } = begin();
  withdrawal.submit();
  await settle();
  backend.answer("MAKE_WITHDRAWAL", feeAnswer);
  await settle();
  // Drops the precheck, so that the list below holds only what is sent after the player agrees.
  backend.takeSent();
  setIsAccountKnown(false);
  press(feeTitle, yes);
  await settle();
  expect([backend.takeSent(), withdrawal.isBusy]).toEqual([[], false]);
  expect(isShown("WALLET.WITHDRAWAL_REQUEST.WITHDRAW_ERROR")).toBe(true);
  withdrawal.dispose();
});

// Each row gives something that happens between the precheck and its answer: the form goes away,
// or 40 seconds pass. In both cases the fee can't be put to the player any more.
test.each([
  [
    "the player has left the form",
    (open: ReturnType<typeof begin>) => open.withdrawal.chosen.leave(),
  ],
  ["the answer comes too late", () => vi.advanceTimersByTime(40_000)],
])("a fee isn't taken for the withdrawal when %s", async (_when, goWrong) => {
  const open = begin();
  open.withdrawal.submit();
  await settle();
  goWrong(open);
  await settle();
  open.backend.answer("MAKE_WITHDRAWAL", feeAnswer);
  await settle();
  expect(isShown("WALLET.WITHDRAWAL_REQUEST.FEE_UNKNOWN.TITLE")).toBe(true);
  expect(isShown("WALLET.WITHDRAWAL_REQUEST.SUCCESS_TITLE")).toBe(false);
  open.withdrawal.dispose();
});

test("who has left the form reads that nothing was paid out when the backend wants to know more", async () => {
  const { backend, withdrawal } = begin();
  withdrawal.submit();
  await settle();
  withdrawal.chosen.leave();
  // The backend answers with another form to fill in, but the player has left, so the failure
  // alert has to appear instead.
  backend.answer("MAKE_WITHDRAWAL", { method: "formDraw", fields: [] });
  await settle();
  expect(isShown("WALLET.WITHDRAWAL.FAILED_ALERT.TITLE")).toBe(true);
  withdrawal.dispose();
});

test("cash isn't ordered before the shops are known, and goes to the one that is shown", async () => {
  setSite(false);
  const { backend, withdrawal } = begin();
  // Submits and returns the shop of each order that went out. An empty list means that nothing was
  // ordered.
  const order = async () => {
    withdrawal.submit();
    await settle();
    const orders = backend.takeSent().filter(({ command }) => command === "withdraw_v2");
    return orders.map(({ params }) => (params as { payee: JsonObject }).payee.office_id);
  };
  withdrawal.load();
  fillIn(withdrawal, "50", { hasDudShops: true });
  // The array is built from left to right, so isReady is read before the attempt to order. The
  // shops haven't been answered yet, and the submit must send nothing.
  expect([withdrawal.isReady, await order()]).toEqual([false, []]);
  backend.refuse("GET_DUD_SHOPS");
  expect([withdrawal.isReady, await order()]).toEqual([false, []]);
  // After the refusal, the shops have to be asked for again before the next answer can arrive.
  withdrawal.shops.load();
  // The ids are the positions: Quay is 0 and Lane is 1. The order below carries "1", so it goes to
  // Lane, although Quay comes first in the answer.
  const shops = ["Quay", "Lane"].map((address, id) => ({ id, address }));
  backend.answer("GET_DUD_SHOPS", { result: { cities: [{ betshops: shops }] } });
  expect([withdrawal.isReady, await order()]).toEqual([true, ["1"]]);
  withdrawal.dispose();
});

test.each([
  ["personal number", "DEPOSIT.PERSONAL_ID_CHECK.TITLE", { personal_id: "" }],
  ["phone number", "USER.SMS_CONFIRMATION.PHONE_ALERT.TITLE", { phone: "" }],
])(
  "without the %s that it needs, a withdrawal stays, and the player is told",
  async (_what, title, missing) => {
    setSite(false, withCodes);
    // Keeps the options that ask for SMS codes and replaces the payment settings, so one setup
    // serves both rows.
    setSiteConfigJson({ ...siteConfigJson(), payments: { client_id_required: true } });
    const { backend, withdrawal, player } = begin();
    // The missing value is spread last and wins over "77". In the phone row the personal number is
    // thus present, and the check gets as far as the phone.
    player.change({ personal_id: "77", ...missing });
    withdrawal.submit();
    await settle();
    // 13 is the action number that prepareWithdrawal uses, so a code is wanted. In the first row
    // the check has already stopped at the personal number and doesn't depend on this answer.
    backend.answer("GET_CLIENT_CONFIRMATION_TYPES", { details: { ConfirmationTypes: [13] } });
    await settle();
    expect([isShown(title), code.mock.calls]).toEqual([true, []]);
    alertQueue.reset();
    withdrawal.dispose();
  },
);

test("what was missing in the profile is in the form once the player has added it there", () => {
  const { withdrawal, player } = begin();
  // The field is required but read-only: the player can't type it, and the form becomes valid only
  // through the profile.
  const iban = { name: "iban", type: "text", required: true, readOnly: true };
  const withdrawFormFields = [
    card.withdrawFormFields[0]!,
    { ...iban, customAttrs: { prefillFromProfile: "iban" } },
  ];
  fillIn(withdrawal, "50", { withdrawFormFields });
  const { form } = withdrawal.chosen;
  expect(form?.isValid).toBe(false);
  player.change({ iban: "DE89" });
  // The change in the profile must fill the field without losing the amount typed before.
  expect([form?.isValid, form?.amount?.toString()]).toEqual([true, "50"]);
  // The amount isn't among the collected fields.
  expect(form?.collect()).toEqual({ iban: "DE89" });
  withdrawal.dispose();
});

test("a player who wants a code for each withdrawal is asked, and the backend can check it", async () => {
  setSite(false, withCodes);
  const { backend, withdrawal } = begin();
  // The first round stands for a player who closes the code dialog, so no order goes out. The
  // second gives a code, and the one order found below carries it.
  for (const typed of [undefined, "123456"]) {
    code.mockResolvedValueOnce(typed);
    withdrawal.submit();
    await settle();
    backend.answer("GET_CLIENT_CONFIRMATION_TYPES", { details: { ConfirmationTypes: [2, 13] } });
    await settle();
  }
  const orders = backend.takeSent().filter(({ command }) => command === "withdraw_v2");
  expect(orders.map(({ params }) => params?.confirmation_code)).toEqual(["123456"]);
  withdrawal.dispose();
});

test.each([
  ["code, and reads that nothing was paid out", "7", [13], true],
  ["code, and isn't told when another player is there", "8", [13], false],
  ["look at their face", "7", [], true],
])("who has left the form is asked for no %s", async (_what, playerId, types, isTold) => {
  setSite(false, withCodes);
  // With the face check on, the last row reaches the question about the open form even though its
  // empty list of types asks for no code.
  vi.spyOn(loginValues, "confirmsActionsByFace", "get").mockReturnValue(true);
  const { backend, withdrawal } = begin();
  setCurrentUserId("7");
  withdrawal.submit();
  await settle();
  // A form is open again, but not the one that sent the order, so asking now would look as if it
  // were about the 20.
  fillIn(withdrawal, "20");
  // In the row with "8", another player is there by the time the answer comes. The alert about the
  // first player's money must not reach them.
  setCurrentUserId(playerId);
  backend.answer("GET_CLIENT_CONFIRMATION_TYPES", { details: { ConfirmationTypes: types } });
  await settle();
  expect(code).not.toHaveBeenCalled();
  const failure = "WALLET.WITHDRAWAL.FAILED_ALERT.TITLE";
  expect(alertQueue.alerts.map(({ title }) => title)).toEqual(isTold ? [failure] : []);
  withdrawal.dispose();
});

test("only who means it is counted", async () => {
  setSite(false);
  vi.spyOn(walletValues, "depositCheck", "get").mockReturnValue("confirmation");
  const logged: string[] = [];
  connectOutsideServices({
    analytics: { logEvent: (name) => void logged.push(name), setUser() {} },
  });
  const { withdrawal } = begin();
  for (const answer of ["CANCEL", "CONFIRM"]) {
    // Checked at the start of both rounds: the second time it proves that the cancelled attempt
    // wasn't logged.
    expect(logged).toEqual([]);
    withdrawal.submit();
    await settle();
    expect(alertQueue.alerts.at(-1)?.result?.amount?.text).toBe("50.00\u00a0€");
    press("WITHDRAWAL.CONFIRM_DIALOG.TITLE", `WITHDRAWAL.CONFIRM_DIALOG.${answer}_BUTTON`);
    await settle();
  }
  expect(logged).toEqual(["withdraw_click_wallet"]);
  withdrawal.dispose();
  vi.restoreAllMocks();
});

// The second value lists the pages that may open. A player who is still on the form is led to the
// withdrawals; one who has gone on to a game stays there.
test.each([
  ["WithdrawalMakeMethod", ["WithdrawalPage"]],
  ["CasinoGamePage", []],
])("who looks at %s when a withdrawal is on its way finds %j next", async (name, found) => {
  setSite(false);
  const close = vi.spyOn(closing, "closePage").mockReturnValue();
  const open = vi.spyOn(opening, "openPage").mockResolvedValue(undefined);
  vi.spyOn(topPages, "readTopPage").mockReturnValue({ key: "", params: { name } } as never);
  const { backend, withdrawal } = begin();
  withdrawal.submit();
  await settle();
  backend.answer("MAKE_WITHDRAWAL", { status: "pending_message", message: "Wait" });
  await settle();
  expect(isShown("WALLET.PENDING_MESSAGE_ALERT.TITLE")).toBe(true);
  expect(close).toHaveBeenCalledWith("WithdrawalMakeMethod");
  // Flattening joins the arguments of all calls, so this checks the page's name and also that it
  // was opened once at most.
  expect(open.mock.calls.flat()).toEqual(found);
  expect(withdrawal.opensWithRequests).toBe(true);
  withdrawal.dispose();
  vi.restoreAllMocks();
});

test.each([
  ["WithdrawalMakeMethod", ["WithdrawalPage"]],
  ["CasinoGamePage", []],
  // This page also serves deposits.
  ["PaymentWebPage", []],
])("who looks at %s when a withdrawal is done finds %j next", async (name, found) => {
  setSite(false);
  const root = vi.spyOn(roots, "closeDrawerAndPopToRoot").mockReturnValue();
  const open = vi.spyOn(opening, "openPage").mockResolvedValue(undefined);
  vi.spyOn(topPages, "readTopPage").mockReturnValue({ key: "", params: { name } } as never);
  const { backend, withdrawal } = begin();
  withdrawal.submit();
  await settle();
  backend.answer("MAKE_WITHDRAWAL", { method: "message" });
  await settle();
  // Going back to the root belongs to opening the page: both happen once for the form and not at
  // all for the other pages.
  expect(root).toHaveBeenCalledTimes(found.length);
  expect(open.mock.calls.flat()).toEqual(found);
  withdrawal.dispose();
  vi.restoreAllMocks();
});

// The limit itself is allowed: 200.50 passes and one cent more fails, although the balance and the
// card's maximum would both cover 200.51.
test("no more can be ordered than may leave", () => {
  const { withdrawal } = begin("200.50");
  const { form } = withdrawal.chosen;
  expect(form?.isValid).toBe(true);
  form?.setValue(form.fields[0]!.field, "200.51");
  expect(form?.isValid).toBe(false);
  withdrawal.dispose();
});

test("withdrawals are followed, and taken back while the list says so", () => {
  const { backend, withdrawal, player } = begin();
  const { requests } = withdrawal;
  const { list } = requests;
  // Called without arguments, it answers with an empty list, which is a valid answer and not an
  // error.
  const answer = (...request: JsonObject[]) =>
    backend.answer("GET_WITHDRAWALS_REQUESTS", {
      result_status: "OK",
      withdrawal_requests: { request },
    });
  list.load();
  answer({ id: 7, amount: 50, is_cancelable: true });
  const payments = orderedPayments();
  requests.cancel(7);
  // The first cancellation has no answer yet, so this repeat must send nothing; the commands below
  // hold a single "withdraw_cancel".
  requests.cancel(7);
  backend.answer("WITHDRAWAL_REQUEST_CANCEL");
  expect(backend.takeSent().map(({ command }) => command)).toEqual([
    "get_withdrawals",
    "withdraw_cancel",
    "get_withdrawals",
  ]);
  // Refuses the reload that follows the cancellation. The list then has an error but keeps its
  // row, already marked as cancelled with status -1, so the player can't take it back again.
  backend.refuse("GET_WITHDRAWALS_REQUESTS");
  expect([requests.isBusy(7), list.status]).toEqual([false, "error"]);
  expect(list.value).toMatchObject([{ id: 7, status: -1, isCancelable: false }]);
  // The accepted cancellation raises the count of ordered payments by one, even though the reload
  // failed.
  expect(orderedPayments()).toBe(payments + 1);

  // A list that can't be read isn't an empty one.
  list.load();
  backend.answer("GET_WITHDRAWALS_REQUESTS", { result_status: "FAILED" });
  expect([list.status, takeErrors().length]).toEqual(["error", 1]);
  list.load();
  answer();
  expect([list.status, list.value]).toEqual(["loaded", []]);

  // An order without an answer has been booked after all.
  const stopWatching = list.watch();
  answer();
  // While the list is watched, a new balance makes it ask again; the next answer is for that
  // question.
  player.change({ balance: 200.5 });
  answer({ id: 8, amount: 50 });
  expect(list.value).toMatchObject([{ id: 8 }]);
  stopWatching();
  withdrawal.dispose();
});

test("no cent is lost between what is typed, sent, booked and shown", async () => {
  setSite(false);
  const world = new World();
  const player = world.players.get("demo")!;
  // Enough for all rounds: 350 withdrawals of less than 200 euros come to less than 70,000.
  player.book(1_000_000, "by hand");
  const random = world.random("amounts");
  const connection = Object.assign(world.connect(), { player });
  const { backend, withdrawal } = begin();
  for (let tries = 0; tries < 350; tries++) {
    // Gives 2000 to 19999 cents, that is 20.00 to 199.99 euros. This stays within the card's
    // minimum of 20 and the limit of 200.5.
    const cents = 2000 + Math.floor(random.next() * 18_000);
    // Dividing drops trailing zeros: 2050 cents are typed as "20.5", have to be booked as -20.5
    // and shown as "20.50".
    fillIn(withdrawal, String(cents / 100));
    withdrawal.submit();
    await settle();
    const order = backend.takeSent().find(({ command }) => command === "withdraw_v2");
    // Hands the parameters that the app really sent to the sandbox's own command, so the booking
    // depends on them and not on the test's number.
    world.commands.get("withdraw_v2")!(order!.params!, connection);
    backend.answer("MAKE_WITHDRAWAL", { method: "message" });
    await settle();
    const shown = alertQueue.alerts.at(-1)?.result?.amount?.text;
    const booked = player.movements.at(-1)?.amount;
    const written = (cents / 100).toFixed(2);
    expect([booked, shown]).toEqual([-cents / 100, `${written}\u00a0€`]);
  }
  withdrawal.dispose();
});

/**
 * Counts the demo player's bookings whose description matches, which shows whether money moved
 * once, twice or not at all.
 */
const movements = ({ players }: World, pattern: RegExp) =>
  players.get("demo")!.movements.filter(({ what }) => pattern.test(what)).length;

test.each([
  ["nobody asks for a fee", false, false],
  ["there is a fee", true, false],
  ["the player has read of the fee", true, true],
])("whatever goes wrong, money leaves once when %s", async (_when, hasFees, isAsked) => {
  setSite(hasFees);
  await faultTest({
    command: "withdraw_v2",
    async start(backend) {
      const withdrawal = openWithdrawal(backend);
      fillIn(withdrawal, "50");
      // In the last row the first submit happens here, so that the fee can be on the screen before
      // the first tap.
      if (isAsked) withdrawal.submit();
      await vi.advanceTimersByTimeAsync(10);
      return {
        // Acts like a player who presses what is there: the fee's button if its alert is open,
        // otherwise the form's.
        tap: () => (isShown(feeTitle) ? press(feeTitle, yes) : withdrawal.submit()),
        isToldDone: () => isShown("WALLET.WITHDRAWAL_REQUEST.SUCCESS_TITLE"),
        dispose: () => withdrawal.dispose(),
      };
    },
    countDone: (world) => movements(world, /^withdrawal \d+ by/),
  });
});

test("whatever goes wrong, a withdrawal is taken back once", async () => {
  setSite(false);
  await faultTest({
    command: "withdraw_cancel",
    async start(backend) {
      const withdrawal = openWithdrawal(backend);
      // There has to be a withdrawal before one can be taken back, so this one is ordered and then
      // read from the list for its id.
      fillIn(withdrawal, "50");
      withdrawal.submit();
      await vi.advanceTimersByTimeAsync(10);
      withdrawal.requests.list.load();
      await vi.advanceTimersByTimeAsync(10);
      alertQueue.reset();
      const id = withdrawal.requests.list.value[0]?.id ?? 0;
      return {
        tap: () => withdrawal.requests.cancel(id),
        isToldDone: () => withdrawal.requests.list.value[0]?.status === -1,
        dispose: () => withdrawal.dispose(),
      };
    },
    countDone: (world) => movements(world, /taken back$/),
  });
});
