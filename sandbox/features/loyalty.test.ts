/*
 * Checks that two small stakes lift a player exactly at a level's threshold, in both versions of
 * the programme.
 */
import { expect, test } from "vitest";
import { World } from "../World";
import { earnPoints } from "./loyalty/points";

// Both names start at 6000 points: Gold at 2 * 3 * 1000, Gold 7 at 6 * 1000.
test.each([
  ["the older programme", false, "Gold"],
  ["the newer one", true, "Gold 7"],
])("in %s, the next ten that are staked lift demo-loyal", (_, is_loyalty_v2, name) => {
  const world = new World();
  world.settings.partner.change({ is_loyalty_v2 });
  const player = world.players.get("demo-loyal")!;
  const level = () => player.profile.fields.loyalty_level_name;
  earnPoints(world, player, 9.99);
  expect(level()).not.toBe(name);
  earnPoints(world, player, 0.01);
  expect([level(), player.balanceOf("loyalty_point")]).toEqual([name, 1510.5]);
});
