/*
 * Sends the player's advertising choices for one product to the backend and reports the result in
 * an alert. save sets isSaving, and onOutcome resets it before it looks at the outcome. Only a
 * confirmed save calls onSaved. start has to run once, or a logout wouldn't end a save that is
 * under way.
 */
import type { Backend } from "@/core/backend/Backend";
import { type OrderOutcome, toOrderOutcome } from "@/core/backend/toOrderOutcome";
import { showAlert } from "@/core/feedback/showAlert";
import { showRefusal } from "@/core/feedback/showRefusal";
import { translate } from "@/core/localization/translate";
import {
  type ConsentProduct,
  type MarketingConsentFlags,
  writeConsents,
} from "@/core/session/MarketingConsentFlags";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";

/** Saves through which channels the player wants advertising. The saved values are in the profile. */
export class AlertSettingsController extends ChangeNotifier {
  isSaving = false;

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<
      UserSessionController,
      "checkLogin" | "follow" | "reloadUserInfo"
    >,
  ) {
    super();
  }

  start() {
    this.own(this.session.follow({ onLogout: () => this.end() }));
  }

  /** An empty password isn't sent: the backend decides whether it needs one. */
  save(
    flags: MarketingConsentFlags,
    product: ConsentProduct,
    password: string,
    onSaved: () => void,
  ) {
    // A second tap during a save is ignored, and its onSaved isn't called.
    if (this.isSaving) return;
    this.setSaving(true);
    const info = writeConsents(flags, product);
    // trim() only decides whether there is a password. What is sent keeps its spaces: " a " goes
    // out as typed.
    const request = {
      command: "update_user",
      params: { user_info: password.trim() ? { ...info, password } : info },
      rid: "UPDATE_USER_SUBSCRIPTIONS",
    };
    // The name "save" lets end() drop this request at logout.
    this.own(
      this.backend.request(request, (outcome) => this.onOutcome(toOrderOutcome(outcome), onSaved)),
      "save",
    );
  }

  private onOutcome(outcome: OrderOutcome, onSaved: () => void) {
    // Comes before the branches, so that the player can save again after any outcome.
    this.setSaving(false);
    if (outcome.status === "refused" || outcome.status === "notSent") {
      // The session can't tell: this request may hold a password, which the same code calls wrong.
      if (outcome.answer.errorAnalytics === "invalid_token") this.session.checkLogin();
      return showRefusal(outcome.answer);
    }
    // Also runs when no answer came: the backend may have stored the flags all the same, and the
    // profile then shows it.
    this.session.reloadUserInfo();
    if (outcome.status === "unknown") {
      return showRefusal({ errorText: translate("USER.USER_ALERTS.NO_ANSWER") });
    }
    onSaved();
    showAlert(translate("USER.USER_ALERTS.SUCCESS_TITLE"), {
      subtitle: translate("USER.USER_ALERTS.SETTINGS_UPDATED"),
      style: "constructive",
    });
  }

  private end() {
    // Once the request is dropped, onOutcome can't be counted on to reset isSaving, so the next
    // line does it.
    this.disposeOwned("save");
    this.setSaving(false);
  }

  private setSaving(next: boolean) {
    this.isSaving = next;
    this.notify();
  }
}
