import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { readDecision } from "@/core/backend/readDecision";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { siteConfig } from "@/core/config/siteConfig";
import { currentAuthToken } from "@/core/session/currentAuthToken";
import { currentUserId } from "@/core/session/currentUserId";
import { setIsAccountKnown } from "@/core/session/isAccountKnown";
import { setParentCurrency } from "@/core/session/parentCurrency";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import { isExclusion } from "./isExclusion";
import type { LoginAttempts } from "./LoginAttempts";
import { type PlayerSession, readPlayerSession } from "./PlayerSession";
import { requestAndEmit } from "./requestAndEmit";
import type { Credentials, SavedLogin } from "./SavedLogin";
import { buildRestoreLoginRequest } from "./sessionRequests";
import { thenUnlessDisposed } from "./thenUnlessDisposed";

/** In ms, after a restore that got no clear answer. */
const retryPause = 10_000;

interface Watcher {
  onRestored(session: PlayerSession, answer: CustomCorvexAnswer): void;
  /** Handles the answer to a login with the saved password. Returns false if it's a refusal. */
  takeLogin(answer: CustomCorvexAnswer): boolean;
  onRefused(refusal: CustomCorvexAnswer): void;
  /** `isLoading`: the player has to wait. `isUndecided`: a login may still succeed. */
  setLoading(isLoading: boolean, isUndecided?: boolean): void;
}

/** Restores a login after a reconnect, and at start-up from what the phone remembers. */
export class LoginRestorer extends ChangeNotifier {
  /** The backend hasn't yet accepted or refused the former login. */
  isOpen = true;
  /**
   * The session from the keystore, cached: reading it is slow, and in a new connection the restore has
   * to be the first request.
   */
  private remembered?: PlayerSession;

  constructor(
    private readonly backend: Backend,
    private readonly saved: SavedLogin,
    private readonly logins: LoginAttempts,
    private readonly watcher: Watcher,
  ) {
    super();
  }

  restore() {
    this.watcher.setLoading(true);
    if (currentUserId()) {
      this.ask({ userId: currentUserId(), authToken: currentAuthToken() });
      return;
    }
    if (this.remembered) return this.ask(this.remembered);
    this.goOn(
      thenUnlessDisposed(this.saved.readSession(), (session) => {
        if (!session) return this.close(() => this.watcher.setLoading(false));
        setParentCurrency(this.saved.parentCurrency);
        this.remembered = session;
        this.ask(session);
      }),
    );
  }

  relogin(credentials: Credentials) {
    this.isOpen = true;
    // A login with the saved password leads to the main account, even if the player was using one in
    // another currency. So no money moves until the profile shows which account it is.
    if (currentUserId()) setIsAccountKnown(false);
    this.watcher.setLoading(true);
    const take = (outcome: RequestOutcome) => {
      const answer = readDecision(outcome);
      if (!answer) this.tryLater(outcome);
      else this.close(() => this.onRelogin(answer));
    };
    this.goOn(this.logins.send(credentials, "LOGIN_AFTER_RESTORE", take));
  }

  private onRelogin(answer: CustomCorvexAnswer) {
    if (!this.watcher.takeLogin(answer)) return this.watcher.onRefused(answer);
    // The app has sent the password again, but for all other listeners this is a restored login.
    this.backend.answers.emit({ ...answer, rid: "RESTORE_LOGIN" });
  }

  /** Gives up the former login: the player logs in anew, registers or logs out. */
  stop() {
    this.close(() => undefined);
  }

  private ask(session: PlayerSession) {
    this.isOpen = true;
    const request = buildRestoreLoginRequest(session);
    this.goOn(requestAndEmit(this.backend, request, (outcome) => this.onOutcome(outcome, session)));
  }

  private onOutcome(outcome: RequestOutcome, before: PlayerSession) {
    const answer = readDecision(outcome);
    if (!answer) return this.tryLater(outcome);
    const session = answer.error ? undefined : readPlayerSession(answer, before);
    if (session) this.close(() => this.watcher.onRestored(session, answer));
    else this.loginAgain(answer);
  }

  /** After a refusal, tries the saved password if the site allows that. */
  private loginAgain(refusal: CustomCorvexAnswer) {
    const giveUp = () => this.close(() => this.watcher.onRefused(refusal));
    if (!siteConfig().login.autoLogin || isExclusion(refusal)) return giveUp();
    const goOn = (saved?: Credentials) => (saved ? this.relogin(saved) : giveUp());
    this.goOn(thenUnlessDisposed(this.saved.readCredentials(), goOn));
  }

  private tryLater(outcome: RequestOutcome) {
    const isBlocked = outcome.status === "notSent" && outcome.answer.errorCode !== "";
    this.watcher.setLoading(false, !isBlocked);
    if (!isBlocked) return this.goOn(after(retryPause, () => this.restore()));
    // The CAPTCHA wasn't solved, and is only shown again on the next connection. Until then the backend
    // refuses every request of a logged-in player: `isOpen` must be false, so that such a refusal can
    // log them out.
    this.isOpen = currentUserId() === "";
  }

  /** Keeps the disposer of the current step, and cancels the step before. */
  private goOn(step: Disposer) {
    this.own(step, "step");
  }

  private close(then: () => void) {
    this.goOn(() => undefined);
    this.remembered = undefined;
    this.isOpen = false;
    then();
  }
}
