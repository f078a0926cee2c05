/*
 * Checks the avatar controller against a fake phone: that a choice outlives the controller, that
 * the listed brands can draw their pictures, and that a failed load can be repeated. `open` builds
 * and starts a new controller, so opening twice on one phone acts like a restart of the app.
 */
import { expect, test, vi } from "vitest";
import { accountValues } from "@/core/brand/accountValues";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { FakePhone } from "~tests/FakePhone";
import { takeErrors } from "~tests/reportedErrors";
import { AvatarController } from "./AvatarController";

function open(phone: FakePhone, fetchDrawings?: () => Promise<never>) {
  const avatars = new AvatarController(phone.preferences, fetchDrawings);
  avatars.start();
  return avatars;
}

test("a phone keeps the chosen picture for as long as the brand has it", () => {
  const phone = new FakePhone();
  const [first = "", second = ""] = open(phone).avatarPaths;
  expect(open(phone).selectedAvatar).toBe(first);
  open(phone).select(second);
  expect(open(phone).selectedAvatar).toBe(second);
  setCurrentFlavor("nalvori_am");
  const other = open(phone);
  // The stored path is not among this brand's pictures, so `start` falls back to the first of
  // them.
  expect(other.selectedAvatar).toBe(other.avatarPaths[0]);
  expect(other.selectedAvatar).not.toBe(first);
});

test.each(["rivolo", "nalvori_am", "rivolo_ca", "torbelan_de", "mirvanto_it"])(
  "%s has a drawing for each of its pictures, and no two are alike",
  async (brand) => {
    setCurrentFlavor(brand);
    const avatars = open(new FakePhone());
    await avatars.loadDrawings();
    const drawings = avatars.avatarPaths.map((path) => JSON.stringify(avatars.findDrawing(path)));
    // Two equal drawings would collapse into one entry and make the set smaller than the count.
    expect(new Set(drawings).size).toBe(accountValues.avatars.count);
    // An empty colour or shape is what `fetchAvatarDrawings` puts in for a missing one.
    expect(drawings.join()).not.toMatch(/undefined|""/);
  },
);

test("failed drawings load again when an avatar is shown", async () => {
  const fetch = vi.fn(() => Promise.reject(new Error("offline")));
  const avatars = open(new FakePhone(), fetch);
  // The second call finds the first still loading and returns, hence a single fetch for both.
  await Promise.all([avatars.loadDrawings(), avatars.loadDrawings()]);
  expect(fetch).toHaveBeenCalledTimes(1);
  await avatars.loadDrawings();
  expect(fetch).toHaveBeenCalledTimes(2);
  expect(takeErrors()).toHaveLength(2);
});
