import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";

const textOf = (name: string) => translate(`BONUSES.TABS.SPORTSBOOK.BONUS_REQUEST.${name}`);

/**
 * Tells players that something needs their account in the site's own crypto token, and offers to switch.
 */
export function showKzqAccountPrompt(onYes: () => void) {
  const ask = () =>
    showAlert(textOf("ALERT_TITLE"), {
      subtitle: textOf("ALERT_SUBTITLE"),
      primaryAction: { label: "OK", style: "ok", onPressed: onYes },
      lastAction: { label: textOf("DECLINE"), style: "ok" },
    });
  showAlert(textOf("ALERT_TITLE"), {
    subtitle: textOf("ALERT_SUB_TITLE"),
    primaryAction: { label: textOf("ALERT_SWITCH"), style: "ok", onPressed: ask },
  });
}
