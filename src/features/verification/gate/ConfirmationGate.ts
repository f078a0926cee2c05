import { loginValues } from "@/core/brand/loginValues";
import { appGate } from "@/core/navigation/appGate";
import { closePage } from "@/core/navigation/closePage";
import { confirmationPage } from "@/core/navigation/confirmationPage";
import { cancelPendingPages, openPage } from "@/core/navigation/openPage";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";

/**
 * In some countries players have to confirm their identity before anything else. Links and messages are
 * held back from the login until the profile shows the confirmation.
 */
export class ConfirmationGate extends ChangeNotifier {
  /** The page on which players confirm their identity is open. */
  private isAsking = false;

  constructor(
    private readonly session: Pick<
      UserSessionController,
      "addListener" | "follow" | "isProfileLoaded" | "profile" | "reloadUserInfo"
    >,
  ) {
    super();
  }

  start() {
    this.own(
      this.session.follow({ onProfile: () => this.onProfile(), onLogout: () => this.leave() }),
    );
    // `appGate` notifies its listeners of a login before it opens: so this can still keep it closed.
    for (const one of [appGate, this.session]) this.own(one.addListener(() => this.setHurdle()));
    this.own(this.session.addListener(() => this.letGo()));
  }

  private get isMissing(): boolean {
    const { nationalTermsVersion } = loginValues;
    if (!nationalTermsVersion || !currentUserId()) return false;
    const { isProfileLoaded, profile } = this.session;
    return !isProfileLoaded || profile.session.termsVersion !== nationalTermsVersion;
  }

  private onProfile() {
    this.setHurdle();
    // Prompts at start-up and the lock screen come first.
    const canAsk = () => !appGate.has("start") && !appGate.isLocked;
    this.own(
      appGate.wait(canAsk, () => this.ask()),
      "prompt",
    );
  }

  /**
   * Closes the page if the confirmation has arrived some other way: from another device, or after a lost
   * answer.
   */
  private letGo() {
    if (this.isAsking && currentUserId() && !this.isMissing) closePage(confirmationPage);
  }

  private async ask() {
    if (this.isAsking || !this.isMissing) return;
    this.isAsking = true;
    await openPage(confirmationPage);
    this.isAsking = false;
    // The backend may have accepted the confirmation, but not pushed it yet.
    if (this.isMissing) this.session.reloadUserInfo();
    this.setHurdle();
  }

  /**
   * On logout, also drops the pages that were held back: they were meant for this player, not for the
   * next.
   */
  private leave() {
    this.disposeOwned("prompt");
    if (this.isAsking) cancelPendingPages();
    closePage(confirmationPage);
    this.setHurdle();
  }

  private setHurdle() {
    const isThere = this.isMissing || this.isAsking;
    if (isThere !== appGate.has("confirmation")) appGate.set("confirmation", isThere);
  }
}
