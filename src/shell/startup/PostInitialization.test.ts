/*
 * Checks what a mount of the main page sets off: the disclosure, the question about age, and the
 * support chat. The tests share one fake phone and the global alert queue, so what one leaves
 * behind can reach the next. Calling `run()` twice on one instance stands for a remount, a new
 * instance for another start of the app.
 */
import { afterEach, expect, test, vi } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { StartupLog } from "@/core/diagnostics/StartupLog";
import { alertQueue } from "@/core/feedback/AlertQueue";
import type { InstallerStore } from "@/core/platform/detectInstallerStore";
import * as exits from "@/core/platform/exitApp";
import { connectOutsideServices } from "@/core/platform/outsideServices";
import { FakePhone } from "~tests/FakePhone";
import { PostInitialization } from "./PostInitialization";

const phone = new FakePhone();

/**
 * With "sideload" the disclosure stays away, which leaves the age question alone in the queue.
 */
const create = (store: InstallerStore = "sideload") =>
  new PostInitialization(phone.preferences, new StartupLog(), () => store);

const alerts = () => alertQueue.alerts.map(({ title }) => title);

afterEach(() => phone.stored.clear());

test("players from Google's store agree once to what the app learns of them", () => {
  create("samsungGalaxyStore").run();
  expect(alerts()).toEqual([]);
  const post = create("googlePlay");
  post.run();
  post.run();
  expect(alerts()).toEqual(["DISCLOSURE.MODAL.TITLE"]);
  alertQueue.alerts[0]?.actions[0]?.onPressed?.();
  alertQueue.reset();
  create("googlePlay").run();
  expect(alerts()).toEqual([]);
});

test("whoever doesn't say that they may play gets no further, even on a phone that ends no app", () => {
  setCurrentFlavor("torbelan_de");
  const exit = vi.spyOn(exits, "exitApp").mockReturnValue();
  create().run();
  // Looks up the first alert at each press, because a reopened question is a new alert.
  const press = (place: number) => alertQueue.alerts[0]?.actions[place]?.onPressed?.();
  press(1);
  expect([exit.mock.calls.length, alerts()]).toEqual([1, ["CONFIRMATION_POPUP.TITLE"]]);
  // Three wrong passcodes log the player out, which closes all alerts.
  for (const alert of alertQueue.alerts) alertQueue.close(alert);
  expect(alerts()).toEqual(["CONFIRMATION_POPUP.TITLE"]);
  // Confirming stops the watching before it closes the alert, so this time nothing reopens it.
  press(0);
  expect(alerts()).toEqual([]);
});

test.each([
  ["chat.example", 1],
  ["", 0],
])("a support chat at %j starts %j times, however often the page is made", (domain, times) => {
  // Has to return a promise, as `initSupportChat` chains `catch` to it.
  const start = vi.fn(async () => {});
  connectOutsideServices({ supportChat: { start } });
  const account = { app_id: "id", app_key: "key", domain };
  setSiteConfigJson({ support: { fresh_chat: { enabled: true, android: account } } });
  const post = create();
  post.run();
  post.run();
  expect(start).toHaveBeenCalledTimes(times);
});
