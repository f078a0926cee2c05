import { expect, test } from "vitest";
import { FeatureFlagService, type FlagAttributes } from "./FeatureFlagService";
import type { FlagReader } from "./featureSwitch";
import { setSiteConfigJson, siteConfig } from "./siteConfig";

test("what is switched off for one player is there for the next, however late the flags come", async () => {
  setSiteConfigJson({ features: { tinder: { enabled: true, growthbook_key: "swipes" } } });
  const answers = new Map<unknown, (readFlag: FlagReader) => void>();
  const flags = new FeatureFlagService(
    (_key, _host, { id }: FlagAttributes) => new Promise((resolve) => answers.set(id, resolve)),
  );
  const load = (id: number) => flags.start("key", "https://flags.test", { id });
  const answer = async (id: number, isOn: boolean) => {
    answers.get(id)?.(() => isOn);
    await Promise.resolve();
    await Promise.resolve();
    return siteConfig().features.tinder;
  };

  load(1);
  expect(await answer(1, false)).toBe(false);
  flags.forget();
  expect(siteConfig().features.tinder).toBe(true);

  load(2);
  flags.forget();
  load(3);
  expect([await answer(3, true), await answer(2, false)]).toEqual([true, true]);
});
