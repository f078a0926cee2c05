import type { Backend } from "@/core/backend/Backend";
import { onTypedLogin } from "@/core/backend/sessionEvents";
import { reportError } from "@/core/diagnostics/reportError";
import { showAlert } from "@/core/feedback/showAlert";
import { whenNoOverlay } from "@/core/feedback/whenNoOverlay";
import { translate } from "@/core/localization/translate";
import { appGate } from "@/core/navigation/appGate";
import type { Preferences } from "@/core/platform/Preferences";
import { isAppVisible } from "@/core/platform/watchAppVisibility";
import { currentUserId } from "@/core/session/currentUserId";
import { provenUserId, setProvenUserId } from "@/core/session/provenUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { leavePages } from "../leavePages";
import type { UserSessionController } from "../UserSessionController";
import type { LocalAuthService } from "./LocalAuthService";
import type { SavedPasscode } from "./SavedPasscode";
import { SecurityOffer } from "./SecurityOffer";

const triesAllowed = 3;

/** Lets the player arrive first. */
const offerPause = 2000;

type Session = Pick<
  UserSessionController,
  "playerId" | "isLoggingOut" | "logout" | "addListener" | "follow" | "profile"
>;

/** Keeps others who hold the phone out of the player's account. */
export class PasscodeController extends ChangeNotifier {
  /** Whether this phone can recognise the player. */
  biometricAvailable = false;
  /** The phone has learnt new faces or fingers, so none of them opens the app any more. */
  haveBiometricsChanged = false;

  private isGivenUp = false;
  private readonly offer: SecurityOffer;

  constructor(
    private readonly backend: Backend,
    preferences: Preferences,
    private readonly saved: SavedPasscode,
    private readonly localAuth: LocalAuthService,
    private readonly session: Session,
  ) {
    super();
    this.offer = new SecurityOffer(this, preferences);
  }

  /**
   * Until whoever holds the phone has shown that they are the player. It follows from what is known
   * at any moment, and from the first one on: the login needn't be restored yet.
   */
  get isLocked(): boolean {
    const { playerId } = this.session;
    if (this.isLeaving) return true;
    return this.saved.isOf(playerId) && playerId !== provenUserId();
  }

  /** Whoever can't unlock the app is being logged out. Until then the player's pages are still there. */
  get isLeaving(): boolean {
    return this.isGivenUp && this.session.isLoggingOut;
  }

  get isPasscodeSetup(): boolean {
    return this.saved.isOf(currentUserId());
  }

  get isBiometricSetup(): boolean {
    return this.saved.isOf(this.session.playerId) && this.saved.hasBiometrics;
  }

  start() {
    this.own(this.session.addListener(() => this.update()));
    this.own(this.session.follow({ onProfile: () => this.joinAccounts() }));
    this.own(
      onTypedLogin(this.backend, () => {
        this.forgetLostPasscode();
        this.invite();
      }),
    );
    this.update();
    this.findBiometrics();
  }

  /** From now on the player has to show who they are, if they have a passcode. */
  lock() {
    setProvenUserId();
    this.update();
  }

  /** Whether it lets the player in. Too many wrong ones log the player out. */
  async enterPasscode(passcode: string): Promise<boolean> {
    if (await this.saved.matches(passcode)) return this.unlock();
    if (this.saved.countWrongEntry() >= triesAllowed) {
      this.logOut();
      showAlert(translate("ENTER_PASSCODE_PAGE.ALERT_THREE_TIMES_TITLE"), {
        subtitle: translate("ENTER_PASSCODE_PAGE.ALERT_THREE_TIMES_SUBTITLE"),
      });
    }
    return false;
  }

  async unlockByBiometrics() {
    if (!this.isLocked || !this.isBiometricSetup) return;
    const answer = await this.localAuth.unlock();
    if (answer === "recognised") {
      this.unlock();
    } else if (answer === "changed") {
      this.haveBiometricsChanged = true;
      this.disableBiometrics();
    }
  }

  /** Whoever can't show who they are has to log in again. */
  logOut() {
    this.isGivenUp = this.isLocked;
    // Nothing of the player's shall lie beneath the lock when it goes.
    if (this.isGivenUp) leavePages();
    this.session.logout();
    this.resetPasscode();
  }

  /** False when the phone can't keep it. */
  async storePasscode(passcode: string): Promise<boolean> {
    try {
      await this.saved.save(passcode, currentUserId());
    } catch (error) {
      reportError(error, "passcode");
      return false;
    }
    this.joinAccounts();
    this.unlock();
    return true;
  }

  /** Without a passcode the phone doesn't ask for face or finger either. */
  resetPasscode() {
    this.saved.forget();
    this.update();
  }

  /** Has the phone recognise the player. False when it doesn't, and all stays as it was. */
  async enableBiometrics(): Promise<boolean> {
    const isTrusted = await this.localAuth.trust();
    if (isTrusted) this.saved.setBiometrics(true);
    this.update();
    return isTrusted;
  }

  disableBiometrics() {
    this.saved.setBiometrics(false);
    this.update();
  }

  /** Has the phone recognise the player. */
  authenticate(): Promise<boolean> {
    return this.localAuth.authenticate();
  }

  /** A browser keeps no secrets when it ends, and another phone doesn't get them: no digits would be right. */
  private async forgetLostPasscode() {
    if (this.saved.isSet && !(await this.saved.isInKeystore())) this.resetPasscode();
  }

  /** Only who has typed a password is invited, not who was remembered. */
  private invite() {
    this.own(
      whenNoOverlay(() => this.offer.show(), offerPause),
      "offer",
    );
  }

  /** Who sets the passcode in an account of a further currency may next log in to the main one. */
  private joinAccounts() {
    const { ownerId } = this.session.profile.personal;
    if (ownerId === undefined) return;
    this.saved.joinAccounts(currentUserId(), String(ownerId));
    this.update();
  }

  private unlock(): boolean {
    this.saved.forgiveWrongEntries();
    this.haveBiometricsChanged = false;
    // Who has left the app meanwhile may not be the one who comes back.
    if (isAppVisible()) setProvenUserId(this.session.playerId);
    this.update();
    return !this.isLocked;
  }

  private update() {
    if (!this.session.isLoggingOut) this.isGivenUp = false;
    appGate.set("lock", this.isLocked);
    this.notify();
  }

  private async findBiometrics() {
    this.biometricAvailable = await this.localAuth.isAvailable();
    this.notify();
  }
}
