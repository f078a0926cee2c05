import { startValues } from "@/core/brand/startValues";
import { remoteConfig } from "@/core/platform/RemoteConfig";

// Features in an A/B test. Brands that don't take part keep what they've always had.

/** Whether players get hints for their bets. */
export const dudInsightsAbSwitch = (): boolean =>
  startValues.takesPartInTrials ? remoteConfig.readFlag("DUD_INSIGHTS") : true;

/** Whether the menu has a button for withdrawals. */
export const sideMenuWithdrawalAbSwitch = (): boolean =>
  startValues.takesPartInTrials && remoteConfig.readFlag("SIDE_MENU_WITHDRAWAL_BUTTON");
