const kinds = { deposit: "DEPOSIT", bet: "DUD", loss: "LOSS", netDeposit: "NET DEPOSIT" };
const periods = { single: "SINGLE", daily: "DAILY", weekly: "WEEKLY", monthly: "MONTHLY" };
const balances = { none: "", sport: ".BALANCE_SPORT", casino: ".BALANCE_CASINO" };

/** Identifies one of a player's limits. */
export interface LimitKey {
  readonly kind: keyof typeof kinds;
  readonly period: keyof typeof periods;
  readonly balance?: keyof typeof balances;
}

/** The prefix of a limit's text keys. */
export const limitTranslationPrefix = ({ kind, period, balance = "none" }: LimitKey): string =>
  `USER.USER_PAGE.LIMITS.TAB_${kinds[kind]}.FIELD_${periods[period]}${balances[balance]}`;
