import type { LimitPeriod } from "@/core/config/limitPeriods";
import { showAlert } from "@/core/feedback/showAlert";
import { formatLimitPeriod } from "@/core/formats/formatLimitPeriod";
import { translate } from "@/core/localization/translate";
import type { ExclusionKind } from "./exclusionRequests";
import { exclusionTexts } from "./exclusionTexts";

/** The last question before players shut themselves out. Neither answer is louder than the other. */
export function askToExclude(kind: ExclusionKind, period: LimitPeriod, onConfirmed: () => void) {
  const { question, explanation, yes, no } = exclusionTexts[kind];
  showAlert(translate(question), {
    subtitle: translate(explanation, { period: formatLimitPeriod(period) }),
    primaryAction: { label: translate(yes), style: "ok", onPressed: onConfirmed },
    lastAction: { label: translate(no), style: "ok" },
  });
}
