/*
 * Builds the commands that load and set deposit limits. Both commands that set limits send an
 * entry for each period in `limitPeriods`, but they differ in how they say that a period has none.
 */
import type { Command, Json } from "@/core/backend/protocol";
import { type DepositLimitPeriod, depositLimitPeriods, limitPeriods } from "./limitRules";

/**
 * A missing period means the same as an empty text. The number 0 is a real limit: `??` replaces
 * just null and undefined, and the check for "" is strict.
 */
type Limits = Readonly<Partial<Record<DepositLimitPeriod, string | number>>>;

export const depositLimitsRequest: Command = {
  command: "user_limits",
  params: { type: "deposit" },
  rid: "GET_USER_DEPOSIT_LIMIT",
};

export const externalDataRequest: Command = {
  command: "get_client_external_limit_data",
  params: {},
  rid: "GET_USER_DEPOSIT_EXTERNAL_LIMIT",
};

/** An empty text is no limit. */
export const buildSetDepositLimitsRequest = (limits: Limits): Command => ({
  command: "set_user_limits",
  params: {
    type: "deposit",
    limits: limitPeriods.map((period) => ({
      period_type: depositLimitPeriods[period],
      period: 1,
      deposit_limit: limits[period] ?? "",
    })),
  },
  rid: "SET_USER_DEPOSIT_LIMIT",
});

/** Unlike above, a period without a limit is sent without `deposit_limit`. */
export const buildSetDepositLimitsV2Request = (limits: Limits): Command => ({
  command: "set_client_deposit_limit_v2",
  params: {
    limits: limitPeriods.map((period): Record<string, Json> => {
      const type = { period_type: depositLimitPeriods[period] };
      const limit = limits[period] ?? "";
      // With `{ daily: "50" }`, the entry for the day has a `deposit_limit` of "50" and the others
      // have just their `period_type`.
      return limit === "" ? type : { deposit_limit: limit, ...type };
    }),
  },
  rid: "SET_USER_DEPOSIT_LIMIT_V2",
});
