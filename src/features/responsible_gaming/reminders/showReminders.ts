/*
 * Builds the alerts that remind players of used limits, of their time since login and of the
 * bank's page. Each function looks up its texts, shows one alert and returns the disposer, which
 * lets `ReminderQueue` own the alert and remove it, for instance at logout.
 */
import { showAlert } from "@/core/feedback/showAlert";
import { formatClock } from "@/core/formats/formatClock";
import { openUrl } from "@/core/links/openUrl";
import { translate } from "@/core/localization/translate";
import { translateWith } from "@/core/localization/translateWith";
import type { Disposer } from "@/core/state/Disposer";
import type { DepositLimitPeriod } from "../limits/limitRules";
import type { UsageMark } from "./usageMarks";

/**
 * `showUsage` appends the same key endings to each of these roots, so a new entry needs the same
 * set of texts.
 */
const usageTexts = {
  deposits: "USER.DEPOSIT_LIMIT.DIALOG",
  time: "USER.SESSION_LIMIT.DIALOG",
} as const;

export type WarnedLimit = keyof typeof usageTexts;

/** Warns that at least `mark` percent of a limit is used. */
export function showUsage(
  limit: WarnedLimit,
  period: DepositLimitPeriod,
  mark: UsageMark,
): Disposer {
  const texts = usageTexts[limit];
  const periodName = translate(`USER.SESSION_LIMIT.DIALOG.TITLE.${period.toUpperCase()}`);
  // The callback handles a title without a placeholder: "Deposit limit" becomes "Daily deposit
  // limit".
  const title = translateWith(
    `${texts}.TITLE`,
    { period: periodName },
    (text) => `${periodName} ${text.toLowerCase()}`,
  );
  // At 100 the text is one of its own, without a number; at 50 the share is filled in or put in
  // front.
  return showAlert(title, {
    subtitle:
      mark === 100
        ? translate(`${texts}.ALL_USED`)
        : translateWith(
            `${texts}.SUB_TITLE`,
            { percent: String(mark) },
            (text) => `${mark}% ${text}`,
          ),
    primaryAction: { label: translate(`${texts}.CONFIRM`), style: "ok" },
  });
}

/** Tells players how long they have been logged in. */
export function showTotalTime(seconds: number): Disposer {
  const texts = "USER.SESSION_LIMIT.TOTAL_TIME.DIALOG";
  return showAlert(translate(`${texts}.TITLE`), {
    subtitle: translateWith(`${texts}.SUB_TITLE`, { time: formatClock(seconds) }),
    primaryAction: { label: translate(`${texts}.CONFIRM`), style: "ok" },
  });
}

/** Offers the bank's page, where the player confirms or raises the limit for net deposits. */
export function showBankOffer(url: string, note = ""): Disposer {
  const textOf = (key: string) => translate(`USER.LIMITS_STATUS_DIALOG.BODY.NET_LIMITS_${key}`);
  // `url` is opened as it comes, once the player presses the first button: `offerBankPage` tests
  // it before queueing this alert.
  return showAlert(textOf("TITLE"), {
    subtitle: `${textOf("SUB_TITLE")} ${note}`.trim(),
    primaryAction: { label: textOf("BTN"), style: "ok", onPressed: () => openUrl(url) },
    lastAction: { label: textOf("LATER"), style: "ok" },
  });
}
