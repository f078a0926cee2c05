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

/** From a restore that came to nothing to the next one. */
const retryPause = 10_000;

interface Watcher {
  onRestored(session: PlayerSession, answer: CustomCorvexAnswer): void;
  /** An answer to a login with the saved password. False when it refuses. */
  takeLogin(answer: CustomCorvexAnswer): boolean;
  onRefused(refusal: CustomCorvexAnswer): void;
  /** Whether the player has to wait for this, and whether it will still decide who they are. */
  setLoading(isLoading: boolean, isUndecided?: boolean): void;
}

/** Brings a login back after a break of the connection, and from what the phone remembers. */
export class LoginRestorer extends ChangeNotifier {
  /** Whether the backend has yet to say if the login from before goes on. */
  isOpen = true;
  /** What the keystore said. It takes its time, and in a new session this question has to come first. */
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
    // It may lead to another account, and from then on the backend takes orders in that one's name.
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
    // To everyone else it's the login from before.
    this.backend.answers.emit({ ...answer, rid: "RESTORE_LOGIN" });
  }

  /** The player has gone another way. */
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

  /** After a refusal, with the saved password where the site wants that. */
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
    // Nobody proved to be a person, and isn't asked again. The next connection tries once more.
    // Should this one go on, it refuses whatever a player wants.
    this.isOpen = currentUserId() === "";
  }

  /** One step after another: each ends the wait for the one before. */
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
