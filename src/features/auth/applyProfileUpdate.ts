import type { JsonObject } from "@/core/backend/protocol";
import { lenientObject } from "@/core/parsing/readLenient";
import {
  at,
  boolean,
  decimal,
  each,
  integer,
  optional,
  type Schema,
  text,
} from "@/core/parsing/schemas";
import { updateConsents } from "@/core/session/MarketingConsentFlags";
import type { UserProfile } from "./UserProfile";
import { withPendingSteps } from "./UserVerificationInfo";

const amount = optional(decimal());

/** The profile's fields that pushes can change, apart from the consents. */
const readChange = {
  personal: lenientObject(each(optional(text()), "email", "personalId")),
  loyalty: lenientObject({
    levelId: at("loyalty_level_id", optional(integer())),
    levelName: at("loyalty_level_name", optional(text())),
    points: at("loyalty_point", amount),
  }),
  balance: lenientObject({
    ...each(amount, "balance", "frozenBalance", "sportBonus"),
    ...each(amount, "bonusBalance", "bonusMoney", "bonusWinBalance"),
    ...each(amount, "casinoBalance", "casinoBonus", "casinoBonusWin"),
  }),
  session: lenientObject({
    activeTimeInCasino: optional(integer()),
    termsVersion: at("terms_and_conditions_version", optional(text())),
  }),
  verification: lenientObject({
    ...each(optional(boolean()), "isVerified", "isEkengVerified"),
    isTwoFactorEnabled: at("is_two_factor_authentication_enabled", optional(boolean())),
    ...each(optional(integer()), "activeStep", "activeStepState"),
  }),
};

/**
 * Merges a push into the profile. Malformed values are ignored, and parts without a change stay the same
 * objects.
 */
export function applyProfileUpdate(profile: UserProfile, delta: JsonObject): UserProfile {
  const read = <Part>(part: Schema<Part>) => part(delta, "profile update");
  const { activeStep, activeStepState, ...verified } = read(readChange.verification);
  const verification = merge(profile.verification, {
    ...verified,
    // Pushes send 0 for "no change".
    activeStep: activeStep || undefined,
    activeStepState: activeStepState || undefined,
  });
  const { sport, casino } = profile.consents;
  // Saving one consent sends all of them. So they have to be up to date, or the app would undo changes
  // made on another phone.
  const consents = {
    sport: updateConsents(sport, delta, "sport"),
    casino: updateConsents(casino, delta, "casino"),
  };
  return {
    ...profile,
    consents: consents.sport === sport && consents.casino === casino ? profile.consents : consents,
    personal: merge(profile.personal, read(readChange.personal)),
    loyalty: merge(profile.loyalty, read(readChange.loyalty)),
    balance: merge(profile.balance, read(readChange.balance)),
    session: merge(profile.session, read(readChange.session)),
    verification:
      verification === profile.verification ? verification : withPendingSteps(verification),
  };
}

function merge<Part extends object>(part: Part, update: Partial<Part>): Part {
  const changes = Object.entries(update).filter(([, value]) => value !== undefined);
  return changes.length === 0 ? part : { ...part, ...Object.fromEntries(changes) };
}
