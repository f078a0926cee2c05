import { AnswerStream } from "@/core/backend/AnswerStream";
import type { Outcome } from "@/core/backend/askOver";
import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { appGate } from "@/core/navigation/appGate";
import {
  closeDrawerAndPopToRoot,
  closeMainDrawer,
} from "@/core/navigation/closeDrawerAndPopToRoot";
import { closePage } from "@/core/navigation/closePage";
import type { Preferences } from "@/core/platform/Preferences";
import { isAppVisible } from "@/core/platform/watchAppVisibility";
import { currentUserId } from "@/core/session/currentUserId";
import { setParentCurrency } from "@/core/session/parentCurrency";
import { provenUserId, setProvenUserId } from "@/core/session/provenUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { askForAll } from "./askForAll";
import { ExternalAuthService } from "./eid/ExternalAuthService";
import type { MitIDCallbackModel } from "./eid/MitIDCallbackModel";
import { type ForcedLogout, findLogoutReason, showAutoLogout } from "./forcedLogouts";
import { LoginAttempts } from "./LoginAttempts";
import { LoginRestorer } from "./LoginRestorer";
import { leavePages } from "./leavePages";
import { loggedOutAnswer } from "./loggedOutAnswer";
import { PlayerDetails } from "./PlayerDetails";
import { type PlayerSession, readLogin } from "./PlayerSession";
import { SavedPasscode } from "./passcode/SavedPasscode";
import { type Credentials, SavedLogin, type SecretStore } from "./SavedLogin";
import { SecondFactorStep } from "./SecondFactorStep";
import { buildLogoutRequest, type LoginExtras } from "./sessionRequests";
import { clearSessionValues, setSessionValues } from "./sessionValues";
import { showRefusal } from "./showRefusal";
import { TypedLogin } from "./TypedLogin";
import type { UserProfile } from "./UserProfile";

/**
 * Who the player is, from the login to the logout. A login outlives breaks of the connection and,
 * for players who want to be remembered, the app itself.
 *
 * By the time that others hear "LOGIN", "GETUSERINFO" or "LOGOUT", what these change has changed
 * here and in `core/session/`.
 */
export class UserSessionController extends ChangeNotifier {
  /** While a login, a restore or a logout is under way. */
  isLoading = true;
  /** Whether the phone keeps the login for the next start. */
  rememberMe = siteConfig().login.rememberMe.enabled;
  /** Each profile that has come, also after a break. What greets or checks players listens here. */
  readonly profileLoads = new AnswerStream<UserProfile>();

  private readonly saved: SavedLogin;
  private readonly passcode: SavedPasscode;
  private readonly logins: LoginAttempts;
  private readonly typed: TypedLogin;
  private readonly restorer: LoginRestorer;
  private readonly secondFactor: SecondFactorStep;
  private player: PlayerDetails;
  private logoutBy?: "player" | "app";

  /** `resetConnection` ends the backend's session. In the next one, nobody is logged in. */
  constructor(
    private readonly backend: Backend,
    preferences: Preferences,
    secrets: SecretStore,
    private readonly resetConnection = () => {},
    externalAuth = new ExternalAuthService(),
  ) {
    super();
    this.saved = new SavedLogin(secrets, preferences);
    this.passcode = new SavedPasscode(secrets, preferences);
    this.logins = new LoginAttempts(backend);
    this.secondFactor = new SecondFactorStep(backend);
    const setLoading = (isLoading: boolean, isUndecided?: boolean) =>
      this.setLoading(isLoading, isUndecided);
    this.typed = new TypedLogin(backend, this.logins, externalAuth, {
      takeLogin: (answer, given) => this.takeLogin(answer, true, given),
      setLoading,
      resetConnection,
    });
    this.restorer = new LoginRestorer(backend, this.saved, this.logins, {
      onRestored: (session, answer) => this.enter(session, false, answer),
      takeLogin: (answer) => this.takeLogin(answer, false),
      onRefused: () => this.onRefused(),
      setLoading,
    });
    this.player = this.createPlayer();
    for (const part of [this.typed, this.restorer, this.secondFactor]) {
      this.own(() => part.dispose());
    }
    this.own(() => this.player.dispose());
  }

  get isLoggedIn() {
    return currentUserId() !== "";
  }

  get isLoggingOut() {
    return this.logoutBy !== undefined;
  }

  /** Who is logged in, or will be if the backend restores what the phone remembers. */
  get playerId(): string {
    return currentUserId() || (this.isRestoring ? this.saved.userId : "");
  }

  get profile() {
    return this.player.profile.current;
  }

  get isProfileLoaded() {
    return this.player.profile.isLoaded;
  }

  get isClientRestricted() {
    return this.player.profile.isClientRestricted;
  }

  get clientInfo() {
    return this.player.clientInfo;
  }

  get rates() {
    return this.player.rates;
  }

  get childRegions() {
    return this.player.childRegions;
  }

  start() {
    this.own(this.backend.answers.listenFirst((answer) => this.onAnswer(answer)));
    if (this.isLoggingOut) return;
    if (!this.saved.userId && !this.passcode.isSet) {
      // An iPhone's keystore outlives the app. What a former installation has left is nobody's.
      this.saved.forget();
      this.passcode.forget();
    }
    this.restorer.restore();
  }

  setRememberMe(next: boolean) {
    this.rememberMe = next;
    this.notify();
  }

  /**
   * What a login form starts with: the credentials of a player who wanted to be remembered. It gets
   * none while they are to be kept from whoever holds the phone.
   */
  async readStayLoggedInCredentials(): Promise<Credentials | undefined> {
    if (this.isRestoring || (await this.passcode.isInKeystore())) return undefined;
    return this.saved.readCredentials();
  }

  /** Its answer comes as "LOGIN", for everyone to see. */
  loginWithCredentials(username: string, password: string, extras?: LoginExtras) {
    this.leaveLogoutBehind();
    this.restorer.stop();
    this.typed.send({ username, password, extras });
  }

  /** For players who have proved in another way who they are, and got a token for it. */
  loginWithToken(session: PlayerSession, onLoggedIn?: () => void) {
    this.leaveLogoutBehind();
    this.restorer.stop();
    this.logins.forget();
    this.typed.enterWith(session, onLoggedIn);
  }

  /** Goes on with a login that has waited for the player's return from the national eID. */
  completeExternalLogin(callback: MitIDCallbackModel) {
    this.typed.completeExternal(callback);
  }

  /** The same without the player: nothing is said when it fails. */
  relogin(username: string, password: string) {
    this.restorer.relogin({ username, password });
  }

  /** The second factor was right. */
  completeLogin() {
    const { session, isTyped } = this.secondFactor;
    if (!session) return;
    // Before the login: a link may wait for that, to open its page.
    closeDrawerAndPopToRoot();
    this.enter(session, isTyped);
  }

  /** Gives up on a login that waits for its second factor. */
  clearTemporarySession() {
    this.secondFactor.end();
  }

  /** From now on the player is logged in, and restored with this token after a break. */
  storeSessionTokens(authToken: string, userId: string) {
    // Nothing of one account belongs to the next, not even of the same player's.
    if (userId !== currentUserId()) this.replacePlayer();
    setSessionValues({ authToken, userId });
    if (this.rememberMe) this.saved.save({ authToken, userId }, this.logins.current);
    else this.saved.forget();
  }

  /**
   * Goes on in another account of the same player's, which the next connection restores. The main one
   * has no parent.
   */
  switchAccount({ authToken, userId }: PlayerSession, parentCurrency = "") {
    this.takePasscodeAlong(userId);
    this.storeSessionTokens(authToken, userId);
    this.keepParentCurrency(parentCurrency);
    // Bets, payments, popups: whatever was known of the one account is none of the other's.
    this.backend.answers.add(loggedOutAnswer);
    this.resetConnection();
    this.notify();
  }

  reloadUserInfo() {
    if (this.isLoggedIn) this.player.load();
  }

  /** Asks whether a restricted player still is. */
  checkClientRestriction() {
    if (this.isLoggedIn) this.player.profile.checkClientRestriction();
  }

  logout() {
    this.endLogin("player");
  }

  /** Ends a login that the backend has ended. */
  clearSession() {
    leavePages();
    this.saved.forget();
    this.finishLogout(false);
    this.resetConnection();
    showAutoLogout();
  }

  private onAnswer(answer: CustomCorvexAnswer) {
    if (answer.rid === "RECONNECT") return this.onReconnect();
    const reason = findLogoutReason(answer);
    // Until a login is restored, the backend refuses whatever is asked in its name.
    if (reason && !this.isRestoring) this.forceLogout(reason);
  }

  /** Whether the login from before may still go on, be it with a second factor. */
  private get isRestoring(): boolean {
    const { session, isTyped } = this.secondFactor;
    return this.restorer.isOpen || (session !== undefined && !isTyped);
  }

  private onReconnect() {
    this.player.pause();
    if (this.secondFactor.session) this.secondFactor.restore(() => this.setLoading(false));
    else if (!this.typed.resume()) this.restorer.restore();
  }

  /** The login from before is over. What the phone remembers stays, for the login form. */
  private onRefused() {
    const hadPasscode = this.passcode.isSet;
    if (hadPasscode) {
      // Without the passcode, nothing else would keep others from a form that is filled in.
      this.saved.forget();
      this.passcode.forget();
    }
    if (this.isLoggedIn || appGate.isLocked) leavePages();
    if (this.isLoggedIn) {
      this.finishLogout(false);
    } else {
      this.forgetPlayer();
      if (!hadPasscode) return;
    }
    showAutoLogout();
  }

  /** False when the login failed. */
  private takeLogin(answer: CustomCorvexAnswer, isTyped: boolean, given?: PlayerSession): boolean {
    const session = readLogin(answer, given);
    if (!session) return false;
    // Name and password lead to the main account.
    this.keepParentCurrency("");
    if (this.secondFactor.begin(session, answer, isTyped)) return true;
    if (given) closeDrawerAndPopToRoot();
    this.enter(session, isTyped, answer);
    closeMainDrawer();
    closePage("LoginPage");
    return true;
  }

  /** `isTyped`: the player has given the password, and not the phone. */
  private enter(session: PlayerSession, isTyped: boolean, answer?: CustomCorvexAnswer) {
    this.secondFactor.end();
    // Nobody was logged in yet, so it was the phone that remembered the player.
    if (!isTyped && !this.isLoggedIn) this.rememberMe = true;
    if (!isTyped) this.takePasscodeAlong(session.userId);
    // Who comes in by a token brings no password to take the place of the last player's.
    if (session.userId !== this.saved.userId) this.saved.forget();
    const hadAnother = this.isLoggedIn && session.userId !== currentUserId();
    this.storeSessionTokens(session.authToken, session.userId);
    // The saved password may lead from a further account to the main one.
    if (hadAnother) this.backend.answers.add(loggedOutAnswer);
    // Who has left the app meanwhile may not be the one who comes back.
    if (isTyped && isAppVisible()) setProvenUserId(session.userId);
    this.logins.forget();
    if (answer) this.player.profile.readClientRestriction(answer.data);
    this.player.start();
    this.setLoading(false);
  }

  /** It's the player's, not the account's, and so is the proof of who holds the phone. */
  private takePasscodeAlong(nextId: string) {
    const formerId = currentUserId() || this.saved.userId;
    if (!formerId) return;
    this.passcode.addAccount(nextId, formerId);
    if (provenUserId() === formerId) setProvenUserId(nextId);
  }

  /** Logs out a player who didn't ask for it. */
  private forceLogout({ isOver, explain }: ForcedLogout) {
    if (!this.isLoggedIn || this.isLoggingOut) return;
    leavePages();
    if (isOver) {
      this.saved.forget();
      this.finishLogout(false);
    } else {
      this.endLogin("app");
    }
    explain?.();
  }

  private endLogin(by: "player" | "app") {
    this.logoutBy = by;
    // At once: whatever happens until the answer, the next start knows nobody.
    this.saved.forget();
    this.stopLogin();
    this.setLoading(true);
    this.own(
      askForAll(this.backend, buildLogoutRequest(), (outcome) => this.onLoggedOut(outcome)),
      "logout",
    );
  }

  private onLoggedOut(outcome: Outcome) {
    const mustExplain = outcome.status === "refused" && this.logoutBy === "player";
    const isKnown = outcome.status === "answered" || outcome.status === "refused";
    this.finishLogout(isKnown);
    // The backend may still take whoever uses this connection for the player.
    if (outcome.status !== "answered") this.resetConnection();
    if (mustExplain) showRefusal({ errorText: translate("USER.USER_ALERTS.SIGN_OUT_ERROR") });
  }

  /** Who gave up on one login may begin the next at once: a late answer to the logout mustn't end it. */
  private leaveLogoutBehind() {
    if (this.isLoggingOut) this.finishLogout(false);
  }

  private finishLogout(isKnown: boolean) {
    this.forgetPlayer();
    if (!isKnown) this.backend.answers.add(loggedOutAnswer);
  }

  private forgetPlayer() {
    this.own(() => undefined, "logout");
    this.logoutBy = undefined;
    this.stopLogin();
    this.replacePlayer();
    clearSessionValues();
    this.setLoading(false);
  }

  /** Whatever was on its way to a login leads nowhere any more. */
  private stopLogin() {
    this.typed.stop();
    this.restorer.stop();
    this.secondFactor.end();
    this.logins.forget();
  }

  private keepParentCurrency(currency: string) {
    setParentCurrency(currency);
    this.saved.saveParentCurrency(this.rememberMe ? currency : "");
  }

  private replacePlayer() {
    this.player.dispose();
    this.player = this.createPlayer();
  }

  private createPlayer(): PlayerDetails {
    const player = new PlayerDetails(
      this.backend,
      () => this.profileLoads.add(player.profile.current),
      (logout) => this.forceLogout(logout),
    );
    this.own(
      player.addListener(() => this.notify()),
      "player",
    );
    return player;
  }

  /** `isUndecided`: it isn't known yet who the player will be, even if nobody has to wait for that. */
  private setLoading(isLoading: boolean, isUndecided = isLoading) {
    this.isLoading = isLoading;
    appGate.set("login", isUndecided && (!this.isLoggedIn || this.isLoggingOut));
    this.notify();
  }
}
