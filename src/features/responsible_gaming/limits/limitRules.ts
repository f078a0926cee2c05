import { limitValues } from "@/core/brand/limitValues";
import type { LimitKindSettings } from "@/core/config/sections/userProfileSettings";
import { siteConfig } from "@/core/config/siteConfig";
import { countsInCents } from "@/core/formats/currencyDecimals";

/** What players can limit. */
export type LimitKind = "dud" | "deposit" | "loss" | "netDeposit";

/** Products with separate limits for bets and losses. */
export const limitProducts = ["sport", "casino"] as const;
export type LimitProduct = (typeof limitProducts)[number];

/** The backend's codes for the periods of deposit limits, the shortest first. */
export const depositLimitPeriods = { daily: 2, weekly: 3, monthly: 4 } as const;
export type DepositLimitPeriod = keyof typeof depositLimitPeriods;

export const limitPeriods = ["daily", "weekly", "monthly"] as const;

/** A limit for each period, as typed; an empty text is none. */
export type PeriodTexts = Readonly<Record<DepositLimitPeriod, string>>;

/** All fields of a form. "single" limits one bet or deposit, whatever the period. */
export const limitFields = ["single", ...limitPeriods] as const;
export type LimitFieldName = (typeof limitFields)[number];

export const limitsSettings = () => siteConfig().options.userProfileSettings.limits.values;

export function limitKindConfigFlag(kind: LimitKind): LimitKindSettings {
  const { loss, dud, net, deposit } = limitsSettings();
  return { loss, dud, netDeposit: net, deposit }[kind];
}

/**
 * Whether players can limit only one period at a time: a daily limit, for example, removes the weekly
 * and the monthly one.
 */
export const isSinglePeriodMode = () =>
  limitValues.singlePeriodLimitsSkin && limitsSettings().singlePeriodSelection;

export const isBrandLimitKindRestricted = (kind: LimitKind) =>
  isSinglePeriodMode() && (kind === "deposit" || kind === "loss");

/** The form shows one period at a time. */
export const usesPeriodSelection = (kind: LimitKind) =>
  limitValues.singlePeriodLimitsSkin &&
  (!limitsSettings().singlePeriodSelection || isBrandLimitKindRestricted(kind));

/** The periods that a form offers. */
export function limitPeriodsFor(kind: LimitKind): readonly DepositLimitPeriod[] {
  const { values } = limitKindConfigFlag(kind);
  const enabled = limitPeriods.filter((period) => values[period].enabled);
  return isBrandLimitKindRestricted(kind) && enabled.length > 0 ? enabled : limitPeriods;
}

/** Whether players may change it. */
export function isLimitEditable(kind: LimitKind, field: LimitFieldName): boolean {
  const { readOnly, values } = limitKindConfigFlag(kind);
  // Only the command for bet limits has a field for "single".
  const canBeSent = field === "single" ? kind === "dud" : limitPeriodsFor(kind).includes(field);
  return canBeSent && !readOnly && !values[field].readOnly;
}

export const takesWholeAmounts = (kind: LimitKind) =>
  limitValues.roundUpDudLimits && kind === "dud" && countsInCents();

/** Whether the backend alone judges how the limits for different periods go together. */
export const hasLenientLimits = () =>
  limitValues.externalDepositLimits ||
  (limitValues.singlePeriodLimitsSkin &&
    limitValues.sessionLimitPeriodPicker &&
    !limitsSettings().singlePeriodSelection);
