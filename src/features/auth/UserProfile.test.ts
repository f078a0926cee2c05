/*
 * Checks how a whole profile is read and how pushed changes are merged into it, above all when
 * values are malformed. The tests start from a profile made by `readUserProfile`, pass a partial
 * push to `applyProfileUpdate` and compare the two. `takeErrors` shows how many values were
 * reported instead of thrown.
 */
import { expect, test } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { takeErrors } from "~tests/reportedErrors";
import { applyProfileUpdate } from "./applyProfileUpdate";
import { readUserProfile } from "./UserProfile";

const profile = readUserProfile({
  id: 7,
  owner_id: "12",
  balance: 10.1,
  bonus_balance: 3,
  loyalty_point: 5,
  active_step: 27,
  active_step_state: 5,
});

test("a profile has a value for everything; only without a readable currency it's none", () => {
  const { personal, loyalty, verification, balance } = profile;
  expect([personal.id, personal.ownerId, personal.name]).toEqual(["7", 12, ""]);
  expect([loyalty.levelName, verification.depositCount, balance.isBonusAllowed]).toEqual([
    "1",
    -1,
    true,
  ]);
  expect(readUserProfile({ name: "Ann", birth_date: {} }).personal.name).toBe("Ann");
  expect(takeErrors()).toHaveLength(1);
  // A missing currency is fine, as in `profile` above; only one of the wrong type throws.
  expect(() => readUserProfile({ currency: {} })).toThrow("currency");
});

test("an amount that can't be read is unknown, never 0; all others stand", () => {
  const odd = { casino_bonus: "n/a", frozen_balance: {}, balance: 10, is_verified: "n/a" };
  const { balance, verification } = readUserProfile(odd);
  expect(verification.isVerified).toBe(false);
  const amounts = [balance.casinoBonus, balance.frozenBalance, balance.balance];
  expect(amounts.map(String)).toEqual(["NaN", "NaN", "10"]);
  // Unlike a first read, a push has a former value to fall back on: the unreadable balance stays
  // 10.1 instead of becoming NaN.
  const pushed = applyProfileUpdate(profile, { balance: "n/a", sport_bonus: 2, is_verified: true });
  expect([pushed.balance.balance, pushed.balance.sportBonus].map(String)).toEqual(["10.1", "2"]);
  expect(pushed.verification.isVerified).toBe(true);
  // Three reports come from `odd` (bonus, frozen balance, verified flag) and one from the pushed
  // balance.
  expect(takeErrors()).toHaveLength(4);
});

test("a push changes only its own fields, and all other parts stay the same objects", () => {
  const after = applyProfileUpdate(profile, { balance: 0.2, active_step: 0, city: "Rome" });
  expect([after.balance.balance.toString(), after.balance.bonusBalance.toString()]).toEqual([
    "0.2",
    "3",
  ]);
  // Neither the city nor step 0 shows up here: `personal` and `verification` still equal what was
  // read at the start.
  expect([after.personal, after.loyalty, after.session, after.verification]).toEqual([
    profile.personal,
    profile.loyalty,
    profile.session,
    profile.verification,
  ]);
  // `toEqual` would accept a copy. `toBe` demands the same object, so that a comparison by
  // reference sees no change.
  expect(after.loyalty).toBe(profile.loyalty);
  expect(after.consents).toBe(profile.consents);
});

test("what another phone allows or forbids in advertising is known here, too", () => {
  const before = readUserProfile({ subscribe_to_email: true, is_subscribe_to_casino_sms: true });
  const { sport, casino } = applyProfileUpdate(before, { subscribe_to_sms: true }).consents;
  expect([sport.email, sport.sms, casino.sms]).toEqual([true, true, true]);
  // A pushed false is a value of its own and must not be mistaken for a missing field.
  expect(applyProfileUpdate(before, { subscribe_to_email: false }).consents.sport.email).toBe(
    false,
  );
});

// Step 27 counts in state 5 but not in 4. Step 46 in state 4 counts for the second brand, not for
// the first. Step 3 counts because the test configures it below; being verified cancels it for the
// first brand, but not for the last.
test.each<[state: JsonObject, brand: string, pending: string[]]>([
  [{ active_step: 27, active_step_state: 5 }, "rivolo", ["identityDocumentsRequested"]],
  [{ active_step: 27, active_step_state: 4 }, "rivolo", []],
  [{ active_step: 46, active_step_state: 4 }, "rivolo", []],
  [{ active_step: 46, active_step_state: 4 }, "torbelan_de", ["isVideoIdentityPending"]],
  [{ active_step: 3, active_step_state: 7 }, "rivolo", ["verificationStepFlag"]],
  [{ active_step: 3, active_step_state: 7, is_verified: true }, "rivolo", []],
  [
    { active_step: 3, active_step_state: 7, is_verified: true },
    "nalvori_am",
    ["verificationStepFlag"],
  ],
])("with %j a player of %s has to act on %j", (state, brand, pending) => {
  setSiteConfigJson({ features: { kyc_verification_codes: { active_step: 3 } } });
  setCurrentFlavor(brand);
  const { verification } = applyProfileUpdate(readUserProfile({}), state);
  const flags = [
    "identityDocumentsRequested",
    "isFirstDepositTermsPending",
    "isVideoIdentityPending",
    "verificationStepFlag",
  ] as const;
  // Also proves that the flags a row doesn't name are off; `isFirstDepositTermsPending` is off in
  // all rows.
  expect(flags.filter((flag) => verification[flag])).toEqual(pending);
});
