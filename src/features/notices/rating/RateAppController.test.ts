/*
 * Checks when the rating question appears, by restarting the controller on a simulated clock. Each
 * start() moves the time on, sets the site config and builds a new RateAppController, while the
 * preferences of the one FakePhone carry launches, dates and answers over to the next start. The
 * tests then read the alert queue to see whether the question is open, press its buttons and look
 * at isOffered. The calls within a test therefore build on each other and can't be reordered.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { Json } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import { appGate } from "@/core/navigation/appGate";
import type { InstallerStore } from "@/core/platform/detectInstallerStore";
import { FakePhone } from "~tests/FakePhone";
import { takeErrors } from "~tests/reportedErrors";
import { RateAppController } from "./RateAppController";

/**
 * In ms, so that fractions work too: 0.2 days are 17,280,000 ms.
 */
const day = 86_400_000;

let phone: FakePhone;
/**
 * Kept outside the tests so that the next start, or the end of the test, can dispose the last
 * controller.
 */
let rateApp: RateAppController | undefined;

/**
 * The question waits until no overlay is open, so the timers must run before the queue is read.
 * The 500 ms also move the clock, which is far too little to matter beside the margins of 0.1 days
 * in the tests.
 */
async function titles() {
  await vi.advanceTimersByTimeAsync(500);
  return alertQueue.alerts.map(({ title }) => title);
}

/** Restarts the app, `days` after the last start. */
async function start({
  days = 0,
  version = "1.0",
  enabled = true,
  store = "googlePlay",
  minDays = 3 as Json,
} = {}) {
  rateApp?.dispose();
  // Date.now() is already the simulated time, so the days of successive starts add up.
  vi.setSystemTime(Date.now() + days * day);
  const android = {
    enabled,
    min_days: minDays,
    remind_days: 5,
    min_launches: 2,
    remind_launches: 1,
  };
  // Must come before rateApp.start(), which reads the settings once and keeps them for the whole
  // run.
  setSiteConfigJson({ features: { rate_app: { android } } });
  // An alert left open by the last run would otherwise count as asked in this one.
  alertQueue.reset();
  rateApp = new RateAppController(phone.preferences, () => store as InstallerStore, version);
  rateApp.start();
  rateApp.askWhenDue();
  return { rateApp, isAsked: (await titles()).length > 0 };
}

/** An alert closes before its button acts. */
function press(name: string) {
  // Without an alert, or without a button of that name, nothing happens, and it's the expectation
  // after it that fails. Labels are compared by their ends because they are whole translation keys
  // here, such as RATE_APP.MODAL.NO_BUTTON.
  const alert = alertQueue.alerts.at(-1);
  if (alert) alertQueue.close(alert);
  alert?.actions.find(({ label }) => label.endsWith(name))?.onPressed?.();
}

beforeEach(() => {
  phone = new FakePhone();
  appGate.set("start", false);
  appGate.set("login", false);
});

afterEach(() => rateApp?.dispose());

test("players are asked when they know the app, and again when they want to", async () => {
  // The second start, after 2.9 days, has the 2 launches but not the 3 days. The third, after 3.1
  // days, has both.
  expect(await start()).toMatchObject({ isAsked: false });
  expect(await start({ days: 2.9 })).toMatchObject({ isAsked: false });
  expect(await start({ days: 0.2 })).toMatchObject({ isAsked: true });
  // Moves the date to 5 days from now and takes 1 off the 3 launches. The next start counts 3
  // again, so only the date holds the question back: not after 4.9 days, but after 5.1.
  press("LATER_BUTTON");
  expect(await start({ days: 4.9 })).toMatchObject({ isAsked: false });
  expect(await start({ days: 0.2 })).toMatchObject({ isAsked: true });
});

test("a setting that makes no sense has its usual value, and the others stand", async () => {
  // The usual value is 7 days, so the question is still missing after 6.9 days and comes after
  // 7.1. Each of the three starts reads the settings anew and reports the bad one.
  await start({ minDays: "a week" });
  expect(await start({ minDays: "a week", days: 6.9 })).toMatchObject({ isAsked: false });
  expect(await start({ minDays: "a week", days: 0.2 })).toMatchObject({ isAsked: true });
  expect(takeErrors()).toHaveLength(3);
});

test("who has said no is asked again after an update alone", async () => {
  await start();
  const first = await start({ days: 4 });
  press("NO_BUTTON");
  expect(first.rateApp.isOffered).toBe(false);
  expect(await start({ days: 100 })).toMatchObject({ isAsked: false });
  // The new version clears the answer in memory only. As nobody reacts to the question, the next
  // start with the same version reads the stored "no" again.
  expect(await start({ version: "1.1" })).toMatchObject({ isAsked: true });
  expect(await start({ version: "1.1" })).toMatchObject({ isAsked: false });
});

test("the question comes once, on the main pages, when nothing else is asked", async () => {
  await start();
  // The second launch is enough, but no days have passed, so this run hasn't asked yet. The clock
  // is then moved by hand, since another start() would create a new controller.
  const { rateApp } = await start();
  vi.setSystemTime(Date.now() + 4 * day);
  showAlert("Protect the app?");
  const dispose = rateApp.askWhenDue();
  expect(await titles()).toEqual(["Protect the app?"]);
  press("OK");
  // Disposed before the timers run again: the closed alert would have made way for the question.
  dispose();
  expect(await titles()).toEqual([]);

  rateApp.askWhenDue();
  expect(await titles()).toEqual(["RATE_APP.MODAL.TITLE"]);
  // A new language remounts the main pages.
  rateApp.askWhenDue();
  // Closing the alert lets the second request go ahead, and it must not ask again in this run.
  press("NO_BUTTON");
  expect(await titles()).toEqual([]);
});

test("the menu offers it to those who can and may", async () => {
  expect((await start({ enabled: false })).rateApp.isOffered).toBe(false);
  expect((await start({ store: "sideload" })).rateApp.isOffered).toBe(false);
  // Offered on the first start already: the menu item doesn't depend on days or launches.
  const { rateApp } = await start();
  expect(rateApp.isOffered).toBe(true);
  rateApp.showRateAppDialog();
  // Leaving without an answer hides the item for this run only, because the next start takes
  // isEnabled from the settings again.
  alertQueue.alerts[0]?.onLeft?.();
  expect(rateApp.isOffered).toBe(false);
  expect((await start()).rateApp.isOffered).toBe(true);
});
