/*
 * Turns the state of the video check into toasts. The session, the app's gate and the app's
 * visibility all lead to the same `look`, which reads the current state afresh and compares it
 * with the last toast. So a toast that had to wait is made up for by whichever change comes last.
 */
import { verificationValues } from "@/core/brand/verificationValues";
import { siteConfig } from "@/core/config/siteConfig";
import { showToast, type ToastType } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { appGate } from "@/core/navigation/appGate";
import { isAppVisible, watchAppVisibility } from "@/core/platform/watchAppVisibility";
import { type FranceProcessState, readFranceProcessState } from "../documents/franceDocuments";
import { VerificationPart } from "../VerificationPart";

/** The backend's step for the check by video. */
const step = 46;

/**
 * A state without an entry shows no toast, and also resets `lastShown`.
 */
const notices: Partial<Record<FranceProcessState, readonly [name: string, type: ToastType]>> = {
  error: ["ERROR", "error"],
  expired: ["EXPIRED", "warning"],
  waitingClient: ["WAITING_CLIENT", "informing"],
  waitingProvider: ["WAITING_PROVIDER", "informing"],
  providerResponded: ["PROVIDER_RESPONDED", "informing"],
  verified: ["VERIFIED", "success"],
};

/** Shows a toast whenever the state of the check by video changes. */
export class IdentityStatusNotices extends VerificationPart {
  /** State and player of the last toast. */
  private lastShown = "";

  override start() {
    const look = () => this.look();
    this.own(this.verification.session.addListener(look));
    this.own(appGate.addListener(look));
    this.own(watchAppVisibility(look));
  }

  private look() {
    const { profile, isClientRestricted } = this.verification.session;
    const { activeStep, activeStepState } = profile.verification;
    const notice = notices[readFranceProcessState(activeStepState)];
    const isWanted =
      siteConfig().options.userProfileSettings.documents.values.idnow &&
      verificationValues.tellsStepsOfVideoCheck &&
      !isClientRestricted &&
      activeStep === step &&
      profile.personal.id !== "";
    // Forgetting the last toast lets the same state be announced again, for example after a logout
    // and a new login.
    if (!notice || !isWanted) {
      this.lastShown = "";
      return;
    }
    // The player's ID is part of the key: state 3 of player 12 gives "3 12", so another player in
    // state 3 still gets a toast.
    const next = `${activeStepState} ${profile.personal.id}`;
    // While the app is hidden or locked, the toast waits.
    if (next === this.lastShown || !isAppVisible() || !appGate.isOpen) return;
    // Set only once the toast can be seen. Set before the check above, it would swallow a waiting
    // toast.
    this.lastShown = next;
    const [name, type] = notice;
    showToast(translate(`IDNOW.KYC_STATUS.${name}.MESSAGE`), { type, duration: 5000 });
  }
}
