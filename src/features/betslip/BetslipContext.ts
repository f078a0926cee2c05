import { Decimal } from "decimal.js";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import { siteConfig } from "@/core/config/siteConfig";
import { currentCurrency } from "@/core/session/currentCurrency";
import { currentUserId } from "@/core/session/currentUserId";
import type { UserBalance } from "@/features/auth/UserProfile";
import type { UserSettings } from "@/features/settings/UserSettingsController";

/** The player's data that bets are validated against, and the settings that are sent with each bet. */
export interface BetslipContext {
  readonly isLoggedIn: boolean;
  /** The id of the current account: a player with several accounts has another id in each. */
  readonly playerId: string;
  /** The currency of all amounts; empty while it's unknown. */
  readonly currency: string;
  readonly balance: Decimal;
  readonly sportBonus: Decimal;
  readonly bonusMoney: Decimal;
  readonly isBonusAllowed: boolean;
  readonly isSuperDudAvailable: boolean;
  readonly isCounterOfferAvailable: boolean;
  /** One of `changeModes`: whether changed prices are accepted. */
  readonly oddsMode: number;
  /** One of `oddsFormats`. */
  readonly oddsFormat: number;
}

const nothing = new Decimal(0);

/** The context for guests. */
export const emptyContext: BetslipContext = {
  isLoggedIn: false,
  playerId: "",
  currency: "",
  balance: nothing,
  sportBonus: nothing,
  bonusMoney: nothing,
  isBonusAllowed: false,
  isSuperDudAvailable: false,
  isCounterOfferAvailable: false,
  oddsMode: 0,
  oddsFormat: 0,
};

/** `balance` is missing for guests. The settings apply to them, too. */
export function buildContext(
  balance: UserBalance | undefined,
  { oddsMode, oddsFormat }: Pick<UserSettings, "oddsMode" | "oddsFormat">,
): BetslipContext {
  const currency = currentCurrency();
  if (!balance) return { ...emptyContext, currency, oddsMode, oddsFormat };
  return {
    isLoggedIn: true,
    playerId: currentUserId(),
    currency,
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

/**
 * Whether stakes that were typed before no longer count: the player has logged out or switched to another
 * account, or a guest has logged in to one in another currency.
 */
export const areStakesStale = (former: BetslipContext, next: BetslipContext): boolean =>
  former.isLoggedIn
    ? !next.isLoggedIn || next.playerId !== former.playerId
    : next.isLoggedIn && former.currency !== "" && next.currency !== former.currency;

export const isSameContext = (one: BetslipContext, other: BetslipContext): boolean =>
  (Object.keys(one) as (keyof BetslipContext)[]).every((name) => isSame(one[name], other[name]));

const isSame = (one: unknown, other: unknown) =>
  Decimal.isDecimal(one) ? String(one) === String(other) : one === other;
