/*
 * Checks how AppUpdateChecker weighs the installed version against the site's wishes and the
 * store's answer. The site's versions come from the config, the store's from functions given to
 * createChecker or from a stubbed fetch. The cases cover the comparison of versions, Google's
 * store with its timeout, and Apple's lookup.
 */
import { expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { setAppHttpClient } from "@/core/http/appHttpClient";
import { HttpClient } from "@/core/http/HttpClient";
import { answerOf } from "~tests/answerOf";
import { AppUpdateChecker, type InstalledApp } from "./AppUpdateChecker";
import { lookUpStoreApp } from "./lookUpStoreApp";

const setVersions = (min: string, current: string) =>
  setSiteConfigJson({ versions: { min, current } });

/**
 * By default a sideloaded Android app, for which the checker takes the site's word and doesn't ask
 * hasStoreUpdate. Tests replace only the parts they need.
 */
const createChecker = (app: Partial<InstalledApp> = {}) =>
  new AppUpdateChecker({
    version: "1.2.3",
    platform: "android",
    detectStore: () => "sideload",
    hasStoreUpdate: async () => true,
    lookUpStoreApp: () => lookUpStoreApp("https://store.example"),
    deletePackage: () => {},
    ...app,
  });

// Versions compare number by number: for 1.10.0 and 1.9.9 the differences are 0, 1 and -9, and the
// first that isn't 0 decides, so 1.10.0 is newer. Missing numbers count as 0 and a fourth is
// ignored. A minimum above the current version asks for nothing if the app already has the current
// one. "newest" can't be read, which ends the check without an offer.
test.each([
  ["1.2.3", "1.2.0", "1.3.0", "recommendUpdate"],
  ["1.2.3", "1.2.4", "1.3.0", "needUpdate"],
  ["1.2.3", "1.2.4", "1.2.3", "notNeedUpdate"],
  ["1.10.0", "0.0.0", "1.9.9", "notNeedUpdate"],
  ["1.9.9", "1.10.0", "1.10.0", "needUpdate"],
  ["1.2.3", "1", "2.0", "recommendUpdate"],
  ["2.0", "2.0.0", "2.0.0.7", "notNeedUpdate"],
  ["1.2.3", "1.2.4", "newest", "notNeedUpdate"],
])("version %s on a site that wants %s and has %s: %s", async (version, min, current, status) => {
  setVersions(min, current);
  expect(await createChecker({ version }).checkAppUpdate()).toBe(status);
});

test("an update that Google's store doesn't have isn't offered, and no store keeps players waiting", async () => {
  setVersions("1.2.0", "1.3.0");
  const detectStore = () => "googlePlay" as const;
  // Gives what the start was told and what the status is later. The first 3000 ms reach the
  // checker's timeout, the second go past the 5000 ms that `late` takes.
  const check = async (hasStoreUpdate: () => Promise<boolean>) => {
    const checker = createChecker({ detectStore, hasStoreUpdate });
    const first = checker.checkAppUpdate();
    await vi.advanceTimersByTimeAsync(3000);
    const told = await first;
    await vi.advanceTimersByTimeAsync(3000);
    return [told, checker.status];
  };
  const late = () => new Promise<boolean>((resolve) => setTimeout(resolve, 5000, true));
  expect(await check(async () => true)).toEqual(["recommendUpdate", "recommendUpdate"]);
  expect(await check(async () => false)).toEqual(["notNeedUpdate", "notNeedUpdate"]);
  expect(await check(() => Promise.reject(new Error("no Play")))).toEqual([
    "notNeedUpdate",
    "notNeedUpdate",
  ]);
  // The start goes on without an offer at 3000 ms, and the answer at 5000 ms still changes the
  // status.
  expect(await check(late)).toEqual(["notNeedUpdate", "recommendUpdate"]);
});

test.each([
  [
    { version: "2.0", trackViewUrl: "https://apps.example/7" },
    "needUpdate",
    "https://apps.example/7",
  ],
  [
    { version: "1.2.3", trackViewUrl: "https://apps.example/7" },
    "notNeedUpdate",
    "https://apps.example/7",
  ],
  [{ version: "2.0", trackViewUrl: "javascript:alert(1)" }, "needUpdate", undefined],
  [undefined, "notNeedUpdate", undefined],
])("Apple's store has %j: %s", async (found, status, page) => {
  // The site demands at least 1.3.0 of an app at 1.2.3, so the status depends on Apple's answer
  // alone. The page is kept even if the store has nothing newer, but not if its address is a
  // script.
  setSiteConfigJson({
    versions: { min: "1.3.0", current: "2.0.0" },
    platforms: { ios: { app_store_region: "de" } },
  });
  const fetch = vi.fn(async (_url: string) => Response.json({ results: found ? [found] : [] }));
  vi.stubGlobal("fetch", fetch);
  setAppHttpClient(new HttpClient());
  const checker = createChecker({ platform: "ios" });
  expect([await answerOf(checker.checkAppUpdate()), checker.storePage]).toEqual([status, page]);
  // The region from the config has to be part of the address that is asked.
  expect(fetch.mock.calls[0]?.[0]).toMatch(/^https:\/\/store\.example\/de\/lookup\?bundleId=/);
  vi.unstubAllGlobals();
});
