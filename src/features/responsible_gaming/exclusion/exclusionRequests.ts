import { partnerConfig } from "@/core/backend/PartnerConfig";
import type { Command } from "@/core/backend/protocol";
import { timeUnits } from "@/core/config/limitPeriods";

/** The backend's codes for the kinds of self-exclusion. */
export const exclusionKinds = { timeOut: 1, selfExclusion: 2, bettingBlock: 6 } as const;

export type ExclusionKind = keyof typeof exclusionKinds;

const accountClosure = 5;

const buildRequest = (rid: string, params: Command["params"]): Command => ({
  command: "set_client_self_exclusion",
  params,
  rid,
});

interface Exclusion {
  readonly kind: ExclusionKind;
  /** The backend's code for exclusions of exactly this length. Replaces the code of `kind`. */
  readonly excTypeOverride?: number;
  readonly minutes: number;
  /** Whether it ends the login. */
  readonly logout: boolean;
  readonly password: string;
}

export function buildSelfExclusionRequest(exclusion: Exclusion): Command {
  const { kind, excTypeOverride = exclusionKinds[kind], minutes, logout, password } = exclusion;
  const needsPassword = partnerConfig().requirePasswordForSelfExclusion;
  return buildRequest(logout ? "USER_SET_LIMITS_AND_LOGOUT" : "USER_SET_LIMITS", {
    exc_type: excTypeOverride,
    minutes,
    ...(needsPassword && { password }),
  });
}

/** A break of one day, for the button in the app bar. `reason` is a code of the backend. */
export const buildDayOffRequest = () =>
  buildRequest("USER_SET_LIMITS_AND_LOGOUT", {
    exc_type: exclusionKinds.timeOut,
    days: 1,
    reason: "11",
  });

export const buildAccountClosureRequest = (reason: string) =>
  buildRequest("USER_SET_LIMITS_AND_LOGOUT", { exc_type: accountClosure, reason_text: reason });

export const buildPermanentExclusionRequest = (reason: string) =>
  buildRequest("USER_SET_LIMITS_AND_LOGOUT", {
    exc_type: accountClosure,
    years: 100,
    reason_text: reason,
  });

export const buildSmsSelfExclusionRequest = (minutes: number, code: string) =>
  buildRequest("SELF_EXCLUSION_ACTIVATION_WITH_SMS", {
    exc_type: 6,
    ...splitExclusionMinutes(minutes),
    confirmation_code: code,
  });

const maxYears = 500;

/** The full length in each unit, not split among them: one year is 365 days, 12 months and 1 year. */
export function splitExclusionMinutes(minutes: number) {
  const [days, months, years] = (["days", "months", "years"] as const).map((unit) =>
    Math.max(Math.floor(minutes / timeUnits[unit].minutes), 0),
  ) as [number, number, number];
  return years >= maxYears ? { days: 0, months: 0, years: maxYears } : { days, months, years };
}
