import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { siteConfig } from "@/core/config/siteConfig";
import { reportError } from "@/core/diagnostics/reportError";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import type { Preferences } from "@/core/platform/Preferences";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";
import type { UserSessionController } from "../UserSessionController";
import type { LocalAuthService } from "./LocalAuthService";
import type { SavedPasscode } from "./SavedPasscode";
import { SecurityOffer } from "./SecurityOffer";

const keys = {
  /** Whose passcode it is. Other players of this phone have none. */
  player: "PASS_CODE_USER",
  biometrics: "IS_BIOMETRIC_SETUP",
  /** Counted on when the app starts anew: nobody gets more tries that way. */
  wrongEntries: "PASS_CODE_WRONG_ENTRIES",
};

const triesAllowed = 3;

/** Lets the player arrive first. */
const offerPause = 2000;

const restores = ["RESTORE_LOGIN", "LOGIN_AFTER_RESTORE"];

/** Keeps others who hold the phone out of the player's account. */
export class PasscodeController extends ChangeNotifier {
  /** Until the player has shown who they are. */
  isLocked = false;
  /** Whether this phone can recognise the player. */
  biometricAvailable = false;

  /** Who was logged in at the latest answer. */
  private playerId = "";
  private readonly offer: SecurityOffer;

  constructor(
    private readonly backend: Backend,
    private readonly preferences: Preferences,
    private readonly saved: SavedPasscode,
    private readonly localAuth: LocalAuthService,
    private readonly session: Pick<UserSessionController, "logout">,
  ) {
    super();
    this.offer = new SecurityOffer(this, preferences);
  }

  get isPasscodeSetup(): boolean {
    const player = this.preferences.read(keys.player, "");
    return player !== "" && player === currentUserId();
  }

  get isBiometricSetup(): boolean {
    return this.isPasscodeSetup && this.preferences.read(keys.biometrics, false);
  }

  start() {
    this.own(this.backend.answers.listen((answer) => this.onAnswer(answer)));
    this.findBiometrics();
  }

  /** From now on the player has to show who they are, if they have a passcode. */
  lock() {
    if (this.isLocked || !this.isPasscodeSetup) return;
    this.isLocked = true;
    this.notify();
  }

  /** Whether it is the player's passcode. Too many wrong ones log the player out. */
  async enterPasscode(passcode: string): Promise<boolean> {
    if (await this.matches(passcode)) {
      this.unlock();
      return true;
    }
    const wrongEntries = this.preferences.read(keys.wrongEntries, 0) + 1;
    this.preferences.save(keys.wrongEntries, wrongEntries);
    if (wrongEntries >= triesAllowed) {
      this.logOut();
      showAlert(translate("ENTER_PASSCODE_PAGE.ALERT_THREE_TIMES_TITLE"), {
        subtitle: translate("ENTER_PASSCODE_PAGE.ALERT_THREE_TIMES_SUBTITLE"),
      });
    }
    return false;
  }

  async unlockByBiometrics() {
    if (this.isBiometricSetup && (await this.localAuth.authenticate())) this.unlock();
  }

  /** Whoever can't show who they are has to log in again. */
  logOut() {
    this.session.logout();
    this.resetPasscode();
  }

  /** False when the phone can't keep it. */
  async storePasscode(passcode: string): Promise<boolean> {
    try {
      await this.saved.save(passcode);
    } catch (error) {
      reportError(error, "passcode");
      return false;
    }
    // What belongs to a former passcode may be another player's.
    for (const key of Object.values(keys)) this.preferences.remove(key);
    this.preferences.save(keys.player, currentUserId());
    this.notify();
    return true;
  }

  /** Without a passcode the phone doesn't ask for face or finger either. */
  resetPasscode() {
    for (const key of Object.values(keys)) this.preferences.remove(key);
    this.saved.forget().catch((error) => reportError(error, "passcode"));
    this.notify();
  }

  /** The caller has the phone recognise the player first. */
  enableBiometrics() {
    this.preferences.save(keys.biometrics, true);
    this.notify();
  }

  disableBiometrics() {
    this.preferences.remove(keys.biometrics);
    this.notify();
  }

  /** Has the phone recognise the player. */
  authenticate(): Promise<boolean> {
    return this.localAuth.authenticate();
  }

  private onAnswer({ rid, error, isFromClient }: CustomCorvexAnswer) {
    const isSamePlayer = this.playerId === currentUserId();
    this.playerId = currentUserId();
    if (restores.includes(rid)) {
      // The same player after a break of the connection needn't show again who they are.
      if (!error && !isSamePlayer) this.lock();
      else if (error && !isFromClient && !isTriedAgain(rid)) this.resetPasscode();
    } else if (!isSamePlayer) {
      if (this.playerId) this.offerLater();
      else this.unlock();
    }
  }

  private offerLater() {
    const offer = () => this.offer.show();
    this.own(after(offerPause, offer), "offer");
  }

  private async matches(passcode: string): Promise<boolean> {
    try {
      return await this.saved.matches(passcode);
    } catch (error) {
      reportError(error, "passcode");
      return false;
    }
  }

  private unlock() {
    this.preferences.remove(keys.wrongEntries);
    this.isLocked = false;
    this.notify();
  }

  private async findBiometrics() {
    this.biometricAvailable = await this.localAuth.isAvailable();
    this.notify();
  }
}

/** Whether the session goes on with the saved password: then nobody has shown who they are. */
const isTriedAgain = (rid: string) => rid === "RESTORE_LOGIN" && siteConfig().login.autoLogin;
