import { startValues } from "@/core/brand/startValues";
import { remoteConfig } from "@/core/platform/RemoteConfig";

// What is on trial. Brands that don't take part have it as it has always been.

/** Whether players get hints for their bets. */
export const dudInsightsAbSwitch = (): boolean =>
  startValues.takesPartInTrials ? remoteConfig.readFlag("DUD_INSIGHTS") : true;

/** Whether the menu has a button for withdrawals. */
export const sideMenuWithdrawalAbSwitch = (): boolean =>
  startValues.takesPartInTrials && remoteConfig.readFlag("SIDE_MENU_WITHDRAWAL_BUTTON");
