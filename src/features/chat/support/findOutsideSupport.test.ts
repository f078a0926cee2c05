/*
 * Checks which support chat answers when a site has several, and that Zoho's address is already in
 * the configuration. The native parts and the browser are replaced by mocks that note who was
 * called, while the choice itself runs through the real finders.
 */
import { expect, test, vi } from "vitest";
import { builtInConfig } from "@/core/config/builtInConfig";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import * as freshchat from "@/core/platform/freshchat";
import * as liveChat from "@/core/platform/liveChat";
import * as outside from "@/core/platform/openExternalUrl";
import appConfig from "../../../../sandbox/appConfig.json";
import { findOutsideSupport, hasSupport } from "./findOutsideSupport";
import { findWebChat } from "./findWebChat";

const on = { enabled: true };
/**
 * The empty English entry makes the group fall back to the default, "2".
 */
const live = { live_chat: { ...on, license_id: "7", group_id: { default: "2", en: "" } } };
const account = { app_id: "1", app_key: "2" };
const fresh = { fresh_chat: { ...on, android: account, ios: account } };
/**
 * A null entry falls back too, so the site is 1; no plan at all gives an empty `planId`.
 */
const comm = {
  comm_100: {
    ...on,
    base_url: "https://comm.test/x",
    site_id: { en: null, default: 1 },
    plan_id: {},
  },
};
const web = { zoho_sales_iq: { ...on, widget_code: "1" } };
/**
 * Each is switched on but incomplete: Tidio has no script name, for example, and Freshchat no key.
 */
const keyless = {
  tidio_chat: { ...on, base_url: "https://chat.test/" },
  quillan_chat: on,
  fresh_chat: { ...on, android: { app_id: "1" }, ios: { app_id: "1" } },
};

test.each([
  ["LiveChat comes first", { ...live, ...web, ...fresh }, true, "live"],
  ["without its native part, there is none", { ...live, ...fresh, ...comm }, false, "browser"],
  ["a page of the app's own comes before others", { ...web, ...fresh, ...comm }, true, "page"],
  ["then Freshchat", { ...fresh, ...comm }, true, "fresh"],
  ["a company without address or key is none", keyless, true, "nobody"],
])("who answers: %s", (_name, support, hasNativeParts, expected) => {
  setSiteConfigJson({ support });
  const answers: string[] = [];
  const openLive = vi.fn(() => void answers.push("live"));
  // Without native parts, both finders return `undefined`, and the choice moves on.
  const find = <Value>(value: Value) => (hasNativeParts ? value : undefined) as never;
  vi.spyOn(liveChat, "findLiveChat").mockImplementation(() => find(openLive));
  vi.spyOn(freshchat, "findFreshchat").mockImplementation(() => find(() => answers.push("fresh")));
  vi.spyOn(outside, "openExternalUrl").mockImplementation((url) => {
    expect(url).toBe("https://comm.test/x?siteId=1&planId=");
    answers.push("browser");
  });
  // The empty name must reach LiveChat as "*".
  findOutsideSupport()?.({ name: "", email: "ada@example.com" });
  // A chat on the app's own page calls no mock, so `hasSupport` tells "page" from "nobody".
  expect(answers[0] ?? (hasSupport() ? "page" : "nobody")).toBe(expected);
  const visitor = { visitorName: "*", visitorEmail: "ada@example.com", groupId: "2" };
  if (expected === "live") expect(openLive).toHaveBeenCalledWith(expect.objectContaining(visitor));
  vi.restoreAllMocks();
});

test.each([
  ["the app", builtInConfig.support as typeof appConfig.support],
  ["the sandbox", appConfig.support],
])("Zoho's chat only needs to be switched on in the document of %s", (_name, support) => {
  // Only the switch and the code are overridden; the address must come from the document.
  setSiteConfigJson({
    support: { zoho_sales_iq: { ...support.zoho_sales_iq, ...web.zoho_sales_iq } },
  });
  expect(findWebChat()?.scriptUrl).toBe("https://salesiq.zohopublic.com/widget?wc=1");
});
