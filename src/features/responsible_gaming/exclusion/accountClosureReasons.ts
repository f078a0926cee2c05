import { siteConfig } from "@/core/config/siteConfig";

const takeBreak = "USER.ACCOUNT_CLOSURE.REASONS.WANT_BREAK";

const usualReasons = [
  "USER.ACCOUNT_CLOSURE.REASONS.STOP_PERMANENTLY",
  takeBreak,
  "USER.ACCOUNT_CLOSURE.REASONS.MONEY_LOSS",
  "USER.ACCOUNT_CLOSURE.REASONS.PERSONAL_REASON",
  "USER.ACCOUNT_CLOSURE.REASONS.DISLIKE_PLATFORM",
  "USER.ACCOUNT_CLOSURE.REASONS.DISSATISFIED_BONUSES",
  "USER.ACCOUNT_CLOSURE.REASONS.WITHDRAWAL_PROBLEM",
  "USER.ACCOUNT_CLOSURE.REASONS.BAD_SERVICE",
  "USER.ACCOUNT_CLOSURE.REASONS.USE_OTHER_PLATFORM",
  "USER.ACCOUNT_CLOSURE.REASONS.DONT_KNOW_HOW_TO_PLAY",
];

/** The reasons for closing an account, as text keys. The backend gets the key, too. */
export function accountClosureReasons(): readonly string[] {
  const { reasons } = siteConfig().options.userProfileSettings.accountClosure;
  return reasons.length > 0 ? reasons : usualReasons;
}

/** Players with this reason don't want to close their account for ever. */
export const isTakeBreakReason = (reason: string | undefined): boolean => reason === takeBreak;
