import { appGate } from "@/core/navigation/appGate";
import { watchAppVisibility } from "@/core/platform/watchAppVisibility";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { IdentitySdkController } from "./IdentitySdkController";
import { reportUnexpected } from "./reportUnexpected";

type Session = Pick<
  UserSessionController,
  | "addListener"
  | "follow"
  | "isVerificationRequired"
  | "isLoggingOut"
  | "checkClientRestriction"
  | "logout"
>;

/**
 * Blocks the whole app until the operator has verified the player, where the law allows one account per
 * person. The state isn't kept in the page, since a lock or a CAPTCHA unmounts it for a while.
 */
export class MandatorySumSubVerificationState extends ChangeNotifier {
  /** The page covers all others. */
  isShown = false;
  isLoading = false;
  /** The last check ended without a result. */
  hasFailed = false;

  private isRechecked = false;
  /** Identifies the current check. The result of an earlier one is ignored. */
  private run = {};

  constructor(
    private readonly session: Session,
    private readonly identity: Pick<
      IdentitySdkController,
      "accessToken" | "addListener" | "resetSession" | "status"
    >,
  ) {
    super();
  }

  get isLeaving(): boolean {
    return this.session.isLoggingOut;
  }

  start() {
    this.own(this.session.follow({ onLogout: () => this.leave() }));
    this.own(this.session.addListener(() => this.update()));
    this.own(appGate.addListener(() => this.update()));
    this.own(
      this.identity.addListener(
        () => this.identity.status === "Approved" && this.recheckRestriction(),
      ),
    );
    this.own(watchAppVisibility((isVisible) => isVisible && this.onReturn()));
    this.update();
  }

  /** Starts a check; also used to try again. */
  async runVerificationForRestrictedClient() {
    if (this.isLoading || !this.session.isVerificationRequired || this.isLeaving) return;
    const run = {};
    this.run = run;
    this.isRechecked = false;
    this.setState(true, false);
    let hasFailed = false;
    try {
      await this.identity.accessToken(true);
    } catch (error) {
      reportUnexpected(error);
      hasFailed = true;
    }
    if (this.run !== run || this.isDisposed) return;
    this.recheckRestriction();
    this.setState(false, hasFailed);
  }

  /** Asks the backend whether the player may go on, once per check. */
  recheckRestriction() {
    if (this.isRechecked || !this.isShown || !this.session.isVerificationRequired) return;
    this.isRechecked = true;
    this.session.checkClientRestriction();
  }

  /** The only way out for players who can't pass, or who hand the phone to somebody else. */
  logOut() {
    this.session.logout();
  }

  private onReturn() {
    if (this.isLoading) return;
    this.isRechecked = false;
    this.recheckRestriction();
  }

  private update() {
    if (!this.session.isVerificationRequired) {
      if (this.isShown) this.leave();
    } else if (!this.isShown && !appGate.has("start") && !appGate.has("lock")) {
      // Prompts at start-up and the lock screen come first.
      this.isShown = true;
      this.runVerificationForRestrictedClient();
    }
    this.notify();
  }

  private leave() {
    if (!this.isShown) return;
    this.isShown = false;
    this.run = {};
    this.identity.resetSession();
    this.setState(false, false);
  }

  private setState(isLoading: boolean, hasFailed: boolean) {
    this.isLoading = isLoading;
    this.hasFailed = hasFailed;
    this.notify();
  }
}
