import { AnswerStream } from "@/core/backend/AnswerStream";
import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { siteConfig } from "@/core/config/siteConfig";
import { showExclusion } from "@/core/feedback/showExclusion";
import { AwaitedReturn, awaitedReturns } from "@/core/links/AwaitedReturn";
import { appGate } from "@/core/navigation/appGate";
import {
  closeDrawerAndPopToRoot,
  closeMainDrawer,
} from "@/core/navigation/closeDrawerAndPopToRoot";
import { closePage } from "@/core/navigation/closePage";
import { cancelPendingPages } from "@/core/navigation/openPage";
import type { Preferences } from "@/core/platform/Preferences";
import { currentUserId } from "@/core/session/currentUserId";
import { setParentCurrency } from "@/core/session/parentCurrency";
import { provenUserId, setProvenUserId } from "@/core/session/provenUserId";
import { storedExclusion } from "@/core/session/storedExclusion";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import type { AcceptedLogin } from "./AcceptedLogin";
import { ExternalAuthService } from "./eid/ExternalAuthService";
import type { MitIDCallbackModel } from "./eid/MitIDCallbackModel";
import {
  type ForcedLogout,
  findLogoutReason,
  isTimeUp,
  showAutoLogout,
  showLoginExpired,
  showLoginOver,
} from "./forcedLogouts";
import { isExclusion } from "./isExclusion";
import { LoginAttempts } from "./LoginAttempts";
import { LoginRestorer } from "./LoginRestorer";
import { LogoutStep } from "./LogoutStep";
import { leavePages } from "./leavePages";
import { PlayerDetails } from "./PlayerDetails";
import type { PlayerListener } from "./PlayerListener";
import { type PlayerSession, readLogin, readPlayerSession } from "./PlayerSession";
import { SavedPasscode } from "./passcode/SavedPasscode";
import { type Credentials, SavedLogin, type SecretStore } from "./SavedLogin";
import { SecondFactorStep } from "./SecondFactorStep";
import type { LoginExtras } from "./sessionRequests";
import { clearSessionValues, setSessionValues } from "./sessionValues";
import { TypedLogin } from "./TypedLogin";

/**
 * In ms, how long the app waits at start-up for the saved login to be restored. After that, players can
 * just as well log in again.
 */
const longestReturn = 15_000;

/**
 * Who is playing, from login to logout. A login survives reconnects and, for players who want to be
 * remembered, restarts of the app.
 *
 * Controllers with a player's data subscribe with `follow`. When their handlers run, and when other
 * listeners get the answer to "LOGIN", this controller and `core/session/` are already up to date.
 */
export class UserSessionController extends ChangeNotifier {
  /** While a login, a restore or a logout is under way. */
  isLoading = true;
  /** Whether the phone keeps the login for the next start. */
  rememberMe = siteConfig().login.rememberMe.enabled;
  /** Calls a method of each `PlayerListener`. */
  private readonly events = new AnswerStream<(listener: PlayerListener) => void>();
  private readonly saved: SavedLogin;
  private readonly passcode: SavedPasscode;
  private readonly returns: readonly AwaitedReturn[];
  private readonly logins: LoginAttempts;
  private readonly typed: TypedLogin;
  private readonly restorer: LoginRestorer;
  private readonly secondFactor: SecondFactorStep;
  private readonly exit: LogoutStep;
  private player: PlayerDetails;
  private isExclusionAsked = false;
  /** The saved login wasn't restored within `longestReturn`: nothing waits for it any more. */
  private isReturnLate = false;
  /** The saved login was refused, and the player goes on as a guest. */
  private isGuest = false;
  /**
   * Somebody is registering or logging in, so the remembered player's login isn't restored before the
   * next start. Not even then if they have left the app to identify themselves, and are expected back.
   */
  private hasNewcomer = false;

  /** `resetConnection` opens a new connection, on which the backend takes nobody as logged in. */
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
    this.returns = awaitedReturns(preferences);
    this.logins = new LoginAttempts(backend);
    this.secondFactor = new SecondFactorStep(backend, {
      // After the password the backend knows the player, so a logout is needed.
      onLeft: () => this.exit.begin("app"),
      onLost: () => this.loseSecondFactor(),
    });
    this.exit = new LogoutStep(backend, {
      onBegun: () => this.onLogoutBegun(),
      onDone: () => this.forgetPlayer(),
      resetConnection,
    });
    const setLoading = (isLoading: boolean, isUndecided?: boolean) =>
      this.setLoading(isLoading, isUndecided);
    const returnFromEid = new AwaitedReturn(preferences, "EID_LOGIN");
    this.typed = new TypedLogin(backend, this.logins, externalAuth, returnFromEid, {
      takeLogin: (answer, given) => this.takeLogin(answer, true, given),
      setLoading,
      resetConnection,
    });
    this.restorer = new LoginRestorer(backend, this.saved, this.logins, {
      onRestored: (session, answer) => this.enter({ session, answer, isTyped: false }),
      takeLogin: (answer) => this.takeLogin(answer, false),
      onRefused: (refusal) => this.onRefused(refusal),
      setLoading: (isLoading, isUndecided = isLoading) => {
        const isAwaited = this.isLoggedIn || !this.isReturnLate;
        this.setLoading(isLoading && isAwaited, isUndecided && isAwaited);
      },
    });
    this.player = this.createPlayer();
    for (const part of [this.typed, this.restorer, this.secondFactor, this.exit]) {
      this.own(() => part.dispose());
    }
    this.own(() => this.player.dispose());
  }

  get isLoggedIn() {
    return currentUserId() !== "";
  }

  get isLoggingOut() {
    return this.exit.reason !== undefined;
  }

  /** The id of the logged-in player, or of the one whose login is being restored; empty for guests. */
  get playerId(): string {
    const isExpected = this.isRestoring && !this.isGuest;
    return currentUserId() || (isExpected ? this.saved.userId : "");
  }

  /** Whether the phone remembers a player whose login is about to be restored. */
  get isPlayerExpected(): boolean {
    return !this.isLoggedIn && !this.isReturnLate && this.playerId !== "";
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

  /** Whether the player may do nothing else before the operator has verified their identity. */
  get isVerificationRequired() {
    return this.isLoggedIn && this.isClientRestricted;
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
    this.own(this.backend.answers.addFirstListener((answer) => this.onAnswer(answer)));
    this.own(this.backend.answers.addListener((answer) => this.leaveLateLogin(answer)));
    this.own(after(longestReturn, () => this.giveUpReturn()));
    if (this.isLoggingOut) return;
    if (!this.saved.userId && !this.passcode.isSet) {
      // An iPhone's keystore survives when the app is deleted. A former installation's secrets belong to
      // nobody.
      this.saved.forget();
      this.passcode.forget();
    }
    if (this.returns.some(({ isAwaited }) => isAwaited)) this.expectNewcomer();
    else this.restorer.restore();
  }

  /**
   * Calls the listener's handlers on login, on logout and when the player's data change. Returns a
   * disposer.
   */
  follow(listener: PlayerListener): Disposer {
    const dispose = this.events.addListener((tell) => tell(listener));
    if (this.isProfileLoaded) listener.onProfile?.(this.profile);
    return dispose;
  }

  setRememberMe(next: boolean) {
    this.rememberMe = next;
    this.notify();
  }

  /**
   * The credentials to fill in a login form, if the player wanted to be remembered. Returns `undefined`
   * while a passcode protects them, since somebody else may hold the phone.
   */
  async readStayLoggedInCredentials(): Promise<Credentials | undefined> {
    if (this.isRestoring || (await this.passcode.isInKeystore())) return undefined;
    return this.saved.readCredentials();
  }

  /**
   * Call it before a change of password, so that the app doesn't try the old one. Returns a function
   * that restores it if the change fails.
   */
  forgetPassword(): () => void {
    return this.saved.forgetPassword();
  }

  /** All listeners get the answer as "LOGIN". */
  loginWithCredentials(username: string, password: string, extras?: LoginExtras) {
    this.leaveLogoutBehind();
    this.restorer.stop();
    this.typed.send({ username, password, extras });
  }

  /**
   * Call it as soon as a guest begins to register or log in: otherwise the remembered player's login
   * might be restored and take over. Pass `begun` if they leave the app for that, and are expected back.
   */
  expectNewcomer(begun?: AwaitedReturn) {
    if (this.isLoggedIn) return;
    begun?.begin();
    if (this.hasNewcomer) return;
    this.hasNewcomer = true;
    // If no restore is under way, `isLoading` belongs to the newcomer's own login, and stays.
    if (!this.restorer.isOpen) return;
    this.restorer.stop();
    this.setLoading(false);
  }

  /**
   * Logs in with a token instead of a password. Players get one from their bank, for a signature of
   * their crypto wallet, or on the partner's login page.
   */
  loginWithToken(session: PlayerSession, onLoggedIn?: () => void) {
    this.leaveLogoutBehind();
    this.restorer.stop();
    this.logins.forget();
    this.typed.enterWith(session, onLoggedIn);
  }

  /** Continues the login after the player's return from the national eID. */
  completeExternalLogin(callback: MitIDCallbackModel) {
    this.typed.completeExternal(callback);
  }

  /** For an automatic login: if it's refused, the player goes on as a guest. */
  relogin(username: string, password: string) {
    this.restorer.relogin({ username, password });
  }

  /** Call it once the second factor was accepted. */
  completeLogin() {
    const { login } = this.secondFactor;
    if (!login?.session.authToken) return;
    this.typed.watchPlayer();
    // Must come before the login, which opens the page of a waiting link.
    closeDrawerAndPopToRoot();
    this.enterMainAccount(login);
  }

  /**
   * Logs the player in. The token also restores the login after a reconnect. Without `credentials`, the
   * saved ones stay.
   */
  storeSessionTokens(authToken: string, userId: string, credentials?: Credentials) {
    const former = currentUserId();
    if (userId !== former) this.replacePlayer();
    setSessionValues({ authToken, userId });
    // Data of one account must not stay for the next, even if both are the same player's.
    if (former && userId !== former) this.tellToForget();
    if (this.rememberMe) this.saved.save({ authToken, userId }, credentials);
    else this.saved.forget();
  }

  /**
   * Switches to another account of the same player, by a reconnect that restores its login. The main
   * account has no `parentCurrency`.
   */
  switchAccount({ authToken, userId }: PlayerSession, parentCurrency = "") {
    this.takePasscodeAlong(userId);
    this.keepParentCurrency(parentCurrency);
    this.storeSessionTokens(authToken, userId);
    this.resetConnection();
    this.notify();
  }

  reloadUserInfo() {
    if (this.isLoggedIn) this.player.load();
  }

  /** Unlike `reloadUserInfo`, it doesn't make other controllers reload. */
  reloadPersonalData() {
    if (this.isProfileLoaded) this.player.profile.loadPersonal();
  }

  /** Requests a new token for the chat, since the old one expires. */
  renewJwe() {
    if (this.isLoggedIn) this.player.renewJwe();
  }

  /** Reloads whether the player is still restricted. */
  checkClientRestriction() {
    if (this.isLoggedIn) this.player.profile.checkClientRestriction();
  }

  logout(reason: "player" | "exclusion" = "player") {
    // When the identity check closes, the player's pages must not appear below it.
    if (reason === "exclusion" || this.isVerificationRequired) leavePages();
    this.exit.begin(reason);
  }

  /**
   * Asks the backend whether the login is still valid. Calls the listeners' `onProfile` or `onLogout`.
   */
  checkLogin() {
    if (!this.isLoggedIn || this.isLoggingOut || this.secondFactor.login) return;
    this.restorer.restore();
  }

  /** Set it when the player requests an exclusion: that may be why the backend ends their login. */
  setExclusionAsked(next: boolean) {
    this.isExclusionAsked = next;
  }

  /** Call it when the backend has ended the login. */
  clearSession() {
    leavePages();
    this.saved.forget();
    this.forgetPlayer();
    this.resetConnection();
    showAutoLogout();
  }

  private onAnswer(answer: CustomCorvexAnswer) {
    if (answer.rid === "RECONNECT") return this.onReconnect();
    const reason = findLogoutReason(answer);
    // While a login is under way, the backend refuses requests for the former one. That's no reason to
    // log out.
    if (reason && !this.restorer.isOpen && !this.secondFactor.login) this.forceLogout(reason);
  }

  /**
   * The backend has accepted a login that the player has given up in the meantime. It now takes this
   * connection for theirs, so a new one is needed.
   */
  private leaveLateLogin(answer: CustomCorvexAnswer) {
    const atCode = this.secondFactor.login;
    const isUndecided = !atCode && (this.isLoading || this.isRestoring);
    if (answer.error || isUndecided) return;
    const login = readPlayerSession(answer);
    // After a registration, the login of the new player is expected. That of the remembered player
    // isn't.
    const isNewcomer = this.hasNewcomer && login?.userId !== this.saved.userId;
    const expectedId = atCode?.session.userId ?? currentUserId();
    if (login?.authToken && !isNewcomer && login.userId !== expectedId) this.resetConnection();
  }

  /** Whether the former login may still be restored, perhaps with a second factor. */
  private get isRestoring(): boolean {
    return this.restorer.isOpen || this.secondFactor.login?.isTyped === false;
  }

  private onReconnect() {
    this.player.pause();
    if (this.exit.reason === "unknown") return;
    if (this.secondFactor.login) this.secondFactor.restore();
    else if (this.typed.resume()) return;
    else if (this.hasNewcomer && !this.isLoggedIn) this.setLoading(false);
    else this.restorer.restore();
  }

  private loseSecondFactor() {
    this.saved.forget();
    this.forgetPlayer();
    closePage("TwoFactorCodePage");
    showLoginExpired();
  }

  private giveUpReturn() {
    this.isReturnLate = true;
    if (this.restorer.isOpen && !this.isLoggedIn) this.setLoading(false);
    else this.notify();
  }

  /**
   * The former login is over. Its saved credentials stay for the login form, unless a passcode protected
   * them.
   */
  private onRefused(refusal: CustomCorvexAnswer) {
    const isExcluded = isExclusion(refusal);
    const hadPasscode = this.passcode.isSet;
    // Each reconnect tries the saved login again. By then a guest may be busy, and must not lose their
    // page.
    if (this.isGuest && !isExcluded && !hadPasscode) {
      setParentCurrency();
      return this.setLoading(false);
    }
    this.isGuest = true;
    // Without the passcode, anybody could log in with a pre-filled form: so the saved credentials go,
    // too.
    if (isExcluded) storedExclusion.set();
    if (hadPasscode || isExcluded) this.saved.forget();
    if (hadPasscode) this.passcode.forget();
    if (this.isLoggedIn || appGate.isLocked) leavePages();
    const mustExplain = this.isLoggedIn || hadPasscode || isTimeUp(refusal);
    this.forgetPlayer();
    if (isExcluded) showExclusion();
    else if (mustExplain) showLoginOver(refusal);
  }

  /** Returns false if the login failed. */
  private takeLogin(answer: CustomCorvexAnswer, isTyped: boolean, given?: PlayerSession): boolean {
    const session = readLogin(answer, given);
    if (!session) return false;
    const login = { session, answer, isTyped, credentials: this.logins.current };
    if (this.secondFactor.begin(login)) {
      this.setLoading(true);
      return true;
    }
    if (given) closeDrawerAndPopToRoot();
    this.enterMainAccount(login);
    closeMainDrawer();
    closePage("LoginPage");
    return true;
  }

  /** Every login but a restored one leads to the main account. */
  private enterMainAccount(login: AcceptedLogin) {
    this.keepParentCurrency("");
    this.enter(login);
  }

  private enter({ session, answer, isTyped, credentials }: AcceptedLogin) {
    this.secondFactor.end();
    this.isGuest = false;
    this.hasNewcomer = false;
    for (const awaited of this.returns) awaited.end();
    storedExclusion.clear();
    // Nobody was logged in, so the phone has remembered this player.
    if (!isTyped && !this.isLoggedIn) this.rememberMe = true;
    if (!isTyped) this.takePasscodeAlong(session.userId);
    // A login by token has no credentials that would replace another player's.
    if (session.userId !== this.saved.userId) this.saved.forget();
    this.storeSessionTokens(session.authToken, session.userId, credentials);
    if (isTyped && this.typed.isPlayerHere) setProvenUserId(session.userId);
    this.logins.forget();
    this.player.profile.readClientRestriction(answer.data);
    // Subscribes again: the backend's subscriptions end with the login, even if the same one is
    // restored.
    this.player.pause();
    this.player.start();
    this.setLoading(false);
  }

  /** The passcode is the player's, not the account's, and so is the proof that they hold the phone. */
  private takePasscodeAlong(nextId: string) {
    const formerId = currentUserId() || this.saved.userId;
    if (!formerId) return;
    this.passcode.joinAccounts(nextId, formerId);
    if (provenUserId() === formerId) setProvenUserId(nextId);
  }

  /** Logs the player out for another reason than their own wish. */
  private forceLogout({ isOver, isUnexplained, explain }: ForcedLogout) {
    if (!this.isLoggedIn || this.isLoggingOut) return;
    if (isUnexplained && this.isExclusionAsked) return this.checkLogin();
    leavePages();
    if (isUnexplained) return this.exit.beginUnexplained(explain);
    if (isOver) {
      this.saved.forget();
      this.forgetPlayer();
    } else {
      this.exit.begin("app");
    }
    explain?.();
  }

  private onLogoutBegun() {
    // Deletes the saved login at once: otherwise the next start would restore it if the backend never
    // answers the logout.
    this.saved.forget();
    this.stopLogin();
    this.setLoading(true);
  }

  /** Ends a running logout, since a player logs in again: its late answer must not end the new login. */
  private leaveLogoutBehind() {
    if (this.isLoggingOut) this.forgetPlayer();
  }

  private forgetPlayer() {
    // Pages that late answers wanted to open wait behind the lock. They were meant for this player.
    if (appGate.isLocked) cancelPendingPages();
    this.exit.stop();
    this.isExclusionAsked = false;
    this.stopLogin();
    this.replacePlayer();
    clearSessionValues();
    this.tellToForget();
    this.setLoading(false);
  }

  /** Cancels every login that is under way. */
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

  private tellToForget() {
    this.events.emit((listener) => listener.onLogout?.());
  }

  private replacePlayer() {
    this.player.dispose();
    this.player = this.createPlayer();
  }

  private createPlayer(): PlayerDetails {
    const player = new PlayerDetails(this.backend, {
      onProfile: (profile) => this.events.emit((listener) => listener.onProfile?.(profile)),
      onUpdate: (update) => this.events.emit((listener) => listener.onUpdate?.(update)),
      onForcedLogout: (logout) => this.forceLogout(logout),
      onUnknown: () => this.checkLogin(),
    });
    this.own(
      player.addListener(() => {
        this.setIdentityHurdle();
        this.notify();
      }),
      "player",
    );
    return player;
  }

  /**
   * `isUndecided`: a login may still succeed, even if the player doesn't have to wait for it. Links and
   * messages are held back until then.
   */
  private setLoading(isLoading: boolean, isUndecided = isLoading) {
    this.isLoading = isLoading;
    // Must come first: otherwise links that wait for the login would open over the identity check.
    this.setIdentityHurdle();
    const isNobodyIn = !this.isLoggedIn || this.isLoggingOut;
    appGate.set("login", this.secondFactor.login !== undefined || (isUndecided && isNobodyIn));
    this.notify();
  }

  private setIdentityHurdle() {
    if (appGate.has("identity") === this.isVerificationRequired) return;
    appGate.set("identity", this.isVerificationRequired);
  }
}
