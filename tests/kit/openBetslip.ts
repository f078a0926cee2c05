/*
 * Builds a started betslip and feeds it user data by handing partial session and settings objects
 * to `refreshFromUser`, without a real login. `openBetslip` goes through `enterBetslip`, which a
 * test can call again to change the profile or log out.
 */
import type { Backend } from "@/core/backend/Backend";
import type { JsonObject } from "@/core/backend/protocol";
import { readUserProfile } from "@/features/auth/UserProfile";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { BetslipController } from "@/features/betslip/BetslipController";
import type {
  UserSettings,
  UserSettingsController,
} from "@/features/settings/UserSettingsController";
import { FakePlayer } from "./FakePlayer";

/** Simulates a login with this profile to the betslip; without one, a logout. */
export function enterBetslip(
  betslip: BetslipController,
  profile?: JsonObject,
  settings: Partial<UserSettings> = {},
) {
  // An empty profile still counts as a login; only a missing one logs out.
  const isKnown = profile !== undefined;
  // The casts hide that these objects have just the fields listed here: any other field reads as
  // undefined.
  betslip.refreshFromUser(
    {
      isLoggedIn: isKnown,
      isProfileLoaded: isKnown,
      profile: readUserProfile(profile ?? {}),
    } as UserSessionController,
    { settings: { oddsMode: 0, oddsFormat: 0, ...settings } } as UserSettingsController,
  );
}

/** The betslip of a player with a balance of 250.50. */
export function openBetslip(
  backend: Backend,
  profile: JsonObject = { balance: 250.5 },
  player = new FakePlayer(),
) {
  const betslip = new BetslipController(backend, player);
  betslip.start();
  // An undefined `profile` has already become the default one, so a logged-out betslip takes a
  // further `enterBetslip(betslip)`.
  enterBetslip(betslip, profile);
  return betslip;
}
