import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { JsonObject } from "@/core/backend/protocol";
import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openLoginPage } from "@/core/navigation/loginPages";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { asBoolean, asInteger } from "@/core/parsing/singleValues";
import { isSessionRequest } from "./sessionRequests";

/** A logout that the player didn't ask for. */
export interface ForcedLogout {
  /** The backend has ended the login already; otherwise the app has to log out. */
  readonly isOver?: boolean;
  /** The backend gives no reason, which may be an exclusion or a limit. */
  readonly isUnexplained?: boolean;
  /** Shows the player the reason. */
  readonly explain?: () => void;
}

/** The backend's code for an account that logged in on another device. */
const newSessionCreated = 5;

/** Returns the logout that a push demands, if any. */
export function findForcedLogout(delta: JsonObject): ForcedLogout | undefined {
  const { logout, logout_source: source } = delta;
  const isElsewhere =
    asBoolean(logout) !== false && asInteger(source ?? logout) === newSessionCreated;
  const isOver = isElsewhere && siteConfig().features.uniqueGamingAccount;
  const isEnded = isOver || asBoolean(logout) === true;
  return isEnded ? { isOver, isUnexplained: !isElsewhere, explain: showAutoLogout } : undefined;
}

const timeLimits = [
  ["RemainingDailyDuration", "USER.USER_ALERTS.END_TIME_LIMIT.DAILY_SUBTITLE"],
  ["RemainingWeeklyDuration", "USER.USER_ALERTS.END_TIME_LIMIT.WEEKLY_SUBTITLE"],
  ["RemainingMonthlyDuration", "USER.USER_ALERTS.END_TIME_LIMIT.MONTHLY_SUBTITLE"],
] as const;

/** Returns the logout for a player who has reached their time limit, if they have. */
export function findReachedTimeLimit(answer: CustomCorvexAnswer): ForcedLogout | undefined {
  const reached = timeLimits.find(([field]) => {
    const left = readJsonPath(answer, ["details", field], "number");
    return left !== undefined && left <= 0;
  });
  if (!reached) return undefined;
  const title = translate("USER.USER_ALERTS.END_TIME_LIMIT.TITLE");
  return { explain: () => showAlert(title, { subtitle: translate(reached[1]) }) };
}

/** Whether the backend has refused the login token. It uses the same error code for a wrong password. */
export const isTokenRefused = ({ error, errorCode }: CustomCorvexAnswer): boolean =>
  error && errorCode === "1002";

/**
 * Requests that may include the player's password. For these, code 1002 may mean that it was wrong:
 * `sendRequest` then finds out.
 */
const provenOrders =
  /^(USER_SET_LIMITS|SET_CLIENT_SELF_EXCLUSION|UPDATE_USER_(PROVIDER|SUBSCRIPTIONS)|DISABLE_TWO_FACTOR)/;

/** Returns the logout that follows from any answer, if one does. */
export function findLogoutReason(answer: CustomCorvexAnswer): ForcedLogout | undefined {
  const { rid, error, isFromClient } = answer;
  if (isFromClient || isSessionRequest(rid) || provenOrders.test(rid)) return undefined;
  if (rid === "CHANGE_PASSWORD") return error ? undefined : {};
  if (rid === "GEOLOCATION_CHECK") return error ? {} : undefined;
  if (!isTokenRefused(answer)) return undefined;
  return { isUnexplained: true, explain: showLoginExpired };
}

export function showAutoLogout() {
  showAlert(translate("ALERT_AUTO_LOGOUT.TITLE"), {
    subtitle: translate("ALERT_AUTO_LOGOUT.SUB_TITLE"),
  });
}

/** Whether a login is refused because the player has reached their own time limit. */
export const isTimeUp = ({ error, errorCode }: CustomCorvexAnswer): boolean =>
  error && errorCode === "3109";

/** Shows why the former login wasn't restored. */
export function showLoginOver(refusal: CustomCorvexAnswer) {
  if (!isTimeUp(refusal)) return showAutoLogout();
  const title = translate("USER.USER_ALERTS.END_TIME_LIMIT.TITLE");
  showAlert(title, { subtitle: refusal.errorText });
}

export function showLoginExpired() {
  showAlert(translate("USER.USER_TOKEN_ERROR.TITLE"), {
    subtitle: translate("USER.USER_TOKEN_ERROR.DESCRIPTION"),
    primaryAction: { label: "OK", style: "ok", onPressed: () => openLoginPage() },
    lastAction: { label: translate("USER.CANCEL_BUTTON"), style: "cancel" },
  });
}
