/*
 * Puts the question before an exclusion into an alert, with texts that depend on the kind and on
 * whether the period ever ends. It sends nothing itself: only the primary button calls
 * `onConfirmed`.
 */
import type { LimitPeriod } from "@/core/config/limitPeriods";
import { showAlert } from "@/core/feedback/showAlert";
import { formatLimitPeriod } from "@/core/formats/formatLimitPeriod";
import { translate } from "@/core/localization/translate";
import { isForGood } from "./ExclusionPeriod";
import type { ExclusionKind } from "./exclusionRequests";
import { closureQuestion, exclusionTexts } from "./exclusionTexts";

/**
 * Asks for a final confirmation of an exclusion. Both buttons look the same, so that neither is
 * suggested.
 */
export function askToExclude(kind: ExclusionKind, period: LimitPeriod, onConfirmed: () => void) {
  // A betting block for good doesn't close the account, so it keeps its own question.
  const closesAccount = kind !== "bettingBlock" && isForGood(period);
  // Spread last, `closureQuestion` wins. It has no `no`, so that label stays the kind's.
  const { question, explanation, yes, no } = {
    ...exclusionTexts[kind],
    ...(closesAccount && closureQuestion),
  };
  showAlert(translate(question), {
    subtitle: translate(explanation, { period: formatLimitPeriod(period) }),
    primaryAction: { label: translate(yes), style: "ok", onPressed: onConfirmed },
    lastAction: { label: translate(no), style: "ok" },
  });
}
