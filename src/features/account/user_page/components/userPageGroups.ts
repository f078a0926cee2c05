/*
 * Defines the rows of the user page menu as data: when each is shown, what a tap does and, for
 * some, which current value stands beside the title. The list is built once on import, but its
 * conditions and actions are functions, so they read the site's config when they are called. Most
 * rows follow that config, while the brand decides about bank accounts and has a say in
 * self-exclusion. The order of groups and items here is the order on the screen.
 */
import { logMenuCategoryClick } from "@/core/analytics/contentEvents";
import { accountValues } from "@/core/brand/accountValues";
import { periodOfMinutes } from "@/core/config/limitPeriods";
import { siteConfig } from "@/core/config/siteConfig";
import { formatLimitPeriod } from "@/core/formats/formatLimitPeriod";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { UserSessionInfo } from "@/features/auth/UserProfile";
import type { IconName } from "@/ui_kit/pictures/AppIcon";

export interface UserPageMenuItem {
  /** A text key. */
  readonly title: string;
  readonly icon: IconName;
  /**
   * Has to be a function: a plain boolean would freeze the config as it was when this module was
   * loaded.
   */
  readonly isShown: () => boolean;
  /**
   * Runs on a tap, so tracking and the choice between pages can happen here too.
   */
  readonly opens: () => void;
  /** Returns the current setting, shown beside the title. */
  readonly findValue?: (session: UserSessionInfo) => string | undefined;
}

interface UserPageGroup {
  /** A text key. */
  readonly title: string;
  /**
   * May end up with no visible item, in which case the menu leaves out the group and its title.
   */
  readonly items: readonly UserPageMenuItem[];
}

/**
 * Reads the settings on each call and keeps no copy, so a config that is set later still takes
 * effect.
 */
const site = () => siteConfig().options.userProfileSettings;
/**
 * 0 or less means that nothing is set, and undefined then leaves the row without a value.
 */
const formatMinutes = (minutes: number) =>
  minutes > 0 ? formatLimitPeriod(periodOfMinutes(minutes)) : undefined;

/** All pages about the player and their account, by topic. */
export const userPageGroups: readonly UserPageGroup[] = [
  {
    title: "USER.USER_PAGE.GROUPS.YOU",
    items: [
      {
        title: "USER.USER_PAGE.PERSONAL_INFORMATION.TITLE",
        icon: "identity",
        // Some settings are objects with an enabled field, like this one, and others are bare
        // flags, like referAFriend. The condition must come down to a boolean either way.
        isShown: () => site().personalInformation.enabled,
        opens: () => openPage("PersonalInformationPage"),
      },
      {
        title: "USER.USER_PAGE.REFER_A_FRIEND.TITLE",
        icon: "users",
        isShown: () => site().referAFriend,
        opens: () => openPage("ReferFriendPage"),
      },
      {
        title: "USER.USER_PAGE.NOTIFICATIONS_SETTINGS.TITLE",
        icon: "mail",
        isShown: () => site().notificationsSettings,
        opens: () => openPage("NotificationPreferencesPage"),
      },
      {
        title: "USER.USER_PAGE.DOCUMENTS.TITLE",
        icon: "document",
        isShown: () => site().documents.enabled,
        opens: () => openPage("DocumentsPage"),
      },
      {
        title: "SETTINGS.SECURITY.TITLE",
        icon: "shield",
        isShown: () => site().security.enabled,
        opens: () => openPage("SecuritySettingsPage"),
      },
      {
        title: "SETTINGS.NATURE_WORK.TITLE",
        icon: "receipt",
        isShown: () => site().natureWork,
        opens: () => openPage("NatureOfWorkPage"),
      },
      {
        title: "LEFT_DRAWER.BANK_ACCOUNTS",
        icon: "bank",
        // Depends on the brand alone, so the row appears even if the site's config lists no rows.
        isShown: () => accountValues.hasBankAccountsOnUserPage,
        opens: () => {
          // Tracked before the page opens. This is the one row here that logs its tap.
          logMenuCategoryClick("bank_accounts");
          openPage("BankAccountsPage");
        },
      },
    ],
  },
  {
    title: "USER.USER_PAGE.GROUPS.PLAY",
    items: [
      {
        title: "USER.USER_PAGE.SESSION_DURATION.TITLE",
        icon: "stopwatch",
        isShown: () => site().sessionDuration.enabled,
        opens: () => openPage("SessionDurationPage"),
        // A duration that is missing counts as 0, which formatMinutes turns into no value.
        findValue: ({ sessionDuration }) => formatMinutes(sessionDuration ?? 0),
      },
      {
        title: "USER.USER_PAGE.SESSION_INFO.TITLE",
        icon: "clock",
        isShown: () => site().sessionInfo,
        opens: () => openPage("SessionInfoPage"),
      },
      {
        title: "USER.USER_PAGE.REALITY_CHECK.TITLE",
        icon: "bell",
        isShown: () => site().realityCheck.enabled,
        opens: () => openPage("RealityCheckPage"),
        // The profile's number is divided by 60 and rounded down before it is formatted as
        // minutes: 3600 becomes 60, and 59 becomes 0, which shows no value.
        findValue: ({ activeTimeInCasino }) => formatMinutes(Math.floor(activeTimeInCasino / 60)),
      },
      {
        title: "USER.USER_PAGE.DEPOSIT_LIMITS.TITLE",
        icon: "limits",
        isShown: () => site().limits.enabled,
        opens: () => openPage("LimitsPage"),
      },
      {
        title: "SETTINGS.AVAILABILITY_PERIOD.TITLE",
        icon: "calendar",
        isShown: () => site().availabilityPeriod,
        opens: () => openPage("AvailabilityPeriodPage"),
      },
      {
        title: "SETTINGS.WIN_LOSS.TITLE",
        icon: "statistics",
        isShown: () => site().winLoss.enabled,
        opens: () => openPage("WinLossPage"),
      },
    ],
  },
  {
    title: "USER.USER_PAGE.GROUPS.HELP",
    items: [
      {
        title: "USER.USER_PAGE.SAFER_GAMBLING.TITLE",
        icon: "heart",
        isShown: () => site().saferGambling,
        opens: openSaferGambling,
      },
      {
        title: "USER.USER_PAGE.SELF_EXCLUSION.TITLE",
        icon: "forbidden",
        // A brand with bank accounts on the user page never shows this row, even where the site
        // enables it. A new brand with that flag would lose the row as well.
        isShown: () => site().selfExclusion.enabled && !accountValues.hasBankAccountsOnUserPage,
        opens: () => openPage("SelfExclusionPage"),
      },
      {
        title: "USER.USER_PAGE.BETTING_BLOCK.TITLE",
        icon: "lock",
        isShown: () => site().bettingBlock.enabled,
        opens: () => openPage("BettingBlockPage"),
      },
      {
        title: "USER.USER_PAGE.TIME_OUT.TITLE",
        icon: "hourglass",
        isShown: () => site().timeOut.enabled,
        opens: () => openPage("TimeOutPage"),
      },
      {
        title: "USER.USER_PAGE.GAM_STOP.TITLE",
        icon: "support",
        isShown: () => site().gamsTop,
        opens: () => openPage("GamStopPage"),
      },
      {
        title: "USER.USER_PAGE.ACCOUNT_CLOSURE.TITLE",
        icon: "logOut",
        isShown: () => site().accountClosure.enabled,
        opens: () => openPage("AccountClosurePage"),
      },
    ],
  },
];

/** Opens the page that the CMS names, or else the app's own. */
function openSaferGambling() {
  // Read at the time of the tap, so it is the current address that opens.
  const url = siteConfig().cms.pages.saferGambling;
  // An empty address counts as none, and the app's own page opens.
  if (!url) return openPage("SaferGamblingPage");
  // The web page gets its title from here, the same text as on the row that was tapped.
  return openPage("AppWebPage", { title: translate("USER.USER_PAGE.SAFER_GAMBLING.TITLE"), url });
}
