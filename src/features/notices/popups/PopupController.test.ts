/*
 * Tests PopupController together with the real session controller and the real alert queue, over a
 * fake backend, a fake phone and a stubbed fetch. A test calls start with the popups that the site
 * offers, names the visible pages with see, and reads from shown what has reached the queue.
 * Calling start again plays a restart: the controllers are new, but the phone with its preferences
 * stays. The gates and the alert queue are shared by the whole module and aren't rebuilt.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { type AlertRequest, alertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import { appGate } from "@/core/navigation/appGate";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import type { CMSPopupLocation } from "./CMSPopupLocation";
import { PopupController } from "./PopupController";

const on = { enabled: true };
/**
 * The id under "notifications" makes popup 9 the question about advertising.
 */
const cms = { popups: { ...on, options: { crm: on, registration: on }, notifications: { id: 9 } } };
const home = { type: "per_page", showOnPages: ["home"] };

let phone: FakePhone;
let backend: FakeBackend;
let session: UserSessionController;
let popups: PopupController;

/**
 * Moves the fake clock by half a second, so that the stubbed answers arrive and timers due within
 * that time run.
 */
const settle = () => vi.advanceTimersByTimeAsync(500);
/**
 * Returns a function that takes these pages out of view again.
 */
const see = (...places: CMSPopupLocation[]) => popups.showPopupsForPages(places);

/**
 * Lists the titles of all alerts in the queue, also of those that aren't popups.
 */
async function shown() {
  await settle();
  return alertQueue.alerts.map(({ title }) => title);
}

/** The player presses the popup's button. */
function close() {
  // Takes the first alert only. onClosed tells the controller that the player is done with the
  // popup; closing then removes it from the queue.
  const [alert] = alertQueue.alerts;
  alert?.popup?.onClosed?.();
  if (alert) alertQueue.close(alert);
}

/** Restarts the app on the same phone. */
async function start(items: readonly object[]) {
  // Before the very first start there is nothing to dispose. Later, the old controllers must go
  // first, or they would react along with the new ones.
  popups?.dispose();
  session?.dispose();
  vi.stubGlobal("fetch", async () => Response.json({ data: items }));
  setSiteConfigJson({ cms });
  backend = new FakeBackend();
  session = new UserSessionController(backend, phone.preferences, phone.secureStore);
  popups = new PopupController(backend, session, phone.preferences);
  popups.start();
  // Opens the two gates that hold popups back during the start and the login. The "lock" gate is
  // left as the test has set it.
  appGate.set("start", false);
  appGate.set("login", false);
  await settle();
}

/**
 * Plays a whole login as player 7. The backend answers in order: the login, the profile with the
 * given extras, then the subscription "notes", through which tests push messages later.
 */
async function logIn(profile: object = {}) {
  session.start();
  session.loginWithCredentials("demo", "demo");
  backend.answer("LOGIN", { auth_token: "token", user_id: 7 });
  backend.answer("GETUSERINFO", { subid: "me", data: { profile: { 7: { id: 7, ...profile } } } });
  backend.answer("SUBSCRIBE_USER_NOTIFICATIONS", { subid: "notes", data: {} });
  await settle();
}

beforeEach(() => {
  phone = new FakePhone();
});

afterEach(() => {
  popups.dispose();
  session.dispose();
  vi.unstubAllGlobals();
});

test("popups come one after the other, on their pages, for whom they are", async () => {
  // For a guest, 2 and 5 don't fit, and 1 has no readable id. 3 belongs to the casino, since
  // "CASINO" is matched in any letter case and the unknown "nowhere" is dropped.
  await start([
    { ...home, id: "one", title: "An editor's mistake" },
    { ...home, id: 2, title: "Players", showTo: 1 },
    { id: 3, title: "Caf&eacute; &amp; bar", showOnPages: ["nowhere", "CASINO"] },
    { ...home, id: 4, title: "Guests", showTo: 2 },
    { ...home, id: 5, title: "VIPs", customProfileTypes: [12] },
    { ...home, id: 6, title: "All" },
  ]);
  // The order of the pages comes before that of the list: 4 and 6 for "home" show before 3 for
  // "casino".
  const dispose = see("home", "casino");
  expect(await shown()).toEqual(["Guests"]);
  close();
  expect(await shown()).toEqual(["All"]);
  // The pages go while "All" is still open, so closing it must not bring up 3.
  dispose();
  close();
  expect(await shown()).toEqual([]);
  see("casino");
  expect(await shown()).toEqual(["Café & bar"]);
  close();

  see("home");
  // As a player of category 12, both 2 and 5 fit. 4 is for guests, and 6 has been closed before.
  await logIn({ partner_client_category_id: 12 });
  expect(await shown()).toEqual(["Players"]);
  close();
  expect(await shown()).toEqual(["VIPs"]);
});

test("a section with popups of its own keeps none of its page's away", async () => {
  await start([{ ...home, id: 1, title: "News" }]);
  see("home");
  // There is no popup for this section, and the page around it is still in view, so "News" must
  // show.
  see("crypto_exchange");
  expect(await shown()).toEqual(["News"]);
});

test("a popup waits for the login, the lock and whatever lies over the page", async () => {
  await start([]);
  // start doesn't touch this gate, so the lock still holds when the app starts again with a popup.
  appGate.set("lock", true);
  await start([{ ...home, id: 1, title: "News" }]);
  see("home");
  expect(await shown()).toEqual([]);
  // Queued while the lock holds the popup back. Once the lock is gone, "News" still has to wait
  // until this alert is closed.
  showAlert("Your bet won");
  appGate.set("lock", false);
  expect(await shown()).toEqual(["Your bet won"]);
  close();
  expect(await shown()).toEqual(["News"]);
});

test("no popup lies over the page to which another one, or a link, has led", async () => {
  await start([
    { ...home, id: 1, title: "Pay in, get more" },
    { ...home, id: 2, title: "News" },
  ]);
  const dispose = see("home");
  await settle();
  close();
  // The page goes right after the first popup is closed, as when its button leads elsewhere.
  // "News" then has no page to lie over.
  dispose();
  expect(await shown()).toEqual([]);
  const followLink = see("home");
  expect(await shown()).toEqual(["News"]);
  // Leaving the page takes "News" off the queue without the player closing it. It doesn't count as
  // seen and returns with the next visit.
  followLink();
  expect(await shown()).toEqual([]);
  see("home");
  expect(await shown()).toEqual(["News"]);
});

// Each row has a name, the repeat time in hours, the hours that pass, and how many popups are
// expected then. With 24, a wait of 23.9 hours is too short and 24 is just enough. 0 doesn't come
// back after 1000 hours, while -1 and null come back at once.
test.each([
  ["once a phone", 0, 1000, 0],
  ["not before its time", 24, 23.9, 0],
  ["after its time", 24, 24, 1],
  ["at every start", -1, 0, 1],
  ["at every start when nothing is said", null, 0, 1],
])("comes again %s", async (_case, repeatTime, hours, times) => {
  const items = [{ ...home, id: 1, title: "News", repeatTime }];
  await start(items);
  see("home");
  await settle();
  close();
  expect(await shown()).toEqual([]);
  // Sets the clock only and runs no timers. The popup's time is judged after the restart, from
  // what the phone has stored.
  vi.setSystemTime(Date.now() + hours * 3_600_000);
  await start(items);
  see("home");
  expect(await shown()).toHaveLength(times);
});

test("a popup that the player declines stays away, unless they think again", async () => {
  // Without a repeat time, closing alone wouldn't keep the popup away, so the outcome depends on
  // the declining.
  const items = [{ ...home, id: 1, title: "News" }];
  await start(items);
  see("home");
  await settle();
  const decline = alertQueue.alerts[0]?.popup?.onDeclined;
  // The last call counts: declined and then taken back leaves the popup as it was.
  decline?.(true);
  decline?.(false);
  close();
  await start(items);
  see("home");
  expect(await shown()).toEqual(["News"]);
  alertQueue.alerts[0]?.popup?.onDeclined?.(true);
  // The id is stored as text as soon as the player declines, before the popup is closed.
  expect(phone.preferences.read("DISSMISSED_POPUPS", [])).toEqual(["1"]);
  close();
  await start(items);
  see("home");
  expect(await shown()).toEqual([]);
});

test("a popup for one player reaches no other, and goes with the login", async () => {
  await start([{ ...home, id: 1, title: "For you", type: "crm" }]);
  see("home");
  await logIn();
  // Message 55 names the popup, but for player 8, and null marks a removed message. Neither
  // concerns player 7.
  backend.push("notes", { 55: { Id: 1, ClientId: 8 }, 56: null });
  expect(await shown()).toEqual([]);
  // Here both ids come as text and must match just as numbers do.
  backend.push("notes", { 57: { Id: "1", ClientId: "7" } });
  expect(await shown()).toEqual(["For you"]);
  // The popup is still open at this point and must leave the queue together with the login.
  session.logout();
  backend.answer("LOGOUT");
  expect(await shown()).toEqual([]);
});

test("new players are welcomed once", async () => {
  const welcome = { id: 1, title: "Welcome", type: "after_registration", showTo: 1 };
  await start([welcome]);
  // A registration that fails must not bring up the welcome.
  backend.refuse("REGISTRATION");
  expect(await shown()).toEqual([]);
  backend.answer("REGISTRATION");
  expect(await shown()).toEqual(["Welcome"]);
  close();
  // After the restart the player logs in without registering, so there is nothing to welcome them
  // for.
  await start([welcome]);
  see("home");
  await logIn();
  expect(await shown()).toEqual([]);
});

test("who is logged in right after the registration is welcomed on a page with popups", async () => {
  // Neither popup names a page. The second one shows because showFixedPopupAfterRegistration asks
  // for it.
  await start([
    { id: 1, title: "Welcome", type: "after_registration", showTo: 1 },
    { id: 7836, title: "Show who you are" },
  ]);
  // Holds back the welcome, which the answer to the registration would otherwise bring up.
  appGate.set("login", true);
  backend.answer("REGISTRATION");
  popups.showFixedPopupAfterRegistration();
  await logIn();
  expect(await shown()).toEqual([]);
  // Both popups have waited through the login. They now come one after the other, the welcome
  // first.
  see("home");
  expect(await shown()).toEqual(["Welcome"]);
  close();
  expect(await shown()).toEqual(["Show who you are"]);
});

test("the question about advertising stays until its answer is saved", async () => {
  // As a "crm" popup, the question also needs a message that names it, which is pushed after the
  // login.
  await start([{ ...home, id: 9, type: "crm" }]);
  see("home");
  await logIn();
  backend.push("notes", { 57: { Id: 9, ClientId: 7 } });
  await settle();
  const [question] = alertQueue.alerts;
  expect(question?.popup).toMatchObject({ content: "consent" });
  const flags = { email: true, sms: false, push: false, phone: false, internal: false };
  // Empties the list of sent requests, so that the next call returns the consent request alone.
  backend.takeSent();
  popups.saveConsent(flags);
  expect(backend.takeSent()).toMatchObject([
    { command: "update_client_gdpr_terms", params: { subscribe_to_email: true } },
  ]);
  // The question must stay in the queue, with the refusal behind it, so that the player can try
  // again.
  backend.refuse("UPDATE_CLIENT_GDPR_TERMS");
  expect(alertQueue.alerts).toMatchObject([question, { subtitle: "refused" }]);
  popups.saveConsent(flags);
  // Without an answer for 30 seconds the request ends with a message of its own, and the question
  // still stays.
  await vi.advanceTimersByTimeAsync(30_000);
  expect(alertQueue.alerts.at(-1)?.subtitle).toBe("USER.USER_ALERTS.NO_ANSWER");

  backend.takeSent();
  popups.saveConsent(flags);
  backend.answer(backend.takeSent()[0]?.rid ?? "");
  expect(alertQueue.alerts).not.toContain(question);
  const sent = backend.takeSent();
  // Reloads the profile, which contains the saved consents.
  expect(sent.map(({ rid }) => rid)).toContain("GETUSERINFO");
  // The last request reports message 57, the one that named the popup. Its key is text in the
  // pushed list but goes out as a number.
  expect(sent.at(-1)?.params).toEqual({ notification_id: 57 });
});

test.each(["refused", "never answered"])(
  "an answer about advertising that is %s lets the player go until the next login",
  async (fate) => {
    // Not a "crm" popup this time, so the question shows after the login without any message.
    await start([{ ...home, id: 9 }]);
    see("home");
    // Guests have no account that could store the answer.
    expect(await shown()).toEqual([]);
    await logIn();
    expect(await shown()).toHaveLength(1);
    popups.saveConsent({ email: true, sms: true, push: true, phone: true, internal: true });
    expect(popups.canLeaveConsent).toBe(false);
    // Both ways must end alike: the player may leave the question though nothing was saved.
    if (fate === "refused") {
      backend.refuse("UPDATE_CLIENT_GDPR_TERMS");
      // The question is alerts[0] and the refusal alerts[1]. Closing the refusal leaves the
      // question open.
      alertQueue.close(alertQueue.alerts[1] as AlertRequest);
    } else {
      // Five seconds of silence are enough to let the player go. They needn't wait for the alert
      // that says no answer came.
      await vi.advanceTimersByTimeAsync(5000);
    }
    expect(popups.canLeaveConsent).toBe(true);
    popups.leaveConsent();
    expect(await shown()).toEqual([]);
    // Leaving isn't an answer, so the next login asks again, and at first the question can't be
    // left.
    await logIn();
    expect([await shown(), popups.canLeaveConsent]).toEqual([[expect.any(String)], false]);
  },
);
