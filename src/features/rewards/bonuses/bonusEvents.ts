/*
 * Turns what happens to a bonus into analytics events. Claim and cancel events share one set of
 * parameters, built from the bonus and the place where it was seen, while activation and cash-out
 * events send smaller sets of their own. The functions keep no state; the caller decides when an
 * event is due.
 */
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Bonus } from "./Bonus";

// Analytics of bonuses.

/** Where the player sees a bonus. */
export interface BonusPlace {
  /** The product that the bonus is for. */
  readonly place: "sport" | "casino";
  /** The page: its product's list, or the deposit page. */
  readonly location: "sport" | "casino" | "deposit";
}

/**
 * The id goes out as text. `location` is renamed to `bonus_location`, while `place` keeps its
 * name.
 */
const describe = ({ id, name }: Bonus, { place, location }: BonusPlace) => ({
  place,
  bonus_id: String(id),
  bonus_name: name,
  bonus_location: location,
});

/**
 * The type gets a prefix: "freeDud" is sent as "BonusType.freeDud".
 */
export const trackActivateBonus = ({ type, name }: Bonus) =>
  logAnalyticsEvent("activate_bonus", { bonus_type: `BonusType.${type}`, bonus_name: name });

export const trackBonusClaimClick = (bonus: Bonus, seen: BonusPlace) =>
  logAnalyticsEvent("bonuses_claim_click", describe(bonus, seen));

export const trackBonusClaimSuccess = (bonus: Bonus, seen: BonusPlace) =>
  logAnalyticsEvent("bonuses_claim_success", describe(bonus, seen));

/**
 * Needs the backend's answer, so it can't report a claim whose outcome is unknown.
 */
export const trackBonusClaimError = (
  bonus: Bonus,
  seen: BonusPlace,
  { errorAnalytics }: CustomCorvexAnswer,
) =>
  logAnalyticsEvent("bonuses_claim_error", {
    ...describe(bonus, seen),
    error_text: errorAnalytics,
  });

export const trackBonusCancelClick = (bonus: Bonus, seen: BonusPlace) =>
  logAnalyticsEvent("bonuses_cancel_click", describe(bonus, seen));

/**
 * Says where the sale was tapped, but not which bonus it was.
 */
export const trackBonusCashOutClick = ({ place }: BonusPlace) =>
  logAnalyticsEvent("bonuses_cash_out_click", { place });

export const trackBonusCashOutSuccess = ({ place }: BonusPlace) =>
  logAnalyticsEvent("bonuses_cash_out_success", { place });
