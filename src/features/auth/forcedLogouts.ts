import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { JsonMap } from "@/core/backend/protocol";
import { readJsonPath } from "@/core/backend/readJsonPath";
import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";

/** The backend's code for an account that logged in on another device. */
const newSessionCreated = 5;

/**
 * How a push about the player ends the login: "over" when the backend has ended it already, "ask"
 * when the app has to log out.
 */
export function findForcedLogout(delta: JsonMap): "over" | "ask" | undefined {
  const { logout, logout_source: source } = delta;
  const isElsewhere = logout !== false && Number(source ?? logout) === newSessionCreated;
  if (isElsewhere && siteConfig().features.uniqueGamingAccount) return "over";
  return logout === true ? "ask" : undefined;
}

const timeLimits = [
  ["RemainingDailyDuration", "USER.USER_ALERTS.END_TIME_LIMIT.DAILY_SUBTITLE"],
  ["RemainingWeeklyDuration", "USER.USER_ALERTS.END_TIME_LIMIT.WEEKLY_SUBTITLE"],
  ["RemainingMonthlyDuration", "USER.USER_ALERTS.END_TIME_LIMIT.MONTHLY_SUBTITLE"],
] as const;

/** The key of the text for the limit that the player's time has reached. */
export function findReachedTimeLimit(answer: CustomCorvexAnswer): string | undefined {
  const reached = timeLimits.find(([field]) => {
    const left = readJsonPath(answer, ["details", field], "number");
    return left !== undefined && left <= 0;
  });
  return reached?.[1];
}

export function showAutoLogout() {
  showAlert(translate("ALERT_AUTO_LOGOUT.TITLE"), {
    subtitle: translate("ALERT_AUTO_LOGOUT.SUB_TITLE"),
  });
}

export function showTimeLimit(textKey: string) {
  showAlert(translate("USER.USER_ALERTS.END_TIME_LIMIT.TITLE"), { subtitle: translate(textKey) });
}

export function showLoginExpired() {
  showAlert(translate("USER.USER_TOKEN_ERROR.TITLE"), {
    subtitle: translate("USER.USER_TOKEN_ERROR.DESCRIPTION"),
    primaryAction: { label: "OK", style: "ok", onPressed: () => openPage("LoginPage") },
    lastAction: { label: translate("USER.CANCEL_BUTTON"), style: "cancel" },
  });
}
