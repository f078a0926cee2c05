import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { collectErrorDetails } from "@/core/backend/collectErrorDetails";
import { type RequestOutcome, shouldRetryOnReconnect } from "@/core/backend/sendRequest";
import { siteConfig } from "@/core/config/siteConfig";
import { showFailure } from "@/core/feedback/showRefusal";
import { showToast } from "@/core/feedback/showToast";
import type { AwaitedReturn } from "@/core/links/AwaitedReturn";
import { translate } from "@/core/localization/translate";
import { closePage } from "@/core/navigation/closePage";
import { openPage, openSheet } from "@/core/navigation/openPage";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { watchAppVisibility } from "@/core/platform/watchAppVisibility";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";
import { sendCodeToPhone } from "./codes/sendCodeToPhone";
import type { ExternalAuthService } from "./eid/ExternalAuthService";
import type { MitIDCallbackModel } from "./eid/MitIDCallbackModel";
import type { LoginAttempt, LoginAttempts } from "./LoginAttempts";
import type { PlayerSession } from "./PlayerSession";
import { requestAndEmit } from "./requestAndEmit";
import { buildRestoreLoginRequest, type LoginExtras } from "./sessionRequests";
import { showLoginRefusal } from "./showLoginRefusal";

const codeNeeded = "2472";

/**
 * In ms, how long a login waits for the next connection. If the connection drops while the player is in
 * another app, it's usually back by then.
 */
const longestBreak = 10_000;

interface Watcher {
  /** Returns false if the answer is a refusal. `given` fills in what it leaves out. */
  takeLogin(answer: CustomCorvexAnswer, given?: PlayerSession): boolean;
  /** `isLoading`: the player has to wait. `isUndecided`: a login may still succeed. */
  setLoading(isLoading: boolean, isUndecided?: boolean): void;
  resetConnection(): void;
}

/** A login with what the player types. Shows why it fails, and asks for a code if one is needed. */
export class TypedLogin extends ChangeNotifier {
  /**
   * The app has been visible ever since the player logged in. Once it wasn't, somebody else may hold the
   * phone.
   */
  isPlayerHere = false;

  /** The login to continue when the player comes back from the national eID. */
  private atEid?: LoginAttempt;
  /** The login to send again on the next connection. */
  private cutOff?: LoginAttempt;
  /**
   * The page for a code is open. A reconnect doesn't interrupt that: many players look for the code in
   * another app, and lose the connection there.
   */
  private isAtCode = false;

  constructor(
    private readonly backend: Backend,
    private readonly logins: LoginAttempts,
    private readonly externalAuth: Pick<ExternalAuthService, "start">,
    private readonly returnFromEid: AwaitedReturn,
    private readonly watcher: Watcher,
  ) {
    super();
  }

  /** The player is at the phone right now: watches whether they leave the app. */
  watchPlayer() {
    this.isPlayerHere = true;
    const look = (isVisible: boolean) => {
      if (!isVisible) this.isPlayerHere = false;
    };
    this.own(watchAppVisibility(look), "player");
  }

  send(attempt: LoginAttempt) {
    this.stop();
    this.watchPlayer();
    const isProven = attempt.extras?.isProven || !this.externalAuth.start("login");
    if (isProven) return this.requestAcrossReconnects(attempt);
    this.atEid = attempt;
    this.returnFromEid.begin();
    // No spinner: the player may never come back from the eID.
    this.watcher.setLoading(false);
  }

  /** Logs in a player who already has a token. */
  enterWith(session: PlayerSession, onLoggedIn = () => {}) {
    this.stop();
    this.watchPlayer();
    this.watcher.setLoading(true);
    const take = (outcome: RequestOutcome) => {
      this.onOutcome(outcome, session);
      if (currentUserId() === session.userId) onLoggedIn();
    };
    this.own(requestAndEmit(this.backend, buildRestoreLoginRequest(session), take), "login");
  }

  /** The player is back from the eID. The backend decides whether they have identified themselves. */
  completeExternal({ code }: MitIDCallbackModel) {
    const { atEid } = this;
    this.returnFromEid.end();
    if (!atEid) return;
    this.atEid = undefined;
    this.watchPlayer();
    this.requestAcrossReconnects({ ...atEid, extras: { ...atEid.extras, mitIdCode: code } });
  }

  /** Call it after a reconnect. Returns false if no login is under way. */
  resume(): boolean {
    const { cutOff } = this;
    this.cutOff = undefined;
    if (cutOff) this.request(cutOff);
    // A player who is still logged in must be restored first, and not wait for the code.
    const isAtCode = this.isAtCode && !currentUserId();
    return isAtCode || (cutOff ?? this.atEid) !== undefined;
  }

  /** Gives up the login: the player has begun another, or logged out. */
  stop() {
    this.atEid = undefined;
    this.cutOff = undefined;
    this.isAtCode = false;
    this.disposeOwned("login", "account link");
  }

  private request(
    attempt: LoginAttempt,
    take = (outcome: RequestOutcome) => this.onOutcome(outcome),
  ) {
    this.watcher.setLoading(true);
    this.own(this.logins.send(attempt, "LOGIN", take), "login");
  }

  /**
   * Phones close the connection of an app in the background, while the player is at the eID or looks for
   * a password. The login is then sent again on reconnect, without another tap.
   */
  private requestAcrossReconnects(attempt: LoginAttempt) {
    this.request(attempt, (outcome) => {
      // A player who is still logged in is restored first in the next session.
      if (shouldRetryOnReconnect(outcome) && !currentUserId())
        this.waitForConnection(attempt, outcome);
      else this.onOutcome(outcome);
    });
  }

  private waitForConnection(attempt: LoginAttempt, outcome: RequestOutcome) {
    this.cutOff = attempt;
    const giveUp = () => {
      this.cutOff = undefined;
      this.onOutcome(outcome);
    };
    this.own(after(longestBreak, giveUp), "login");
  }

  private onOutcome(outcome: RequestOutcome, given?: PlayerSession) {
    if (outcome.status !== "lost") {
      if (!this.watcher.takeLogin(outcome.answer, given)) this.onRefused(outcome.answer);
      return;
    }
    this.watcher.setLoading(false);
    // The login may have succeeded without our knowing. Then the backend would take this connection for
    // the player's.
    this.watcher.resetConnection();
    showFailure(outcome);
  }

  private onRefused(answer: CustomCorvexAnswer) {
    const { current } = this.logins;
    const contact = findAccountToLink(answer);
    if (contact && current) return this.linkAccount(current, contact);
    logAnalyticsEvent("login_form_error", {
      error_text: answer.errorAnalytics,
      code: readJsonPath(answer, ["status"], "number") ?? 0,
    });
    if (answer.errorCode === codeNeeded && current) return this.askForCode(current);
    this.watcher.setLoading(false);
    showLoginRefusal(answer, current?.username);
  }

  /** Sends the login again, with a code that proves who owns the linked account. */
  private linkAccount(attempt: LoginAttempt, contact: string) {
    // The backend has refused the code, and the page opens again: the player has to know why.
    if (attempt.extras?.mappingVerificationCode) {
      showToast(translate("CORVEX_ERRORS.INVALID_VERIFICATION_CODE"), { type: "error" });
    }
    this.own(() => closePage("AccountLinkPage"), "account link");
    const page = openSheet("AccountLinkPage", { contact, login: attempt.username });
    this.tryWithCode(attempt, page, (mappingVerificationCode) => ({ mappingVerificationCode }));
  }

  /** Sends the login again, with a code from the player's phone. */
  private askForCode(attempt: LoginAttempt) {
    const { username } = attempt;
    this.own(sendCodeToPhone(this.backend, username), "code");
    const page = openPage("SmsConfirmPage", { username });
    this.tryWithCode(attempt, page, (confirmationCode) => ({
      confirmationCode,
      encryptedToken: "",
    }));
  }

  /**
   * Sends the login again with the code from the page. Links and messages are held back until the player
   * has entered the code or given up.
   */
  private async tryWithCode(
    attempt: LoginAttempt,
    page: Promise<string | undefined>,
    extrasWith: (code: string) => LoginExtras,
  ) {
    this.isAtCode = true;
    this.watcher.setLoading(false, true);
    const code = await page;
    // Another login has begun in the meantime.
    if (attempt !== this.logins.current) return;
    this.isAtCode = false;
    if (code) this.send({ ...attempt, extras: { ...attempt.extras, ...extrasWith(code) } });
    else this.watcher.setLoading(false);
  }
}

/** The masked e-mail address of an account at another site, which the player can use here. */
function findAccountToLink(answer: CustomCorvexAnswer): string | undefined {
  if (!siteConfig().features.uniqueGamingAccount) return undefined;
  const conflict = collectErrorDetails(answer);
  return conflict?.kind === "emailValidation" ? conflict.email : undefined;
}
