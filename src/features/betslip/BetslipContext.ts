import { Decimal } from "decimal.js";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import { siteConfig } from "@/core/config/siteConfig";
import { currentUserId } from "@/core/session/currentUserId";
import type { UserBalance } from "@/features/auth/UserProfile";
import type { UserSettings } from "@/features/settings/UserSettingsController";

/** What bets are checked against, and which of the player's settings they carry. */
export interface BetslipContext {
  readonly isLoggedIn: boolean;
  /** Another one for each account of the same player. */
  readonly playerId: string;
  readonly balance: Decimal;
  readonly sportBonus: Decimal;
  readonly bonusMoney: Decimal;
  readonly isBonusAllowed: boolean;
  readonly isSuperDudAvailable: boolean;
  readonly isCounterOfferAvailable: boolean;
  /** One of `changeModes`: what to do when a price has changed. */
  readonly oddsMode: number;
  /** One of `oddsFormats`. */
  readonly oddsFormat: number;
}

const nothing = new Decimal(0);

/** Nobody is logged in. */
export const emptyContext: BetslipContext = {
  isLoggedIn: false,
  playerId: "",
  balance: nothing,
  sportBonus: nothing,
  bonusMoney: nothing,
  isBonusAllowed: false,
  isSuperDudAvailable: false,
  isCounterOfferAvailable: false,
  oddsMode: 0,
  oddsFormat: 0,
};

/** Without a balance nobody is logged in; the settings hold all the same. */
export function buildContext(
  balance: UserBalance | undefined,
  { oddsMode, oddsFormat }: Pick<UserSettings, "oddsMode" | "oddsFormat">,
): BetslipContext {
  if (!balance) return { ...emptyContext, oddsMode, oddsFormat };
  return {
    isLoggedIn: true,
    playerId: currentUserId(),
    balance: balance.balance,
    sportBonus: balance.sportBonus,
    bonusMoney: balance.bonusMoney,
    isBonusAllowed: balance.isBonusAllowed,
    isSuperDudAvailable: balance.isSuperDudAvailable,
    isCounterOfferAvailable:
      siteConfig().bettingOptions.counterOffer.enabled && partnerConfig().isCounterOfferAvailable,
    oddsMode,
    oddsFormat,
  };
}

/** Whether the player has logged out, or gone over to another account. */
export const hasPlayerLeft = (former: BetslipContext, next: BetslipContext): boolean =>
  former.isLoggedIn && (!next.isLoggedIn || next.playerId !== former.playerId);

export const isSameContext = (one: BetslipContext, other: BetslipContext): boolean =>
  (Object.keys(one) as (keyof BetslipContext)[]).every((name) => isSame(one[name], other[name]));

const isSame = (one: unknown, other: unknown) =>
  Decimal.isDecimal(one) ? String(one) === String(other) : one === other;
