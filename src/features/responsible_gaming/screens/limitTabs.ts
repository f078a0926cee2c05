/*
 * Ties each limit setting to a title and to the component that shows it. The limits page keeps the
 * entries whose setting is enabled, in the order given here, and opens the first of them.
 */
import type { ComponentType } from "react";
import { BalanceLimitTab } from "../limits/components/BalanceLimitTab";
import { DepositLimitTab } from "../limits/components/DepositLimitTab";
import { DudLimitTab } from "../limits/components/DudLimitTab";
import { LimitsHistoryTab } from "../limits/components/LimitsHistoryTab";
import { LossLimitTab } from "../limits/components/LossLimitTab";
import { NetDepositLimitTab } from "../limits/components/NetDepositLimitTab";
import { WithdrawalLimitTab } from "../limits/components/WithdrawalLimitTab";
import type { limitsSettings } from "../limits/limitRules";
import { SessionLimitsPage } from "../session/components/SessionLimitsPage";

/**
 * The name also serves as the key of the tab and its content, so no two entries may share one.
 * `singlePeriodSelection` is left out because it's a setting without a tab.
 */
interface LimitTab {
  /** The site setting that enables the tab. */
  readonly name: Exclude<keyof ReturnType<typeof limitsSettings>, "singlePeriodSelection">;
  /**
   * A translation key, translated when the page renders, since this list is built once on import.
   */
  readonly title: string;
  /**
   * The component itself, not an element, so nothing of it runs until its tab is shown.
   */
  readonly Content: ComponentType;
}

/**
 * The tabs of the limits page: deposits, bets, withdrawals, losses, balance, time, net deposits, and the
 * history.
 */
export const limitTabs: readonly LimitTab[] = [
  {
    name: "deposit",
    title: "USER.USER_PAGE.DEPOSIT_LIMITS.TAB.DEPOSIT.TITLE",
    Content: DepositLimitTab,
  },
  { name: "dud", title: "USER.USER_PAGE.DEPOSIT_LIMITS.TAB.DUD.TITLE", Content: DudLimitTab },
  {
    name: "withdrawal",
    title: "USER.USER_PAGE.DEPOSIT_LIMITS.TAB.WITHDRAWAL.TITLE",
    Content: WithdrawalLimitTab,
  },
  { name: "loss", title: "USER.USER_PAGE.DEPOSIT_LIMITS.TAB.LOSS.TITLE", Content: LossLimitTab },
  { name: "balance", title: "USER.USER_PAGE.BALANCE_LIMIT.TITLE", Content: BalanceLimitTab },
  {
    name: "session",
    title: "USER.USER_PAGE.SESSION_LIMITS.TITLE",
    Content: SessionLimitsPage,
  },
  {
    name: "net",
    title: "USER.USER_PAGE.DEPOSIT_LIMITS.TAB.NET_DEPOSIT.TITLE",
    Content: NetDepositLimitTab,
  },
  {
    name: "history",
    title: "USER.USER_PAGE.DEPOSIT_LIMITS.TAB.LIMITS_HISTORY.TITLE",
    Content: LimitsHistoryTab,
  },
];
