/*
 * Runs two loyalty controllers against the sandbox, with the global fetch answering from a World.
 * Each test opens a world of its own, starts and watches a controller, and moves the timers on so
 * that its requests can finish. It then changes the faults in that world and renews the audience,
 * to see what a reload brings or leaves in place.
 */
import { afterEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { cmsLoyaltyUrl, cmsPartnerApiBase } from "@/core/content/cmsUrls";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import appConfig from "../../../sandbox/appConfig.json";
import { fetchFrom } from "../../../sandbox/fetchFrom";
import { World } from "../../../sandbox/World";
import { LoyaltyBenefitsController } from "./LoyaltyBenefitsController";
import { LoyaltyController } from "./LoyaltyController";

// The replaced fetch is global and would otherwise outlive its test.
afterEach(() => vi.unstubAllGlobals());

function openSite() {
  const world = new World();
  vi.stubGlobal("fetch", fetchFrom(world));
  setSiteConfigJson(appConfig);
  const listeners = new Set<() => void>();
  const audience = {
    revision: 0,
    addListener(listener: () => void) {
      listeners.add(listener);
      // `void` drops the boolean that delete returns, so the disposer returns nothing.
      return () => void listeners.delete(listener);
    },
  };
  // The revision rises before the listeners run, so one that compares it sees the new number. The
  // timers then move on by 100 ms for the requests that the listeners start.
  const renew = async () => {
    audience.revision += 1;
    for (const listener of listeners) listener();
    await vi.advanceTimersByTimeAsync(100);
  };
  return { world, audience, renew };
}

test("a benefit belongs to the group of its lowest level, and its text stays whole", async () => {
  const { world, audience, renew } = openSite();
  const loyalty = new LoyaltyBenefitsController(
    new FakeBackend(),
    new FakePlayer(),
    audience,
    () => () => undefined,
  );
  loyalty.start();
  const stopWatching = loyalty.watch();
  await vi.advanceTimersByTimeAsync(100);
  // The last benefit's level is in no group.
  expect(loyalty.benefits.map(({ levelColor }) => levelColor)).toEqual([
    "#A9B0BC",
    "#B4764A",
    "#4E8FA8",
  ]);
  // The texts contain "&" and ";", which have to arrive as plain characters without cutting the
  // sentence short.
  expect(loyalty.benefits[0]).toMatchObject({
    description: "On slots & live games, paid every Monday.",
    info: "Bet & win: 5 points; weekly. There are no further conditions.",
  });

  // Refuses the path of the benefits only, after they have loaded once.
  world.faults.add({
    kind: "refuse",
    path: new URL(cmsLoyaltyUrl("benefits")).pathname,
    code: 500,
  });
  await renew();
  // The failed reload shows in the status, but the three benefits from the first load remain.
  expect([loyalty.siteBenefits.status, loyalty.benefits.length]).toEqual(["error", 3]);
  stopWatching();
  loyalty.dispose();
});

test("the shop shows what the player looks for, and levels come without it", async () => {
  const { world, audience, renew } = openSite();
  // Set before the first load, so the shop has no earlier items to fall back on.
  world.faults.add({
    kind: "refuse",
    path: new URL(`${cmsPartnerApiBase()}/exchange-items`).pathname,
    code: 500,
  });
  const loyalty = new LoyaltyController(new FakeBackend(), new FakePlayer(), audience, () => {});
  loyalty.start();
  const disposers = [loyalty.watch(), loyalty.shop.items.watch()];
  await vi.advanceTimersByTimeAsync(100);
  // One failed request leaves the other alone: the shop reports an error, and all five levels are
  // there.
  expect([loyalty.shop.items.status, loyalty.statusLevels.length]).toEqual(["error", 5]);

  world.faults.clear();
  // The test doesn't call load: the renewed audience alone makes the shop ask again.
  await renew();
  const { shop } = loyalty;
  const look = () => [shop.hasActiveShopFilter, shop.filteredItems.map(({ id }) => id).join()];
  expect(look()).toEqual([false, "1,2,3,4"]);
  shop.applyShopFilter(["casino", "others"]);
  expect(look()).toEqual([true, "1,2"]);
  // "all" outweighs a type chosen beside it: the filter counts as inactive, and all four items
  // return.
  shop.applyShopFilter(["all", "casino"]);
  expect(look()).toEqual([false, "1,2,3,4"]);
  for (const dispose of disposers) dispose();
  loyalty.dispose();
});
