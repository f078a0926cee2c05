import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { readJsonPath } from "@/core/backend/readJsonPath";
import { brandValues } from "@/core/brand/brandValues";
import type { FeatureFlagService } from "@/core/config/FeatureFlagService";
import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import {
  closeDrawerAndPopToRoot,
  closeMainDrawer,
} from "@/core/navigation/closeDrawerAndPopToRoot";
import { closePage } from "@/core/navigation/closePage";
import { openPage } from "@/core/navigation/openPage";
import type { Preferences } from "@/core/platform/Preferences";
import { currentAuthToken } from "@/core/session/currentAuthToken";
import { setCurrentJwe } from "@/core/session/currentJwe";
import { currentUserId } from "@/core/session/currentUserId";
import { setParentCurrency } from "@/core/session/parentCurrency";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { End } from "@/core/state/End";
import { after } from "@/core/time/timers";
import { showUnblockAnswer } from "./accountUnblocking";
import {
  findForcedLogout,
  findReachedTimeLimit,
  showAutoLogout,
  showLoginExpired,
  showTimeLimit,
} from "./forcedLogouts";
import { type LoginAttempt, LoginAttempts } from "./LoginAttempts";
import { loggedOutAnswer } from "./loggedOutAnswer";
import { PlayerDetails } from "./PlayerDetails";
import { type PlayerSession, readLogin, readPlayerSession } from "./PlayerSession";
import { type Credentials, SavedLogin, type SecretStore } from "./SavedLogin";
import {
  buildJweInfoRequest,
  buildLogoutRequest,
  buildRestoreLoginRequest,
  buildRestoreTemporarySessionRequest,
  type LoginExtras,
} from "./sessionRequests";
import { clearSessionValues, setSessionValues } from "./sessionValues";
import { showLoginRefusal } from "./showLoginRefusal";
import { showRefusal } from "./showRefusal";

/** The "authentication_status" of a login that still waits for its second factor. */
const secondFactorNeeded = 4;

/** Whoever hands the phone on doesn't wait for a lost answer. */
const longestLogout = 10_000;

const codeNeeded = "2472";
const tokenRefused = "1002";

/**
 * Who the player is, from the login to the logout. A login outlives breaks of the connection and,
 * for players who want to be remembered, the app itself.
 */
export class UserSessionController extends ChangeNotifier {
  /** While a login, a restore or a logout is under way. */
  isLoading = true;
  /** Whether the phone keeps the login for the next start. */
  rememberMe = siteConfig().login.rememberMe.enabled;

  private readonly saved: SavedLogin;
  private readonly player: PlayerDetails;
  private readonly logins: LoginAttempts;
  /** What the backend is asked to restore. */
  private restoring?: PlayerSession;
  /** Good for nothing but the second factor. */
  private temporarySession?: PlayerSession;
  private logoutBy?: "player" | "app";
  private stopWaiting?: End;
  /** Changes with each step that makes those before it meaningless. */
  private step = 0;

  private readonly handlers = new Map<string, (answer: CustomCorvexAnswer) => void>([
    ["RECONNECT", () => this.onReconnect()],
    ["LOGIN", (answer) => this.onLogin(answer)],
    ["LOGIN_AFTER_RESTORE", (answer) => this.onLogin(answer, () => this.onLoginLost())],
    ["RESTORE_LOGIN", (answer) => this.onRestored(answer)],
    ["APPLY_TWO_FACTOR_AUTHENTICATION_CODE", (answer) => this.onSecondFactor(answer)],
    ["RESTORE_TEMPORARY_SESSION", () => this.stopLoading()],
    ["GET_JWE_INFO", (answer) => this.onJwe(answer)],
    ["LOGOUT", (answer) => this.onLoggedOut(answer)],
    ["GET_USER_REMAINING_SESSION_DURATION", (answer) => this.onRemainingTime(answer)],
    ["CHANGE_PASSWORD", (answer) => !answer.error && this.forceLogout()],
    ["GEOLOCATION_CHECK", (answer) => isRefused(answer) && this.forceLogout()],
    ["SEND_WRONG_LOGIN_ATTEMPTS_RESET_CODE", showUnblockAnswer],
    ["SEND_VERIFICATION_CODE_WITH_USERNAME", (answer) => answer.error && showRefusal(answer)],
  ]);

  constructor(
    private readonly backend: Backend,
    preferences: Preferences,
    secrets: SecretStore,
    featureFlags?: FeatureFlagService,
  ) {
    super();
    this.saved = new SavedLogin(secrets, preferences);
    this.player = new PlayerDetails(backend, featureFlags);
    this.logins = new LoginAttempts(backend);
  }

  get isLoggedIn() {
    return currentUserId() !== "";
  }

  get isLoggingOut() {
    return this.logoutBy !== undefined;
  }

  get profile() {
    return this.player.profile;
  }

  get isProfileLoaded() {
    return this.player.isProfileLoaded;
  }

  get clientInfo() {
    return this.player.clientInfo;
  }

  get rates() {
    return this.player.rates;
  }

  get isClientRestricted() {
    return this.player.isClientRestricted;
  }

  start() {
    this.own(this.player.addListener(() => this.notify()));
    this.own(this.backend.answers.listen((answer) => this.onAnswer(answer)));
    this.own(() => this.supersede());
    this.restoreSavedSession();
  }

  setRememberMe(next: boolean) {
    this.rememberMe = next;
    this.notify();
  }

  /** What a login form starts with: the credentials of a player who wanted to be remembered. */
  readStayLoggedInCredentials(): Promise<Credentials | undefined> {
    return this.saved.readCredentials();
  }

  /** Its answer comes as "LOGIN", for everyone to see. */
  loginWithCredentials(username: string, password: string, extras?: LoginExtras) {
    this.login({ username, password, extras }, "LOGIN");
  }

  /** The same without the player: nothing is said when it fails. */
  relogin(username: string, password: string) {
    this.login({ username, password }, "LOGIN_AFTER_RESTORE");
  }

  /** From now on the player is logged in, and restored with this token after a break. */
  storeSessionTokens(authToken: string, userId: string) {
    setSessionValues({ authToken, userId });
    if (this.rememberMe) this.saved.save({ authToken, userId }, this.logins.current);
    else this.saved.forget();
  }

  reloadUserInfo() {
    this.player.load();
  }

  /** Asks whether a restricted player still is. */
  checkClientRestriction() {
    this.player.checkClientRestriction();
  }

  /** Gives up on a login that waits for its second factor. */
  clearTemporarySession() {
    this.temporarySession = undefined;
  }

  logout() {
    this.endLogin("player");
  }

  /** Ends the login on this phone. The backend isn't told. */
  clearSession() {
    this.saved.forget();
    this.forgetPlayer();
  }

  private onAnswer(answer: CustomCorvexAnswer) {
    if (answer === loggedOutAnswer || this.logins.takeAnswer(answer)) return;
    // Whoever logs out is no longer interested in what comes in meanwhile.
    if (this.isLoggingOut && answer.rid !== "LOGOUT" && answer.rid !== "RECONNECT") return;
    const handle = this.handlers.get(answer.rid);
    if (handle) handle(answer);
    else if (!this.player.takeAnswer(answer) && this.isLoggedIn) this.onOtherAnswer(answer);
  }

  private login(attempt: LoginAttempt, rid: string) {
    this.beginStep();
    this.logins.send(attempt, rid);
  }

  private onReconnect() {
    this.player.unsubscribe();
    if (this.isLoggingOut) this.finishLogout();
    else if (this.temporarySession) this.restoreTemporarySession(this.temporarySession);
    else this.restoreSavedSession();
  }

  private async restoreSavedSession() {
    const step = this.beginStep();
    if (this.isLoggedIn) {
      this.restoreLogin({ userId: currentUserId(), authToken: currentAuthToken() });
      return;
    }
    const saved = await this.saved.readSession();
    if (step !== this.step) return;
    if (!saved) return this.stopLoading();
    setParentCurrency(this.saved.parentCurrency);
    this.restoreLogin(saved);
  }

  private restoreLogin(session: PlayerSession) {
    this.restoring = session;
    this.backend.send(buildRestoreLoginRequest(session));
  }

  private onRestored(answer: CustomCorvexAnswer) {
    // Not carried out: the next connection tries again.
    if (answer.isFromClient) return this.stopLoading();
    if (!this.restoring) return;
    const session = answer.error ? undefined : readPlayerSession(answer, this.restoring);
    if (!session) {
      this.loginAgain();
      return;
    }
    // Nobody was logged in yet, so it was the phone that remembered the player.
    if (!this.isLoggedIn) this.rememberMe = true;
    this.player.readClientRestriction(answer.data);
    this.beginSession(session);
  }

  /** After a refused restore, with the saved password where the site wants that. */
  private async loginAgain() {
    const { step } = this;
    const { autoLogin } = siteConfig().login;
    const credentials = autoLogin ? await this.saved.readCredentials() : undefined;
    if (step !== this.step) return;
    if (credentials) this.relogin(credentials.username, credentials.password);
    else this.onLoginLost();
  }

  private onLogin(
    answer: CustomCorvexAnswer,
    onRefused: () => void = () => this.onLoginRefused(answer),
  ) {
    const session = readLogin(answer);
    if (!session) return onRefused();
    this.player.readClientRestriction(answer.data);
    if (answer.data.authentication_status === secondFactorNeeded) {
      this.temporarySession = session.authToken ? session : undefined;
      const qrCodeOrigin = readJsonPath(answer, ["qr_code_origin"], "text") ?? "";
      openPage("TwoFactorCodePage", { qrCodeOrigin });
      return;
    }
    this.beginSession(session);
    closeMainDrawer();
    closePage("LoginPage");
  }

  private async onLoginRefused(answer: CustomCorvexAnswer) {
    this.stopLoading();
    logAnalyticsEvent("login_form_error", {
      error_text: answer.errorAnalytics,
      code: readJsonPath(answer, ["status"], "number") ?? 0,
    });
    if (answer.errorCode !== codeNeeded) return showLoginRefusal(answer);
    const attempt = await this.logins.askForCode();
    if (attempt) this.login(attempt, "LOGIN");
  }

  private restoreTemporarySession(session: PlayerSession) {
    if (!brandValues.restoresTwoFactorStep) return this.stopLoading();
    this.backend.send(buildRestoreTemporarySessionRequest(session));
  }

  private onSecondFactor(answer: CustomCorvexAnswer) {
    if (answer.error) {
      showAlert(answer.errorText, { style: "destructive", isError: true });
    } else if (this.temporarySession) {
      this.beginSession(this.temporarySession);
      closeDrawerAndPopToRoot();
    }
  }

  private beginSession({ authToken, userId }: PlayerSession) {
    this.clearTemporarySession();
    this.storeSessionTokens(authToken, userId);
    this.logins.forget();
    this.backend.send(buildJweInfoRequest());
    this.reloadUserInfo();
    this.stopLoading();
  }

  private onJwe(answer: CustomCorvexAnswer) {
    if (answer.error || !this.isLoggedIn) return;
    setCurrentJwe(readJsonPath(answer, ["details", "jwe"], "text"));
    this.notify();
  }

  private onRemainingTime(answer: CustomCorvexAnswer) {
    const limit = findReachedTimeLimit(answer);
    if (limit) this.forceLogout(() => showTimeLimit(limit));
  }

  private onOtherAnswer(answer: CustomCorvexAnswer) {
    if (answer.errorCode === tokenRefused) {
      // Until a login is restored, the backend refuses whatever is asked in its name.
      if (!this.isLoading) this.forceLogout(showLoginExpired);
      return;
    }
    const update = this.player.findUpdate(answer);
    const logout = update && findForcedLogout(update);
    if (logout === "over") {
      this.saved.forget();
      this.onLoginLost();
    } else if (logout === "ask") {
      this.forceLogout(showAutoLogout);
    } else if (update) {
      this.player.applyUpdate(update);
    }
  }

  /** Logs out a player who didn't ask for it. */
  private forceLogout(explain?: () => void) {
    if (!this.isLoggedIn) return;
    closeDrawerAndPopToRoot();
    this.endLogin("app");
    explain?.();
  }

  private endLogin(by: "player" | "app") {
    this.logoutBy = by;
    // At once: whatever happens until the answer, the next start knows nobody.
    this.saved.forget();
    this.logins.forget();
    this.beginStep();
    this.stopWaiting = this.own(after(longestLogout, () => this.finishLogout()));
    this.backend.send(buildLogoutRequest());
  }

  private onLoggedOut(answer: CustomCorvexAnswer) {
    const mustExplain = isRefused(answer) && this.logoutBy === "player";
    this.finishLogout(!answer.isFromClient);
    if (mustExplain) showRefusal({ errorText: translate("USER.USER_ALERTS.SIGN_OUT_ERROR") });
  }

  /** Doesn't need the backend's word: a login ends with its connection, if nobody restores it. */
  private finishLogout(isKnown = false) {
    this.stopWaiting?.();
    this.logoutBy = undefined;
    this.clearSession();
    if (!isKnown) this.backend.answers.add(loggedOutAnswer);
  }

  /** The backend has ended the login. What the phone remembers stays, for the login form. */
  private onLoginLost() {
    const wasLoggedIn = this.isLoggedIn;
    this.forgetPlayer();
    if (!wasLoggedIn) return;
    this.backend.answers.add(loggedOutAnswer);
    closeDrawerAndPopToRoot();
    showAutoLogout();
  }

  private forgetPlayer() {
    this.supersede();
    this.isLoading = false;
    this.clearTemporarySession();
    this.logins.forget();
    clearSessionValues();
    this.player.clear();
  }

  private beginStep(): number {
    this.isLoading = true;
    this.supersede();
    this.notify();
    return this.step;
  }

  /** What still runs from before leads nowhere any more. */
  private supersede() {
    this.restoring = undefined;
    this.step += 1;
  }

  private stopLoading() {
    this.isLoading = false;
    this.notify();
  }
}

const isRefused = ({ error, isFromClient }: CustomCorvexAnswer) => error && !isFromClient;
