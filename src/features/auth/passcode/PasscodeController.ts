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

/** When to offer a passcode, in ms after the login. */
const offerPause = 2000;

type Session = Pick<
  UserSessionController,
  "playerId" | "isLoggingOut" | "logout" | "addListener" | "follow" | "profile"
>;

/** Locks the app with a passcode or biometrics, in case somebody else holds the phone. */
export class PasscodeController extends ChangeNotifier {
  /** Whether the phone has biometrics. */
  biometricAvailable = false;
  /** New biometrics were enrolled on the phone, so they no longer unlock the app. */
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
   * Derived, not stored, so that it's right from the first render on, even before the login is restored.
   */
  get isLocked(): boolean {
    const { playerId } = this.session;
    if (this.isLeaving) return true;
    return this.saved.isOf(playerId) && playerId !== provenUserId();
  }

  /**
   * Somebody who couldn't unlock the app is being logged out. Until that's done, the player's pages are
   * still mounted.
   */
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

  /** Locks the app, if the player has a passcode. */
  lock() {
    setProvenUserId();
    this.update();
  }

  /** Returns whether the passcode unlocks the app. Too many wrong ones log the player out. */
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

  /** For players who can't unlock the app: they have to log in again. */
  logOut() {
    this.isGivenUp = this.isLocked;
    // When the lock closes, the player's pages must not appear below it.
    if (this.isGivenUp) leavePages();
    this.session.logout();
    this.resetPasscode();
  }

  /** Returns false if the phone can't store it. */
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

  /** Also switches biometrics off, since they only stand in for a passcode. */
  resetPasscode() {
    this.saved.forget();
    this.update();
  }

  /** Returns false, and changes nothing, if the phone doesn't recognise the player. */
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

  authenticate(): Promise<boolean> {
    return this.localAuth.authenticate();
  }

  /**
   * The hash may be lost, in a browser after it was closed, or on a new phone. No passcode would match
   * any more.
   */
  private async forgetLostPasscode() {
    if (this.saved.isSet && !(await this.saved.isInKeystore())) this.resetPasscode();
  }

  /** Offers a passcode, but only after a login with the password, not after a restored one. */
  private invite() {
    this.own(
      whenNoOverlay(() => this.offer.show(), { pause: offerPause }),
      "offer",
    );
  }

  /** A passcode that was set in an account of another currency is also valid for the main one. */
  private joinAccounts() {
    const { ownerId } = this.session.profile.personal;
    if (ownerId === undefined) return;
    this.saved.joinAccounts(currentUserId(), String(ownerId));
    this.update();
  }

  private unlock(): boolean {
    this.saved.forgiveWrongEntries();
    this.haveBiometricsChanged = false;
    // If the app is in the background by now, somebody else may open it next.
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
