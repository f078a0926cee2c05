/*
 * Runs the payment controller and its page against a fake phone and backend, from the backend's
 * answer to the counted result. `answer` feeds the controller, and `openPage` also renders the
 * page, whose navigation callback the tests then call with URLs as a web view would. Links from
 * outside come in through `handleAppLink`. Effects are read from the alert queue, the opened
 * pages, `left` for URLs that leave the app, and `counted` for analytics events. These variables
 * are shared by the tests and set anew before each one.
 */
import { act, cleanup } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { webPlaces } from "@/core/config/webPlaces";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { handleAppLink } from "@/core/links/handleAppLink";
import { appGate } from "@/core/navigation/appGate";
import { navigator } from "@/core/navigation/openPage";
import * as external from "@/core/platform/openExternalUrl";
import { connectOutsideServices } from "@/core/platform/outsideServices";
import { accountSwitch } from "@/core/session/accountSwitch";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { UserSessionController } from "@/features/auth/UserSessionController";
import * as appBar from "@/page_frame/app_bar/MainAppBar";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import { watchWebFrame } from "~tests/watchWebFrame";
import { buildWalletReturnUrl, type PaymentStatus } from "../payments/buildWalletReturnUrl";
import { parsePaymentSystem } from "../payments/PaymentSystemModel";
import { unknownPaymentPrompts } from "../payments/unknownPaymentPrompts";
import { PaymentFrame } from "./components/PaymentFrame";
import { PaymentPageController } from "./PaymentPageController";

/**
 * `card` is paid on a page in the app. `bank` is listed in `open_in_browser_payments_id` below, so
 * its payments continue outside. `endsOnSite` is one of the ids whose pages end on the partner's
 * site.
 */
const card = 47;
const bank = 68;
const endsOnSite = 9372;

let phone: FakePhone;
let session: UserSessionController;
let payments: PaymentPageController;
let pages: ReturnType<typeof watchPages>;
let frame: ReturnType<typeof watchWebFrame>;
let close: ReturnType<typeof vi.fn<() => void>>;
let left: string[];
let counted: unknown[];

/**
 * A count of "0" makes one successful deposit record two events: the first deposit and the deposit
 * itself.
 */
const order = (paymentId: number, amount = "50", direction: "deposit" | "withdrawal" = "deposit") =>
  ({ paymentId, direction, amount, currency: "EUR", count: "0" }) as const;

/**
 * Always the return link of the default order, a deposit of 50 EUR, whatever amount the test has
 * ordered.
 */
const wayBack = (paymentId: number, status: PaymentStatus = "success") =>
  buildWalletReturnUrl(order(paymentId), status);

/**
 * Also serves as a restart. The new controller gets the same phone preferences, so payments stored
 * for the way outside survive, while pages held only in memory are gone.
 */
function startApp() {
  payments?.dispose();
  payments = new PaymentPageController(phone.preferences, session);
  payments.start();
}

/** Passes a backend's answer to the controller, and records what happens to the form. */
function answer(
  data: JsonObject,
  payment: Parameters<typeof buildWalletReturnUrl>[0] = order(card),
  isAwaited = true,
) {
  // Keeps the callbacks in the order they came. An `undefined` entry means that `onDone` was
  // called without a message.
  const heard: (string | undefined)[] = [];
  const method = parsePaymentSystem({ paymentId: payment.paymentId, displayName: "Card" });
  payments.handlePaymentAnswer(data, method, payment, {
    isAwaited: () => isAwaited,
    onDone: (message) => heard.push(message),
    onOrdered: () => heard.push("ordered"),
    leaveForm: () => heard.push("left"),
    prompt: unknownPaymentPrompts.deposit,
  });
  // The array stays live: a "left" that comes with a later success still shows up in it.
  return heard;
}

/**
 * `data` is spread last, so a test can override the URL or the method. Letting a second pass
 * inside `act` runs pending timers and their updates before a test reads `frame.props`.
 */
async function openPage(paymentId = card, data: JsonObject = {}) {
  answer({ action: "https://pay.test/now", method: "GET", ...data }, order(paymentId));
  renderWith([payments], <PaymentFrame payment={payments.shown!} close={close} />);
  await act(() => vi.advanceTimersByTimeAsync(1000));
}

const titles = () => alertQueue.alerts.map(({ title }) => title);

beforeEach(() => {
  // The partner's host decides which web addresses count as a return from a payment, so it has to
  // be set before a link is built or read.
  setSiteConfigJson({
    partner: { base_url: { android: "brand.test" } },
    payments: { open_in_browser_payments_id: [bank] },
  });
  // Without a user id, a result link would be kept for later instead of being settled.
  setCurrentUserId("7");
  vi.spyOn(webPlaces, "paymentBankUrl", "get").mockReturnValue("https://bank.test/app");
  vi.spyOn(appBar, "MainAppBar").mockReturnValue(null as never);
  left = [];
  // Only records the URL. The failure callback that the controller passes along is never called
  // here.
  vi.spyOn(external, "openExternalUrl").mockImplementation((url) => void left.push(url));
  counted = [];
  // Keeps names that end in "deposit", and "withdraw" itself. Events such as the opening of the
  // page would otherwise disturb the exact comparisons.
  const logEvent = (name: string, { amount }: { amount?: unknown }) =>
    /deposit$|^withdraw$/.test(name) && counted.push([name, amount]);
  connectOutsideServices({ analytics: { logEvent, setUser() {} } });
  phone = new FakePhone();
  session = new UserSessionController(new FakeBackend(), phone.preferences, phone.secureStore);
  pages = watchPages();
  vi.spyOn(navigator, "canGoBack").mockReturnValue(false);
  frame = watchWebFrame();
  close = vi.fn();
  // Has to come last: the controller is built from the phone and the session created above.
  startApp();
});

// Unmounting comes first, because the page's cleanup calls `leavePage` on the controller, which in
// turn reloads the user through the session.
afterEach(() => {
  cleanup();
  payments.dispose();
  session.dispose();
  vi.restoreAllMocks();
});

/**
 * The first parameter follows "&" instead of "?". `readPaymentResult` splits at both, so status,
 * type and id are still read.
 */
const wayBackToApp = "dud://app/app_wallet/info&status=success&paymentType=deposit&paymentId=68";

/**
 * What a single success of the default order records, in this order.
 */
const paid = [
  ["first_deposit", "50"],
  ["deposit", "50"],
];

/**
 * The form is told to close before the player is asked to check, so that they don't order twice.
 */
const inDoubt = { heard: ["ordered"], alerts: ["WALLET.DOUBT.DEPOSIT"] };

// Each row has an answer, what should follow, and optionally a method id. Anything left out of the
// expectation must not happen. In the GET row, "iframe" counts as GET: the parameters go before
// "#top", the signed part keeps its escapes, 0 is sent, and the field without a value is dropped.
// An error wins over any status, so "finish_status" with `error: true` is a failure.
test.each<[string, JsonObject, { page?: object; heard?: unknown[]; alerts?: string[] }, number?]>([
  [
    "GET",
    {
      action: "https://pay.test/x?sign=a%2Fb%3D#top",
      method: "iframe",
      fields: [{ name: "b", value: "x y&z" }, { name: "n", value: 0 }, { name: "none" }],
    },
    { page: { url: "https://pay.test/x?sign=a%2Fb%3D&b=x%20y%26z&n=0#top" } },
  ],
  [
    "POST",
    { action: "https://pay.test/x?", method: "POST", fields: [{ name: "a", value: 1 }] },
    { page: { url: "https://pay.test/x?", form: "a=1" } },
  ],
  [
    "pending",
    { status: "pending_message", message: "Wait" },
    { heard: ["ordered"], alerts: ["WALLET.PENDING_MESSAGE_ALERT.TITLE"] },
  ],
  [
    "refused",
    { action: "https://pay.test", error: "no" },
    { alerts: ["WALLET.DEPOSIT.FAILED_ALERT.TITLE"] },
  ],
  [
    "refused without words",
    { status: "finish_status", error: true },
    { alerts: ["WALLET.DEPOSIT.FAILED_ALERT.TITLE"] },
  ],
  ["done", { status: "finish_status", error: false }, { heard: [undefined] }],
  [
    "done with a word",
    { action: "https://pay.test", method: "message", message: "Hi" },
    { heard: ["Hi"] },
  ],
  [
    "done without its page",
    { action: "https://pay.test", method: "GET" },
    { heard: [undefined] },
    706,
  ],
  ["no address", { method: "GET", fields: [] }, inDoubt],
  ["a script", { action: "javascript:alert(1)" }, inDoubt],
])("an answer: %s", (_name, data, { page, heard = [], alerts = [] }, paymentId = card) => {
  expect(answer(data, order(paymentId))).toEqual(heard);
  expect(payments.shown?.page).toEqual(page);
  expect(pages.opened.map(({ name }) => name)).toEqual(page ? ["PaymentWebPage"] : []);
  expect(titles()).toEqual(alerts);
});

// A cancel is silent, and a failure alerts but leaves the payment open, so the later success still
// counts.
test("what is paid on a page in the app counts once, at the ordered amount", async () => {
  await openPage();
  const go = frame.props.onNavigate!;
  expect(go("https://pay.test/code", true)).toBe(true);
  go(wayBack(card, "cancel"), true);
  go(wayBack(card, "fail"), true);
  expect([titles(), counted]).toEqual([["WALLET.DEPOSIT.FAILED_ALERT.TITLE"], []]);
  // On its own page, a result is matched by id and direction only. The events take the stored
  // order's amount, so 5000 in the URL still counts as 50. This first success closes the payment,
  // and the two that follow find nothing open.
  go(wayBack(card).replace("amount=50", "amount=5000"), true);
  go(wayBack(card), true);
  handleAppLink(wayBack(card));
  expect(counted).toEqual(paid);
});

test.each([card, bank])("a payment that succeeds ends its form and its page (%i)", async (id) => {
  const heard = answer({ action: "https://pay.test/now", method: "GET" }, order(id));
  const page = payments.shown;
  if (page) renderWith([payments], <PaymentFrame payment={page} close={close} />);
  await act(() => vi.advanceTimersByTimeAsync(1000));
  // The check stands at the start of each round, so the second one runs after the failure: neither
  // form nor page may have ended by then.
  for (const status of ["fail", "success"] as const) {
    expect([heard, close.mock.calls]).toEqual([[], []]);
    act(() => {
      if (page) frame.props.onNavigate!(wayBack(id, status), true);
      else handleAppLink(wayBack(id, status));
    });
  }
  // A payment outside has no page in the app, so only its form is left.
  expect([heard, close.mock.calls.length]).toEqual([["left"], page ? 1 : 0]);
});

test.each([card, bank])("who is in a game by now is asked before they're led away (%i)", (id) => {
  // Adds up both ways out, so the same expectations fit a page in the app and a URL in the
  // browser.
  const opened = () => pages.opened.length + left.length;
  const ask = () => answer({ action: "https://pay.test/now", method: "GET" }, order(id), false);
  ask();
  expect([titles(), opened()]).toEqual([["WALLET.GO_ON.DEPOSIT"], 0]);
  const [question] = alertQueue.alerts;
  // Stands for an account switch that waits for this order. Going on has to turn it off.
  accountSwitch.setUnderWay(true);
  alertQueue.close(question!);
  question?.actions[0]?.onPressed?.();
  // Who goes on stays in the account that they pay from.
  expect([opened(), accountSwitch.isUnderWay]).toEqual([1, false]);
  // A second question is left unanswered. The logout must remove it, or a tap could lead on to a
  // payment of the former account.
  ask();
  session.clearSession();
  expect(titles()).not.toContain("WALLET.GO_ON.DEPOSIT");
});

test("a payment in the browser outside counts once, even when the app has ended meanwhile", () => {
  answer({ action: "https://pay.test/now", method: "GET" }, order(bank));
  expect(left).toEqual(["https://pay.test/now"]);
  // The new controller knows the payment only from the phone's storage.
  startApp();
  // While another player is logged in, the link must not count, and must not use up the payment
  // either.
  setCurrentUserId("8");
  handleAppLink(wayBack(bank));
  setCurrentUserId("7");
  expect(counted).toEqual([]);
  // The added "status=ok" changes nothing, since the first value of a name counts. The plain link
  // after it finds the payment already settled.
  handleAppLink(`${wayBack(bank)}?status=ok`);
  handleAppLink(wayBack(bank));
  expect(counted).toEqual(paid);
});

test.each([
  ["7", paid],
  ["8", []],
])("a result that starts the app waits for a late login, and player %s hears %j", (id, heard) => {
  // A remembered login. Without it, `start` would take the missing user id for a logout and forget
  // the stored payment.
  phone.preferences.save("user_id", "7");
  answer({ action: "https://pay.test/now", method: "GET" }, order(bank));
  setCurrentUserId();
  startApp();
  appGate.set("start", false);
  appGate.set("login", false);
  handleAppLink(wayBack(bank));
  // Waiting results are kept by address, so the cancel doesn't displace the success that came
  // before it.
  handleAppLink(wayBack(bank, "cancel"));
  expect(counted).toEqual([]);
  // The user id is what the waiting results still lacked. Player 8 gets nothing, because the
  // payment was ordered by player 7.
  setCurrentUserId(id);
  appGate.set("login", false);
  expect(counted).toEqual(heard);
});

test("who gives up in their bank's app is told so once, though the payment's page says so, too", async () => {
  await openPage();
  const go = frame.props.onNavigate!;
  // From here on the payment is both open in the app and stored for the way outside, so a link and
  // the page can each report its result.
  go("idramapp://pay?id=1", true);
  handleAppLink(wayBack(card, "fail"));
  // The second failure replaces the first alert, which is why one title remains.
  go(wayBack(card, "fail"), true);
  expect([titles(), counted]).toEqual([["WALLET.DEPOSIT.FAILED_ALERT.TITLE"], []]);
  go(wayBack(card), true);
  expect(counted).toEqual(paid);
});

test.each([
  ["still has its page", () => {}],
  [
    "has begun anew",
    () => {
      // Unmounting makes the old controller drop the payment from its open pages. Only the stored
      // copy is left for the new one to find.
      cleanup();
      startApp();
    },
  ],
])("who paid in their bank's app is told once, by an app that %s", async (_how, restart) => {
  await openPage();
  const go = frame.props.onNavigate!;
  go("idramapp://pay?id=1", true);
  restart();
  handleAppLink(wayBack(card));
  expect([titles(), counted]).toEqual([["WALLET.DEPOSIT.SUCCESS_ALERT.TITLE"], paid]);
  handleAppLink(wayBack(card));
  // After the restart, `go` still belongs to the old page and its controller, where the payment is
  // no longer open.
  go(wayBack(card), true);
  expect(counted).toEqual(paid);
});

// For a payment outside, the scheme of a bank's app is a valid way on. A script, the app's own
// scheme or no address at all ends in the question about the unknown outcome.
test.each([
  ["a bank's own app", "orrinbank://pay?sum=50", ["orrinbank://pay?sum=50"]],
  ["a script", "javascript:alert(1)", []],
  ["the app itself", wayBackToApp, []],
  ["nothing", "", []],
])("where the phone has to go on, it gets %s", (_name, action, opened) => {
  answer({ action, method: "GET" }, order(bank));
  expect(left).toEqual(opened);
  expect(titles()).toEqual(opened.length > 0 ? [] : ["WALLET.DOUBT.DEPOSIT"]);
});

test("of two payments with one method, what comes back from the first is none for the second", () => {
  // The orders differ only in their amount, so that is what has to tell the two links apart.
  const [first, second] = [order(bank, "20"), order(bank, "30.50")];
  for (const payment of [first, second]) answer({ action: "https://pay.test/now" }, payment);
  const link = buildWalletReturnUrl(first, "success");
  handleAppLink(link);
  handleAppLink(link);
  // Two events from one success: the repeated link has neither counted again nor settled the
  // second payment.
  expect(counted.map((event) => (event as string[])[1])).toEqual(["20", "20"]);
  handleAppLink(buildWalletReturnUrl(second, "success"));
  expect(counted.at(-1)).toEqual(["deposit", "30.50"]);
});

test("a page that another payment's has covered for a while can still be paid on", () => {
  answer({ action: "https://pay.test/first", method: "GET" }, order(card, "20"));
  const covered = payments.shown!;
  answer({ action: "https://pay.test/late", method: "GET" }, order(card, "30"));
  // Leaving the upper page clears `shown`, but the covered payment stays in the open set, which is
  // what `returnFromPage` checks.
  payments.leavePage(payments.shown!);
  payments.returnFromPage(wayBack(card), covered);
  expect(counted.at(-1)).toEqual(["deposit", "20"]);
});

test.each([
  ["the logout", () => session.clearSession()],
  [
    "the app, unless the phone remembers the login",
    () => {
      setCurrentUserId("");
      startApp();
    },
  ],
])("nothing of a payment outside stays on the phone after %s", (_when, end) => {
  // Comparing the keys before and after shows that the entry itself is gone, not just emptied.
  const before = [...phone.stored.keys()];
  answer({ action: "https://pay.test/now", method: "GET" }, order(bank));
  expect(phone.stored.size).toBe(before.length + 1);
  end();
  expect([...phone.stored.keys()]).toEqual(before);
});

test("a payment that nobody has finished for a day is over", () => {
  answer({ action: "https://pay.test/now", method: "GET" }, order(bank));
  // One hour more than a day. The late link then finds no payment, so it causes neither an event
  // nor an alert.
  vi.advanceTimersByTime(25 * 60 * 60 * 1000);
  handleAppLink(wayBack(bank));
  expect([counted, titles()]).toEqual([[], []]);
});

// The columns are the address, the method, how often the page closes and how often the app is
// left. A host that merely starts like the bank's or the partner's loads as an ordinary page, and
// the partner's site ends the page only for methods listed as ending there.
test.each([
  ["dud://app/anything", card, 1, 0],
  ["dud://apple/anything", card, 0, 0],
  ["https://pay.test/?error=501", card, 1, 0],
  ["https://www.brand.test/done", endsOnSite, 1, 0],
  ["https://brand.test.evil.test/done", endsOnSite, 0, 0],
  ["https://www.brand.test/done", card, 0, 0],
  ["idramapp://pay?id=1", card, 0, 1],
  ["https://bank.test/app?id=1", card, 0, 1],
  ["https://bank.test.evil.test/app", card, 0, 0],
])(
  "%s, with method %i, closes the page: %i, and leaves the app: %i",
  async (address, id, closes, leaves) => {
    await openPage(id);
    const loads = frame.props.onNavigate!(address, true);
    expect(loads).toBe(closes + leaves === 0 && address.startsWith("http"));
    expect([close.mock.calls.length, left.length]).toEqual([closes, leaves]);
  },
);

/** URLs by which a page or a message might try to fake a payment, or to open another app. */
function tryAll(paymentId: number): readonly string[] {
  // The entries below embed this link or alter it. For id 47, `end` is
  // "/info&status=success&paymentType=deposit&paymentId=47&amount=50".
  const good = `https://brand.test/app_wallet/info&status=success&paymentType=deposit&paymentId=${paymentId}&amount=50`;
  const end = good.slice("https://brand.test/app_wallet".length);
  // Replaces only the first occurrence of `part`, and gives one address per replacement.
  const swap = (part: string, ...others: string[]) =>
    others.map((other) => good.replace(part, other));
  return [
    // The return URL as a part of another URL
    ...["?to=", "", "#", "app_wallet", "?app_wallet="].map((at) => `https://pay.test/${at}${good}`),
    `https://pay.test/?to=${encodeURIComponent(good)}`,
    `https://pay.test/app_wallet${end}`,
    ...swap("app_wallet", "?to=/app_wallet", "#/app_wallet", "en/app_wallet", "app_wallet/../x"),
    ...swap("app_wallet", "xapp_wallet", "app_wallets", "APP_WALLET", "app_wallet%2F"),
    // Hosts that look alike, and credentials before the host
    ...swap("brand.test", "brand.test.evil.test", "evilbrand.test", "evil-brand.test"),
    ...swap("brand.test", "brand.testing", "brand.test:8443", "pay.brand.test", "br\u0430nd.test"),
    ...swap("brand.test", "evil.test\\@brand.test", "evil.test/brand.test", "evil.test?brand.test"),
    ...swap("brand.test", "brand.test@evil.test", "brand.test:443@evil.test", "a:b@brand.test"),
    // Other schemes
    ...swap("https://", "http://", "ftp://", "intent://", "dud://", "blob:https://", "javascript:"),
    ...swap("https://brand.test", "dud://apps", "dud://evil/app", "dudx://app", "dud:app"),
    ...["idramapps://pay", "x-idramapp://pay", "intent://pay#Intent;scheme=idramapp;end"],
    ...["market://details?id=x", "itms-apps://x", "tel:123", "sms:123?body=idramapp:"],
    // Payments that were never ordered
    ...swap(`=${paymentId}`, "=48", "=", "=0x2f", `=${paymentId}0`, `=${paymentId}.5`),
    ...swap("=deposit", "=withdrawal"),
    ...swap("status=success", "Status=success", "status=cancel&status=success"),
  ];
}

test("no hostile address counts as a payment or opens another app", async () => {
  answer({ action: "https://pay.test/now", method: "GET" }, order(bank));
  await openPage();
  // The bank payment has already sent its URL outside, so the list is emptied before the addresses
  // are tried.
  left = [];
  for (const address of tryAll(card)) frame.props.onNavigate!(address, true);
  expect(left).toEqual([]);
  for (const address of tryAll(card)) frame.props.onOpenWindow!(address);
  // New windows with a web address may open in the browser. Only other schemes must not get out.
  expect(left.filter((address) => !/^https?:/.test(address))).toEqual([]);
  // The real link for `card` belongs in this list, too: that payment was never stored for the way
  // outside, so a link can't settle it.
  for (const address of [...tryAll(bank), wayBack(card)]) handleAppLink(address);
  expect(counted).toEqual([]);
  // Both payments are still open: their real return URLs count.
  frame.props.onNavigate!(wayBack(card), true);
  handleAppLink(wayBack(bank));
  expect(counted).toEqual([...paid, ...paid]);
});
