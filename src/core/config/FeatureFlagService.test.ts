/*
 * Plays a login, a logout and two quick logins against a flag service whose answers the test gives
 * by hand, one promise per player id. The tabs show which flags apply, and their revision shows
 * how often the pages were rebuilt.
 */
import { afterEach, expect, test } from "vitest";
import { mainTabs } from "@/core/navigation/MainTabsService";
import { FeatureFlagService, type FlagAttributes } from "./FeatureFlagService";
import type { FlagReader } from "./featureSwitch";
import { setSiteConfigJson } from "./siteConfig";

afterEach(() => {
  setSiteConfigJson({});
  mainTabs.initPages();
});

test("what is switched off for one player is there for the next, however late the flags come", async () => {
  const on = { enabled: true };
  setSiteConfigJson({
    options: { main_tabs: ["top", "casino"] },
    casino: { ...on, growthbook_key: "casino", pages: { slots: on } },
  });
  const answers = new Map<unknown, (readFlag: FlagReader) => void>();
  const flags = new FeatureFlagService(
    (_key, _host, { id }: FlagAttributes) => new Promise((resolve) => answers.set(id, resolve)),
  );
  const hasTab = () => mainTabs.tabs.includes("casino");
  const load = (id: number) => flags.start("key", "https://flags.test", { id });
  const answer = async (id: number, isOn: boolean) => {
    answers.get(id)?.(() => isOn);
    // `start` goes on in a microtask after its promise resolves, so without yielding here the tabs
    // would be read before the flags are applied.
    await Promise.resolve();
    await Promise.resolve();
    return hasTab();
  };

  load(1);
  const { revision } = mainTabs;
  expect(await answer(1, false)).toBe(false);
  flags.forget();
  expect(hasTab()).toBe(true);
  // Each revision remounts the tabs' pages, so flags that change nothing must not raise it.
  expect(mainTabs.revision - revision).toBe(2);

  // Player 2's refusal comes after player 3's login. `start` drops it, as its attributes object is
  // no longer the wanted one.
  load(2);
  flags.forget();
  load(3);
  expect([await answer(3, true), await answer(2, false)]).toEqual([true, true]);
  expect(mainTabs.revision - revision).toBe(2);
});
