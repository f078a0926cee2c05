import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import { HttpClient } from "@/core/http/HttpClient";
import { appGate } from "@/core/navigation/appGate";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import type { CMSPopupLocation } from "./CMSPopupLocation";
import { PopupController } from "./PopupController";

const on = { enabled: true };
const cms = { popups: { ...on, options: { crm: on, registration: on }, notifications: { id: 9 } } };
const home = { type: "per_page", showOnPages: ["home"] };

let phone: FakePhone;
let backend: FakeBackend;
let session: UserSessionController;
let popups: PopupController;

const shown = () => alertQueue.alerts.map(({ title }) => title);
const settle = () => vi.advanceTimersByTimeAsync(0);
const see = (...places: CMSPopupLocation[]) => popups.showPopupsForPages(places);

/** The player presses the popup's button. */
function close() {
  const [alert] = alertQueue.alerts;
  alert?.popup?.onClosed?.();
  if (alert) alertQueue.close(alert);
}

/** A new start of the app on the same phone. */
async function start(items: readonly object[]) {
  popups?.dispose();
  session?.dispose();
  vi.stubGlobal("fetch", async () => Response.json({ data: items }));
  setSiteConfigJson({ cms });
  backend = new FakeBackend();
  session = new UserSessionController(backend, phone.preferences, phone.secureStore);
  popups = new PopupController(backend, session, phone.preferences, new HttpClient());
  popups.start();
  appGate.set("start", false);
  appGate.set("login", false);
  await settle();
}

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
  await start([
    { ...home, id: "1", title: "An editor's mistake" },
    { ...home, id: 2, title: "Players", showTo: 1 },
    { id: 3, title: "Caf&eacute; &amp; bar", showOnPages: ["nowhere", "CASINO"] },
    { ...home, id: 4, title: "Guests", showTo: 2 },
    { ...home, id: 5, title: "VIPs", customProfileTypes: [12] },
    { ...home, id: 6, title: "All" },
  ]);
  const leave = see("home", "casino");
  expect(shown()).toEqual(["Guests"]);
  close();
  expect(shown()).toEqual(["All"]);
  leave();
  close();
  expect(shown()).toEqual([]);
  see("casino");
  expect(shown()).toEqual(["Café & bar"]);
  close();

  see("home");
  await logIn({ partner_client_category_id: 12 });
  expect(shown()).toEqual(["Players"]);
  close();
  expect(shown()).toEqual(["VIPs"]);
});

test("a popup waits for the login, the lock and whatever lies over the page", async () => {
  await start([]);
  appGate.set("lock", true);
  await start([{ ...home, id: 1, title: "News" }]);
  see("home");
  expect(shown()).toEqual([]);
  showAlert("Your bet won");
  appGate.set("lock", false);
  expect(shown()).toEqual(["Your bet won"]);
  close();
  expect(shown()).toEqual(["News"]);
});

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
  close();
  expect(shown()).toEqual([]);
  vi.setSystemTime(Date.now() + hours * 3_600_000);
  await start(items);
  see("home");
  expect(shown()).toHaveLength(times);
});

test("a popup that the player declines stays away, unless they think again", async () => {
  const items = [{ ...home, id: 1, title: "News" }];
  await start(items);
  see("home");
  const decline = alertQueue.alerts[0]?.popup?.onDeclined;
  decline?.(true);
  decline?.(false);
  close();
  await start(items);
  see("home");
  expect(shown()).toEqual(["News"]);
  alertQueue.alerts[0]?.popup?.onDeclined?.(true);
  expect(phone.preferences.read("DISSMISSED_POPUPS", [])).toEqual(["1"]);
  close();
  await start(items);
  see("home");
  expect(shown()).toEqual([]);
});

test("a popup for one player reaches no other, and goes with the login", async () => {
  await start([{ ...home, id: 1, title: "For you", type: "crm" }]);
  see("home");
  await logIn();
  backend.push("notes", { 55: { Id: 1, ClientId: 8 }, 56: null });
  expect(shown()).toEqual([]);
  backend.push("notes", { 57: { Id: "1", ClientId: "7" } });
  expect(shown()).toEqual(["For you"]);
  session.logout();
  backend.answer("LOGOUT");
  expect(shown()).toEqual([]);
});

test("new players are welcomed once", async () => {
  const welcome = { id: 1, title: "Welcome", type: "after_registration", showTo: 1 };
  await start([welcome]);
  backend.refuse("REGISTRATION");
  expect(shown()).toEqual([]);
  backend.answer("REGISTRATION");
  expect(shown()).toEqual(["Welcome"]);
  close();
  await start([welcome]);
  see("home");
  await logIn();
  expect(shown()).toEqual([]);
});

test("the question about advertising stays until its answer is saved", async () => {
  await start([{ ...home, id: 9, showTo: 1, type: "crm" }]);
  see("home");
  await logIn();
  backend.push("notes", { 57: { Id: 9, ClientId: 7 } });
  const [question] = alertQueue.alerts;
  expect(question?.popup).toMatchObject({ asksForConsent: true });
  const flags = { email: true, sms: false, push: false, phone: false, internal: false };
  backend.takeSent();
  popups.saveConsent(flags);
  expect(backend.takeSent()).toMatchObject([
    { command: "update_client_gdpr_terms", params: { subscribe_to_email: true } },
  ]);
  backend.refuse("UPDATE_CLIENT_GDPR_TERMS");
  expect(alertQueue.alerts).toMatchObject([question, { subtitle: "refused" }]);

  popups.saveConsent(flags);
  backend.takeSent();
  backend.answer("UPDATE_CLIENT_GDPR_TERMS");
  expect(alertQueue.alerts).not.toContain(question);
  expect(backend.takeSent()).toMatchObject([
    { command: "mark_as_read_notification", params: { notification_id: 57 } },
  ]);
});
