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
  /** The backend doesn't say why: an exclusion ends a login, too, and so does a limit. */
  readonly isUnexplained?: boolean;
  /** Tells the player why. */
  readonly explain?: () => void;
}

/** The backend's code for an account that logged in on another device. */
const newSessionCreated = 5;

/** Whether news of the player end their login. */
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

/** Whether the player's time is up. */
export function findReachedTimeLimit(answer: CustomCorvexAnswer): ForcedLogout | undefined {
  const reached = timeLimits.find(([field]) => {
    const left = readJsonPath(answer, ["details", field], "number");
    return left !== undefined && left <= 0;
  });
  if (!reached) return undefined;
  const title = translate("USER.USER_ALERTS.END_TIME_LIMIT.TITLE");
  return { explain: () => showAlert(title, { subtitle: translate(reached[1]) }) };
}

/** Whether the token is no longer good for anything, or a password is wrong. */
export const isTokenRefused = ({ error, errorCode }: CustomCorvexAnswer): boolean =>
  error && errorCode === "1002";

/** Orders that the player's password may prove. */
const provenOrders = /^(USER_SET_LIMITS|SET_CLIENT_SELF_EXCLUSION)/;

/** Whether the answer to somebody else's request ends the login. */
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

/** Whether a login is refused since the player has played for as long as they wanted. */
export const isTimeUp = ({ error, errorCode }: CustomCorvexAnswer): boolean =>
  error && errorCode === "3109";

/** Tells a player why the login from before doesn't go on. */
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
