import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { onTypedLogin } from "@/core/backend/sessionEvents";
import { verificationValues } from "@/core/brand/verificationValues";
import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { whenNoOverlay } from "@/core/feedback/whenNoOverlay";
import { translate } from "@/core/localization/translate";
import { isInWebPage } from "@/core/navigation/isInWebPage";
import type { UserProfile } from "@/features/auth/UserProfile";
import { VerificationPart } from "../VerificationPart";

const textOf = (name: string) => translate(`VERIFICATION.KYC_ALERT.${name}`);

/** Reminds players of some brands to verify their identity, until they have. */
export class VerificationReminder extends VerificationPart {
  /**
   * Set when the player logs in, but not when a stored login is restored. Reset once they're verified.
   */
  private isArmed = false;

  override start() {
    const { backend, session } = this.verification;
    this.own(
      onTypedLogin(backend, () => {
        this.isArmed = true;
      }),
    );
    this.own(
      session.follow({
        onProfile: (profile) => this.check(profile),
        onLogout: () => this.withdraw(),
      }),
    );
    // The provider may accept the player while the alert is open.
    this.own(
      session.addListener(() => {
        if (session.profile.verification.isVerified) this.withdraw();
      }),
    );
  }

  private check({ personal, verification }: UserProfile) {
    // The former alert may still be open.
    this.withdraw();
    if (!siteConfig().features.kycAlert || !verificationValues.remindsOfVerification) return;
    if (personal.id === "" || !this.isArmed) return;
    if (verification.isVerified) this.isArmed = false;
    else
      this.own(
        whenNoOverlay(() => this.ask(), {
          // Not for a check's own page: the alert would come after it, before its result is known.
          isBusy: () => isInWebPage() && !this.verification.providers.isOpen,
        }),
        "prompt",
      );
  }

  private ask() {
    const { providers } = this.verification;
    // No alert over a check. The profile is reloaded when it closes, which brings the alert back.
    if (providers.pending || providers.isOpen) return;
    const dispose = showAlert(textOf("TITLE"), {
      subtitle: textOf("SUBTITLE"),
      barrierColor: "pageBackground",
      primaryAction: {
        label: textOf("VERIFY_BUTTON"),
        style: "constructive",
        onPressed() {
          logAnalyticsEvent("verification_pop_up_verify_button");
          providers.requestKycAidForm("quickVerification");
        },
      },
      lastAction: {
        label: textOf("CANCEL_BUTTON"),
        style: "cancel",
        onPressed: () => logAnalyticsEvent("verification_pop_up_logout_button"),
      },
    });
    this.own(dispose, "prompt");
  }

  private withdraw() {
    this.disposeOwned("prompt");
  }
}
