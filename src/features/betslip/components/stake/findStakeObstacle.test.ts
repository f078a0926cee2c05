/*
 * Checks findStakeObstacle with profiles that went through readUserProfile. The flavor is set anew
 * for each row, as it's shared state that decides whether an identity has to be proved.
 */
import { Decimal } from "decimal.js";
import { expect, test } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { readUserProfile } from "@/features/auth/UserProfile";
import { findStakeObstacle } from "./findStakeObstacle";

interface Asked {
  readonly isStrict?: boolean;
  readonly isForVerification?: boolean;
}

const poor = { balance: 0, sport_bonus: 0 };
/**
 * The two balances aren't added up: 25 is too much although 10 and 20 make 30, while 15 passes
 * thanks to the 20.
 */
const rich = { balance: 10, sport_bonus: 20 };

// Rows without a last value expect no obstacle.
test.each([
  ["nothing to bet with, whatever the stake", {}, poor, 0, "deposit"],
  ["a stake that one of the balances covers", {}, rich, 15, undefined],
  ["a stake that none of them covers", {}, rich, 25, "deposit"],
  ["an identity that isn't proved yet", { isStrict: true }, rich, 5, "verify"],
  ["a proved one", { isStrict: true }, { ...rich, is_verified: true }, 5, undefined],
  ["the identity alone", { isStrict: true, isForVerification: true }, rich, 25, "verify"],
  ["the identity of who can't bet yet", { isStrict: true, isForVerification: true }, poor, 0],
])("%s", (_, asked: Asked, profile, amount, need?) => {
  const { isStrict = false, isForVerification = false } = asked;
  setCurrentFlavor(isStrict ? "torbelan_de" : "rivolo");
  const found = findStakeObstacle(readUserProfile(profile), new Decimal(amount), isForVerification);
  expect(found).toBe(need);
});
