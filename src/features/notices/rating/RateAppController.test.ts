import { beforeEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import { appGate } from "@/core/navigation/appGate";
import type { InstallerStore } from "@/core/platform/detectInstallerStore";
import { FakePhone } from "~tests/FakePhone";
import { RateAppController } from "./RateAppController";

const day = 86_400_000;

let phone: FakePhone;

/** One more start of the app, `days` after the last one. */
function start({ days = 0, version = "1.0", enabled = true, store = "googlePlay" } = {}) {
  vi.setSystemTime(Date.now() + days * day);
  const android = { enabled, min_days: 3, remind_days: 5, min_launches: 2, remind_launches: 1 };
  setSiteConfigJson({ features: { rate_app: { android } } });
  alertQueue.reset();
  const rateApp = new RateAppController(phone.preferences, () => store as InstallerStore, version);
  rateApp.start();
  rateApp.askWhenDue();
  const isAsked = alertQueue.alerts.length > 0;
  const press = (name: string) =>
    alertQueue.alerts[0]?.actions.find(({ label }) => label.endsWith(name))?.onPressed?.();
  return { rateApp, isAsked, press };
}

beforeEach(() => {
  phone = new FakePhone();
  appGate.set("start", false);
  appGate.set("login", false);
});

test("players are asked when they know the app, and again when they want to", () => {
  expect(start().isAsked).toBe(false);
  expect(start({ days: 2.9 }).isAsked).toBe(false);
  const { isAsked, press } = start({ days: 0.2 });
  expect(isAsked).toBe(true);
  press("LATER_BUTTON");
  expect(start({ days: 4.9 }).isAsked).toBe(false);
  expect(start({ days: 0.2 }).isAsked).toBe(true);
});

test("who has said no is asked again after an update alone", () => {
  start();
  const first = start({ days: 4 });
  first.press("NO_BUTTON");
  expect(first.rateApp.isOffered).toBe(false);
  expect(start({ days: 100 }).isAsked).toBe(false);
  expect(start({ version: "1.1" }).isAsked).toBe(true);
  expect(start({ version: "1.1" }).isAsked).toBe(false);
});

test("the question waits until nothing else wants the player's attention", () => {
  start();
  vi.setSystemTime(Date.now() + 4 * day);
  const { rateApp } = start({ enabled: true });
  alertQueue.reset();
  showAlert("Your bet won");
  rateApp.askWhenDue();
  expect(alertQueue.alerts).toHaveLength(1);
  alertQueue.reset();
  expect(alertQueue.alerts).toMatchObject([{ title: "RATE_APP.MODAL.TITLE" }]);
  rateApp.dispose();
});

test("the menu offers it to those who can and may", () => {
  expect(start({ enabled: false }).rateApp.isOffered).toBe(false);
  expect(start({ store: "sideload" }).rateApp.isOffered).toBe(false);
  const { rateApp } = start();
  expect(rateApp.isOffered).toBe(true);
  rateApp.showRateAppDialog();
  alertQueue.alerts[0]?.onLeft?.();
  expect(rateApp.isOffered).toBe(false);
  expect(start().rateApp.isOffered).toBe(true);
});
