import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import { requestUntilAnswered } from "@/core/backend/requestUntilAnswered";
import { type RequestOutcome, shouldRetryOnReconnect } from "@/core/backend/sendRequest";
import { showAlert } from "@/core/feedback/showAlert";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { translate } from "@/core/localization/translate";
import { appGate } from "@/core/navigation/appGate";
import { rootVisibility } from "@/core/navigation/ViewVisibility";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import type { IdentityCheck, OpenIdentityCheck } from "@/core/platform/IdentityCheck";
import { isAppVisible, watchAppVisibility } from "@/core/platform/watchAppVisibility";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { IdentitySdkFailure, reportUnexpected } from "./reportUnexpected";

const longestTokenWait = 30_000;

export const buildGetSumSubAccessTokenRequest = (rid: string): Command => ({
  command: "get_sum_sub_access_token",
  params: {},
  rid,
});

/**
 * Runs a vendor's identity check, which has its own screens. They stay open when the connection drops:
 * the player may be photographing a document.
 */
export class IdentitySdkController extends ChangeNotifier {
  /** The vendor's status of the last check. "Approved" means that the player has passed. */
  status = "Initial";

  private token?: string;
  private tokensAsked = 0;
  private tokenRequest?: Promise<string | undefined>;
  private finishTokenRequest: (token?: string) => void = () => undefined;
  private running?: Promise<void>;
  private check?: IdentityCheck;
  private lastClosing: Promise<unknown> = Promise.resolve();
  /** Increased on each reset: whatever was started before is ignored. */
  private generation = 0;

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
    private readonly openCheck: OpenIdentityCheck,
  ) {
    super();
    this.own(() => this.resetSession());
  }

  /** True from the request for a check until its end. */
  get isRunning() {
    return this.running !== undefined;
  }

  /** The vendor's screens cover the app. */
  get isOpen() {
    return this.check !== undefined;
  }

  start() {
    this.own(this.session.follow({ onLogout: () => this.resetSession() }));
    // A check that is ready to open waits until the app is visible.
    this.own(watchAppVisibility(() => appGate.letThrough()));
  }

  /** Runs a check. Calls during a check share its promise. `force` requests a new token. */
  accessToken(force = false): Promise<void> {
    if (this.running) return this.running;
    const run = this.launchSdk(force).finally(() => {
      if (this.running === run) this.setRunning(undefined);
    });
    this.setRunning(run);
    return run;
  }

  /** Like `accessToken`, for buttons: shows an alert if it fails. */
  async ensureAccessTokenOrAlert() {
    try {
      await this.accessToken();
    } catch (error) {
      reportUnexpected(error);
      if (this.isDisposed) return;
      showAlert(translate("SUMSUB.ERROR.ALERT.TITLE"), {
        subtitle: translate("USER.USER_PAGE.VERIFY_ERROR_DIALOG"),
        style: "destructive",
      });
    }
  }

  /** Drops the player's data, and closes a running check. */
  resetSession() {
    this.generation += 1;
    this.token = undefined;
    this.status = "Initial";
    this.setRunning(undefined);
    this.finishTokenRequest();
    if (this.check) {
      this.lastClosing = this.check.result.catch(() => undefined);
      this.check.dismiss();
      this.setCheck(undefined);
    }
    appGate.letThrough();
  }

  private async launchSdk(force: boolean) {
    const { generation } = this;
    const isOver = () => this.isDisposed || generation !== this.generation;
    await this.lastClosing;
    if (isOver()) return;
    const token = force || !this.token ? await this.requestAccessToken() : this.token;
    if (isOver()) return;
    if (!token) throw new IdentitySdkFailure();
    await new Promise<void>((resolve) => {
      appGate.wait(() => isOver() || (!appGate.has("lock") && isAppVisible()), resolve);
    });
    if (isOver()) return;
    const check = this.openCheck({
      token,
      language: languageCodeFor("short"),
      renewToken: async () => (isOver() ? undefined : this.requestAccessToken()),
      onStatus: (status) => !isOver() && this.setStatus(status),
    });
    this.setCheck(check);
    try {
      const { isSuccess, status } = await check.result;
      if (isOver()) return;
      this.setStatus(status);
      if (!isSuccess) throw new IdentitySdkFailure();
    } catch (error) {
      if (!isOver()) throw error;
    } finally {
      if (this.check === check) this.setCheck(undefined);
    }
  }

  private setRunning(run?: Promise<void>) {
    this.running = run;
    this.notify();
  }

  private setCheck(check?: IdentityCheck) {
    this.check = check;
    rootVisibility.setShown(!check);
    this.notify();
  }

  private setStatus(status: string) {
    this.status = status;
    this.notify();
  }

  /** All callers share one request. Resolves with `undefined` after a timeout. */
  private requestAccessToken(): Promise<string | undefined> {
    this.tokenRequest ??= new Promise((resolve) => {
      const rid = `GET_SUM_SUB_ACCESS_TOKEN_${++this.tokensAsked}`;
      this.finishTokenRequest = (token) => {
        this.disposeOwned("token", "token wait");
        this.token = token;
        this.tokenRequest = undefined;
        this.finishTokenRequest = () => undefined;
        resolve(token);
      };
      this.own(
        after(longestTokenWait, () => this.finishTokenRequest()),
        "token wait",
      );
      this.own(
        requestUntilAnswered(
          this.backend,
          () => buildGetSumSubAccessTokenRequest(rid),
          (outcome) =>
            !shouldRetryOnReconnect(outcome) && this.finishTokenRequest(readToken(outcome)),
        ),
        "token",
      );
    });
    return this.tokenRequest;
  }
}

const readToken = (outcome: RequestOutcome) =>
  outcome.status === "answered"
    ? readJsonPath(outcome.answer, ["details", "AccessToken"], "text")
    : undefined;
