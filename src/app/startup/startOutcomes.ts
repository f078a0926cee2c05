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
 * Says why the app goes no further, and what can be done about it. What only time can change is tried
 * again whenever the player comes back to the app. The result takes the alert away.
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
 * The same for a start that is tried several times: tell it how each try ended. The alert stays as it is
 * while it's true, and leads to one more try at a time.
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
    // Its own button has taken the one about a failed proof away.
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
      // Whoever comes back, or has a phone that ends no app, sees why it goes no further.
      closesDialog: false,
      onPressed: exitApp,
    },
  });
}
