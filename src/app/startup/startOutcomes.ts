import type { AnswerStream } from "@/core/backend/AnswerStream";
import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { exitApp } from "@/core/platform/exitApp";
import { onAppForeground } from "@/core/platform/onAppForeground";
import { openExternalUrl } from "@/core/platform/openExternalUrl";
import type { Disposer } from "@/core/state/Disposer";
import type { StartObstacle } from "./StartSequence";

/** Tells the controllers that the player has reached the main pages. */
export function announceMainNavigation(answers: AnswerStream) {
  const nothing = { data: {}, errorText: "", errorCode: "", errorAnalytics: "" };
  answers.emit({ ...nothing, rid: "MAIN_NAVIGATION", error: false, isFromClient: true });
}

type Obstacle = Exclude<StartObstacle, "no connection">;

/**
 * Says why the app goes no further, and what can be done about it. Retries each time the app returns to
 * the foreground. Returns a disposer that closes the alert.
 */
export function showStartAlert(obstacle: Obstacle, retry: () => void): Disposer {
  const close = tellers[obstacle](retry);
  const stopWatching = onAppForeground(retry);
  return () => {
    stopWatching();
    close();
  };
}

const tellers: Readonly<Record<Obstacle, (retry: () => void) => Disposer>> = {
  "not verified": tellOfProof,
  closed: tellOfClosing,
  maintenance: tellOfMaintenance,
  "country blocked": tellOfCountry,
};

/**
 * Shows the alerts of a start that is tried several times. Call the returned function after each try,
 * with its obstacle if there was one. The alert stays open while the obstacle is the same, and starts
 * one retry at a time.
 */
export function tellObstacles(retry: () => void) {
  let told: Obstacle | undefined;
  let isAwaited = false;
  let close: Disposer = () => {};
  const retryOnce = () => {
    if (!isAwaited) return;
    isAwaited = false;
    retry();
  };
  return (obstacle?: Obstacle) => {
    isAwaited = true;
    // The alert about a failed CAPTCHA is closed already, by its own button.
    if (obstacle && obstacle === told && obstacle !== "not verified") return;
    close();
    told = obstacle;
    close = obstacle ? showStartAlert(obstacle, retryOnce) : () => {};
  };
}

function tellOfProof(retry: () => void): Disposer {
  return showAlert(translate("USER.USER_ALERTS.ERROR_TITLE"), {
    subtitle: translate("CORVEX_CODES_ERRORS.RECAPTCHA_HAS_NOT_VERIFIED"),
    primaryAction: {
      label: translate("APP_UPDATE_SYSTEM.RETRY_BUTTON"),
      style: "destructive",
      onPressed: retry,
    },
  });
}

function tellOfClosing(): Disposer {
  return showAlert(translate("SITE_CLOSED.TITLE"), {
    subtitle: translate("SITE_CLOSED.SUB_TITLE"),
    style: "warning",
    primaryAction: {
      label: translate("SITE_CLOSED.CONFIRM_BUTTON"),
      style: "ok",
      closesDialog: false,
      onPressed: exitApp,
    },
  });
}

function tellOfMaintenance(): Disposer {
  const { link } = siteConfig().maintenanceMode;
  const button = link ? "CONFIRM_BUTTON_LINK" : "CONFIRM_BUTTON";
  return showAlert(translate("MAINTENANCE_MODE.TITLE"), {
    subtitle: translate("MAINTENANCE_MODE.SUBTITLE"),
    style: "warning",
    primaryAction: {
      label: translate(`MAINTENANCE_MODE.${button}`),
      style: "ok",
      closesDialog: false,
      onPressed: () => (link ? openExternalUrl(link) : exitApp()),
    },
  });
}

function tellOfCountry(): Disposer {
  return showAlert(translate("COUNTY_BLOCK_ALERT.TITLE"), {
    subtitle: translate("COUNTY_BLOCK_ALERT.SUBTITLE"),
    primaryAction: {
      label: translate("COUNTY_BLOCK_ALERT.CONFIRM_BUTTON"),
      style: "ok",
      // The alert stays open: players who come back, or whose phone doesn't let apps exit, still see why
      // they can't go on.
      closesDialog: false,
      onPressed: exitApp,
    },
  });
}
