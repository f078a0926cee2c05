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

/** A connection that broke while the player was in another app is back by then. */
const longestBreak = 10_000;

interface Watcher {
  /** False when the answer refuses. What it leaves out is as `given`. */
  takeLogin(answer: CustomCorvexAnswer, given?: PlayerSession): boolean;
  /** Whether the player has to wait for this, and whether it will still decide who they are. */
  setLoading(isLoading: boolean, isUndecided?: boolean): void;
  resetConnection(): void;
}

/** A login with what the player types. They are told why it fails, and asked for what it needs. */
export class TypedLogin extends ChangeNotifier {
  /** Whether the player hasn't left the app since they showed who they are. Somebody else may come back. */
  isPlayerHere = false;

  /** It goes on when the player comes back from the eID. */
  private atEid?: LoginAttempt;
  /** It has all that it needs but a connection. */
  private cutOff?: LoginAttempt;
  /** The player is asked for a code. Many look for it in another app. */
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

  /** The player shows who they are right now. */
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
    // Nobody has to wait for a player who may never come back from there.
    this.watcher.setLoading(false);
  }

  /** The player has a token already. */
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

  /** The player is back from the eID. The backend judges whether that was enough. */
  completeExternal({ code }: MitIDCallbackModel) {
    const { atEid } = this;
    this.returnFromEid.end();
    if (!atEid) return;
    this.atEid = undefined;
    this.watchPlayer();
    this.requestAcrossReconnects({ ...atEid, extras: { ...atEid.extras, mitIdCode: code } });
  }

  /** The connection is back. False when no login goes on. */
  resume(): boolean {
    const { cutOff } = this;
    this.cutOff = undefined;
    if (cutOff) this.request(cutOff);
    // Whoever was logged in before needn't wait for that.
    const isAtCode = this.isAtCode && !currentUserId();
    return isAtCode || (cutOff ?? this.atEid) !== undefined;
  }

  /** The player has gone another way. */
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
   * Phones cut the connection of an app that is out of sight for as long as the eID takes, or the search
   * for a password. Then the login goes out once more, and the player needn't do anything again.
   */
  private requestAcrossReconnects(attempt: LoginAttempt) {
    this.request(attempt, (outcome) => {
      // Whoever is logged in already comes first in the next session.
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
    // The backend may still let the player in, and take whoever uses this connection for them.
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

  /** Tries it once more, with a code that proves whose account it is. */
  private linkAccount(attempt: LoginAttempt, contact: string) {
    // Whoever is asked once more has to know why.
    if (attempt.extras?.mappingVerificationCode) {
      showToast(translate("CORVEX_ERRORS.INVALID_VERIFICATION_CODE"), { type: "error" });
    }
    this.own(() => closePage("AccountLinkPage"), "account link");
    const page = openSheet("AccountLinkPage", { contact, login: attempt.username });
    this.tryWithCode(attempt, page, (mappingVerificationCode) => ({ mappingVerificationCode }));
  }

  /** Tries it once more, with a code from the player's phone. */
  private askForCode(attempt: LoginAttempt) {
    const { username } = attempt;
    this.own(sendCodeToPhone(this.backend, username), "code");
    const page = openPage("SmsConfirmPage", { username });
    this.tryWithCode(attempt, page, (confirmationCode) => ({
      confirmationCode,
      encryptedToken: "",
    }));
  }

  /** Whatever leads to other pages waits until the player has given the code, or given up. */
  private async tryWithCode(
    attempt: LoginAttempt,
    page: Promise<string | undefined>,
    extrasWith: (code: string) => LoginExtras,
  ) {
    this.isAtCode = true;
    this.watcher.setLoading(false, true);
    const code = await page;
    // The player has gone another way.
    if (attempt !== this.logins.current) return;
    this.isAtCode = false;
    if (code) this.send({ ...attempt, extras: { ...attempt.extras, ...extrasWith(code) } });
    else this.watcher.setLoading(false);
  }
}

/** The masked address of an account at another site, which the player may go on with here. */
function findAccountToLink(answer: CustomCorvexAnswer): string | undefined {
  if (!siteConfig().features.uniqueGamingAccount) return undefined;
  const conflict = collectErrorDetails(answer);
  return conflict?.kind === "emailValidation" ? conflict.email : undefined;
}
