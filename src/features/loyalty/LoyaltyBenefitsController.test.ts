/*
 * Tests how the loyalty controller follows the player's level: which levels it announces, where a
 * player without one stands, and which benefits it counts as the player's. `openLevels` starts it
 * with fakes; `load` then brings a whole profile, as a login or reconnect does, and
 * `player.change` an update in between. The last test stands apart and reads gifts from a raw
 * answer.
 */
import { expect, test } from "vitest";
import { defaultPartnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { takeErrors } from "~tests/reportedErrors";
import { LoyaltyBenefitsController } from "./LoyaltyBenefitsController";
import { filteredLoyaltyCards } from "./levels/filteredLoyaltyCards";
import { readPendingGifts } from "./levels/PendingGift";

const audience = { revision: 0, addListener: () => () => undefined };

const levelOf = (id: number) => ({ id, alias: String(id), order: id, minPoint: 0, maxPoint: 0 });
const [first, last] = [levelOf(3), levelOf(4)];
const names = { alias: "Gold", title: "Gold", src: "", levelColor: "" };
/**
 * One group with levels 3 and 4, so 3 is the very first level.
 */
const groups = [{ id: 1, order: 1, ...names, items: [first, last], first, last }];

/** A site with the newer programme, which announces all levels. */
async function openLevels() {
  setPartnerConfig({ ...defaultPartnerConfig, isLoyaltyV2: true });
  setSiteConfigJson({
    features: { bonuses: { loyalty_program: { version: { new: { enabled: true } } } } },
  });
  const player = new FakePlayer();
  // Holds the alerts that still stand: announcing adds a level, and the function returned takes it
  // away again. The list is replaced each time, so tests get it through a function that reads the
  // current one.
  let told: readonly number[] = [];
  const announce = (levelId: number) => {
    told = [...told, levelId];
    return () => {
      told = told.filter((id) => id !== levelId);
    };
  };
  const loyalty = new LoyaltyBenefitsController(
    new FakeBackend(),
    player,
    audience,
    announce,
    async () => groups,
  );
  loyalty.start();
  const load = async (loyalty_level_id: number) => {
    player.load({ loyalty_level_id });
    // Gives promise callbacks that are already queued a turn before the test goes on.
    await Promise.resolve();
  };
  return { loyalty, player, load, told: () => told };
}

test("players hear once of each new level, also of one that came while the connection was down", async () => {
  const { loyalty, player, load, told } = await openLevels();
  // The first level known is only a starting point, so 4 isn't announced. Each later level is
  // compared with the one before, and a change of points alone announces nothing.
  await load(4);
  player.change({ loyalty_point: 10 });
  expect(told()).toEqual([]);
  player.change({ loyalty_level_id: 5 });
  player.change({ loyalty_point: 20 });
  expect(told()).toEqual([5]);
  // Replaces the alert for level 5, which the player hasn't read.
  await load(6);
  expect(told()).toEqual([6]);
  player.forget();
  expect(told()).toEqual([]);
  // The level that the next player logs in with isn't announced.
  await load(2);
  expect(told()).toEqual([]);

  // Passes no config, so the `isLoyaltyV2: true` of `openLevels` no longer applies, and the step
  // from 2 to 3 stays unannounced.
  setPartnerConfig();
  player.change({ loyalty_level_id: 3 });
  expect(told()).toEqual([]);
  loyalty.dispose();
});

test("players without a level stand on the first, and hear of the second", async () => {
  const { loyalty, player, load, told } = await openLevels();
  // Level 0 means none and is read as 3, the first. Reaching 3 is therefore no news, but 4 is.
  await load(0);
  expect(loyalty.levelId).toBe(3);
  player.change({ loyalty_level_id: 3 });
  expect(told()).toEqual([]);
  player.change({ loyalty_level_id: 4 });
  expect(told()).toEqual([4]);
  loyalty.dispose();
});

test("which benefits are the player's depends on the level of now", async () => {
  const { loyalty, player, load } = await openLevels();
  // Both ends of a benefit's range belong to it: level 5 is still within 3 to 5, and level 6
  // begins 6 to 9.
  await load(5);
  const benefit = { minOrder: 0, maxOrder: 0, title: "", description: "", info: "" };
  loyalty.benefits = [
    { ...benefit, id: 1, lpMinId: 3, lpMaxId: 5, levelColor: "" },
    { ...benefit, id: 2, lpMinId: 6, lpMaxId: 9, levelColor: "" },
  ];
  const shown = () => filteredLoyaltyCards(loyalty).map(({ id }) => id);
  expect(shown()).toEqual([1, 2]);
  loyalty.setCardFilter("available");
  expect(shown()).toEqual([1]);
  // The filter stays "available", but the level has moved on, so the same filter now picks the
  // other benefit.
  player.change({ loyalty_level_id: 6 });
  expect(shown()).toEqual([2]);
  loyalty.setCardFilter("notAvailable");
  expect(shown()).toEqual([1]);
  loyalty.dispose();
});

test("gifts may cost parts of a point, and one that can't be read hides no others", () => {
  // A price that isn't a number drops "Boot" and reports the one error expected below. A missing
  // price isn't an error: "Cup" costs 0.
  const Data = [{ name: "Ball", price: 150.5 }, { name: "Boot", price: "much" }, { name: "Cup" }];
  const gifts = readPendingGifts({ data: { details: { Data } } });
  expect(gifts.map(({ name, price }) => `${name} ${price}`)).toEqual(["Ball 150.5", "Cup 0"]);
  expect(takeErrors()).toHaveLength(1);
});
