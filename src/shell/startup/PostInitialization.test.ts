import { afterEach, expect, test, vi } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { StartupLog } from "@/core/diagnostics/StartupLog";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { navigator } from "@/core/navigation/openPage";
import type { InstallerStore } from "@/core/platform/detectInstallerStore";
import { connectOutsideServices } from "@/core/platform/outsideServices";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { PostInitialization } from "./PostInitialization";

const backend = new FakeBackend();
const phone = new FakePhone();

const create = (store: InstallerStore = "sideload") =>
  new PostInitialization(backend, phone.preferences, new StartupLog(), () => store);

const alerts = () => alertQueue.alerts.map(({ title }) => title);

afterEach(() => {
  phone.stored.clear();
  vi.restoreAllMocks();
});

test("players from Google's store agree once to what the app learns of them", () => {
  create("galaxyStore").run();
  expect(alerts()).toEqual([]);
  create("googlePlay").run();
  expect(alerts()).toEqual(["DISCLOSURE.MODAL.TITLE"]);
  alertQueue.alerts[0]?.actions[0]?.onPressed?.();
  alertQueue.reset();
  create("googlePlay").run();
  expect(alerts()).toEqual([]);
});

test.each([
  ["chat.example", 1],
  ["", 0],
])("a support chat at %j starts %j times, however often the page is made", (domain, times) => {
  const start = vi.fn(async () => {});
  connectOutsideServices({ supportChat: { start } });
  const account = { app_id: "id", app_key: "key", domain };
  setSiteConfigJson({ support: { fresh_chat: { enabled: true, android: account } } });
  const post = create();
  post.run();
  post.run();
  expect(start).toHaveBeenCalledTimes(times);
});

test("two answers to one tap open one page of the bank", () => {
  setCurrentFlavor("gildorvan_nl");
  vi.spyOn(navigator, "isReady").mockReturnValue(true);
  const open = vi.spyOn(navigator, "dispatch").mockReturnValue();
  const post = create();
  post.start();
  const answer = () => backend.answer("GET_NL_REGISTRATION_LINK", { details: { Token: "t" } });
  backend.refuse("GET_NL_REGISTRATION_LINK");
  answer();
  answer();
  expect(open).toHaveBeenCalledTimes(1);
  vi.advanceTimersByTime(500);
  answer();
  expect(open).toHaveBeenCalledTimes(2);
  post.dispose();
});
