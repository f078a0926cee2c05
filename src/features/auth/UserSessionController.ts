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

/** A login that takes longer to come back than this may as well be typed. */
const longestReturn = 15_000;

/**
 * Who the player is, from the login to the logout. A login outlives breaks of the connection and,
 * for players who want to be remembered, the app itself.
 *
 * Whatever belongs to the player follows them here: see `PlayerListener`. By the time that followers
 * are told, and others hear "LOGIN", all has changed here and in `core/session/`.
 */
export class UserSessionController extends ChangeNotifier {
  /** While a login, a restore or a logout is under way. */
  isLoading = true;
  /** Whether the phone keeps the login for the next start. */
  rememberMe = siteConfig().login.rememberMe.enabled;
  /** What to tell each follower. */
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
  /** The login from before isn't back in time: nothing waits for it any more. */
  private isReturnLate = false;
  /** The login from before was refused: whoever is here has gone on without it. */
  private isGuest = false;
  /**
   * Somebody opens an account here, or logs in. Until the next start, whoever the phone remembers stays
   * away; longer while the newcomer is expected back.
   */
  private hasNewcomer = false;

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
    this.returns = awaitedReturns(preferences);
    this.logins = new LoginAttempts(backend);
    this.secondFactor = new SecondFactorStep(backend, {
      // By then the backend knows the player.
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

  /** Who is logged in, or will be if the backend restores what the phone remembers. */
  get playerId(): string {
    const isExpected = this.isRestoring && !this.isGuest;
    return currentUserId() || (isExpected ? this.saved.userId : "");
  }

  /** Whether the phone remembers a player who will be logged in in a moment. */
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

  /** Such players get no further before the operator knows who they are. */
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
      // An iPhone's keystore outlives the app. What a former installation has left is nobody's.
      this.saved.forget();
      this.passcode.forget();
    }
    if (this.returns.some(({ isAwaited }) => isAwaited)) this.expectNewcomer();
    else this.restorer.restore();
  }

  /** Tells what happens to the player, until the returned end. */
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
   * What a login form starts with: the credentials of a player who wanted to be remembered. It gets
   * none while they are to be kept from whoever holds the phone.
   */
  async readStayLoggedInCredentials(): Promise<Credentials | undefined> {
    if (this.isRestoring || (await this.passcode.isInKeystore())) return undefined;
    return this.saved.readCredentials();
  }

  /**
   * The player is about to change the password: the app tries the saved one no more. The returned
   * function brings it back, where nothing has changed after all.
   */
  forgetPassword(): () => void {
    return this.saved.forgetPassword();
  }

  /** Its answer comes as "LOGIN", for everyone to see. */
  loginWithCredentials(username: string, password: string, extras?: LoginExtras) {
    this.leaveLogoutBehind();
    this.restorer.stop();
    this.typed.send({ username, password, extras });
  }

  /**
   * Call it as soon as a guest opens an account, or begins to log in: the login from before might come
   * back, and take its place. `begun` is for newcomers who leave the app for that: they're expected back.
   */
  expectNewcomer(begun?: AwaitedReturn) {
    if (this.isLoggedIn) return;
    begun?.begin();
    if (this.hasNewcomer) return;
    this.hasNewcomer = true;
    // Or it's their own login that is under way.
    if (!this.restorer.isOpen) return;
    this.restorer.stop();
    this.setLoading(false);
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
    const { login } = this.secondFactor;
    if (!login?.session.authToken) return;
    this.typed.watchPlayer();
    // Before the login: a link may wait for that, to open its page.
    closeDrawerAndPopToRoot();
    this.enterMainAccount(login);
  }

  /**
   * From now on the player is logged in, and restored with this token after a break. Without credentials,
   * those saved before stay.
   */
  storeSessionTokens(authToken: string, userId: string, credentials?: Credentials) {
    const former = currentUserId();
    if (userId !== former) this.replacePlayer();
    setSessionValues({ authToken, userId });
    // Nothing of one account belongs to the next, not even of the same player's.
    if (former && userId !== former) this.tellToForget();
    if (this.rememberMe) this.saved.save({ authToken, userId }, credentials);
    else this.saved.forget();
  }

  /**
   * Goes on in another account of the same player's, which the next connection restores. The main one
   * has no parent.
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

  /** Asks for another proof of who the player is, for the chat: it doesn't hold for ever. */
  renewJwe() {
    if (this.isLoggedIn) this.player.renewJwe();
  }

  /** Asks whether a restricted player still is. */
  checkClientRestriction() {
    if (this.isLoggedIn) this.player.profile.checkClientRestriction();
  }

  logout(reason: "player" | "exclusion" = "player") {
    // Nothing of the player's shall lie beneath the identity check when it goes.
    if (reason === "exclusion" || this.isVerificationRequired) leavePages();
    this.exit.begin(reason);
  }

  /** Asks the backend whether the login still holds. Followers hear either way. */
  checkLogin() {
    if (!this.isLoggedIn || this.isLoggingOut || this.secondFactor.login) return;
    this.restorer.restore();
  }

  /** The player has asked to be excluded: that may be why the backend ends their login. */
  setExclusionAsked(next: boolean) {
    this.isExclusionAsked = next;
  }

  /** Ends a login that the backend has ended. */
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
    // Until the login is through, the backend refuses whatever is asked in the last one's name.
    if (reason && !this.restorer.isOpen && !this.secondFactor.login) this.forceLogout(reason);
  }

  /**
   * The backend has accepted a login after its player had gone another way. From then on it takes whoever
   * uses this connection for that player.
   */
  private leaveLateLogin(answer: CustomCorvexAnswer) {
    const atCode = this.secondFactor.login;
    const isUndecided = !atCode && (this.isLoading || this.isRestoring);
    if (answer.error || isUndecided) return;
    const login = readPlayerSession(answer);
    // An account that is being opened brings a login of its own, and not that of the player from before.
    const isNewcomer = this.hasNewcomer && login?.userId !== this.saved.userId;
    const expectedId = atCode?.session.userId ?? currentUserId();
    if (login?.authToken && !isNewcomer && login.userId !== expectedId) this.resetConnection();
  }

  /** Whether the login from before may still go on, be it with a second factor. */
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

  /** The login from before is over. What the phone remembers stays, for the login form. */
  private onRefused(refusal: CustomCorvexAnswer) {
    const isExcluded = isExclusion(refusal);
    const hadPasscode = this.passcode.isSet;
    // Each new session asks once more. By then, a guest may be about something.
    if (this.isGuest && !isExcluded && !hadPasscode) {
      setParentCurrency();
      return this.setLoading(false);
    }
    this.isGuest = true;
    // Without the passcode, nothing else would keep others from a form that is filled in.
    if (isExcluded) storedExclusion.set();
    if (hadPasscode || isExcluded) this.saved.forget();
    if (hadPasscode) this.passcode.forget();
    if (this.isLoggedIn || appGate.isLocked) leavePages();
    const mustExplain = this.isLoggedIn || hadPasscode || isTimeUp(refusal);
    this.forgetPlayer();
    if (isExcluded) showExclusion();
    else if (mustExplain) showLoginOver(refusal);
  }

  /** False when the login failed. */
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

  /** That's where every login leads that isn't just restored. */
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
    // Nobody was logged in yet, so it was the phone that remembered the player.
    if (!isTyped && !this.isLoggedIn) this.rememberMe = true;
    if (!isTyped) this.takePasscodeAlong(session.userId);
    // Who comes in by a token brings no password to take the place of the last player's.
    if (session.userId !== this.saved.userId) this.saved.forget();
    this.storeSessionTokens(session.authToken, session.userId, credentials);
    if (isTyped && this.typed.isPlayerHere) setProvenUserId(session.userId);
    this.logins.forget();
    this.player.profile.readClientRestriction(answer.data);
    // Each login has subscriptions of its own, even one that was only restored.
    this.player.pause();
    this.player.start();
    this.setLoading(false);
  }

  /** It's the player's, not the account's, and so is the proof of who holds the phone. */
  private takePasscodeAlong(nextId: string) {
    const formerId = currentUserId() || this.saved.userId;
    if (!formerId) return;
    this.passcode.joinAccounts(nextId, formerId);
    if (provenUserId() === formerId) setProvenUserId(nextId);
  }

  /** Logs out a player who didn't ask for it. */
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
    // At once: whatever happens until the answer, the next start knows nobody.
    this.saved.forget();
    this.stopLogin();
    this.setLoading(true);
  }

  /** Who gave up on one login may begin the next at once: a late answer to the logout mustn't end it. */
  private leaveLogoutBehind() {
    if (this.isLoggingOut) this.forgetPlayer();
  }

  private forgetPlayer() {
    // What a late answer wanted to open waits behind the lock. It was meant for this player.
    if (appGate.isLocked) cancelPendingPages();
    this.exit.stop();
    this.isExclusionAsked = false;
    this.stopLogin();
    this.replacePlayer();
    clearSessionValues();
    this.tellToForget();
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

  /** `isUndecided`: it isn't known yet who the player will be, even if nobody has to wait for that. */
  private setLoading(isLoading: boolean, isUndecided = isLoading) {
    this.isLoading = isLoading;
    // First: what has waited for the login mustn't slip through.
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
