/*
 * Sends the player's chosen reminder interval to the backend as a `ProtectionOrder` and reacts to
 * its outcome. The order tracks whether a request is under way, and it can reload the user info to
 * look up the setting. Only an outcome of `inForce` ends the session with the backend and shows
 * the success dialog; a refusal shows the backend's error text.
 */
import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { ProtectionOrder, type ProtectionOutcome } from "../ProtectionOrder";

const buildSetPeriodRequest = (seconds: number): Command => ({
  command: "update_user_active_time",
  params: { active_time: seconds },
  rid: "UPDATE_USER_ACTIVE_TIME",
});

/**
 * Sets how often players are reminded of how long they have played. Their profile has the current
 * setting.
 */
export class RealityCheckController extends ChangeNotifier {
  private readonly order: ProtectionOrder;

  /**
   * `resetConnection` ends the current session with the backend, which applies a changed setting only to
   * later sessions.
   */
  constructor(
    backend: Backend,
    session: Pick<UserSessionController, "reloadUserInfo">,
    private readonly resetConnection: () => void,
  ) {
    super();
    this.order = new ProtectionOrder(backend, {
      text: "PROTECTION_ORDER.REMINDER_UNKNOWN",
      // Called later by the order, so `session` is needed only in this closure and isn't kept as a
      // field.
      lookUp: () => session.reloadUserInfo(),
    });
    this.include(this.order);
  }

  get isSaving(): boolean {
    return this.order.isUnderWay;
  }

  setRealityCheckPeriod(seconds: number) {
    this.order.send(buildSetPeriodRequest(seconds), (outcome) => this.onSet(outcome, seconds));
  }

  private onSet(outcome: ProtectionOutcome, seconds: number) {
    // Neither success nor failure can be claimed here, so no alert is shown and the connection
    // stays as it is.
    if (outcome.status === "unknown") return;
    if (outcome.status !== "inForce") {
      const label = translate("USER.USER_PAGE.SELF_EXCLUSION.ERROR.CLOSE");
      showAlert(outcome.answer.errorText, { primaryAction: { label, style: "ok" } });
      return;
    }
    // Needed only once the new setting is in force: after a refusal there is nothing for a later
    // session to pick up.
    this.resetConnection();
    const textOf = (key: string) => translate(`USER.USER_PAGE.REALITY_CHECK.SUCCESS_DIALOG.${key}`);
    // 0 seconds means that reminders are off, which has a title of its own.
    showAlert(textOf(seconds > 0 ? "TITLE" : "NO_LIMIT"), {
      subtitle: textOf("SUB_TITLE"),
      result: { outcome: "done" },
      primaryAction: { label: "OK", style: "ok", onPressed: closeDrawerAndPopToRoot },
    });
  }
}
