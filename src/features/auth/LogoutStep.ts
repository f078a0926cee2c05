import type { Backend } from "@/core/backend/Backend";
import { readDecision } from "@/core/backend/readDecision";
import type { OnOutcome, RequestOutcome } from "@/core/backend/sendRequest";
import { showExclusion } from "@/core/feedback/showExclusion";
import { showRefusal } from "@/core/feedback/showRefusal";
import { translate } from "@/core/localization/translate";
import { appGate } from "@/core/navigation/appGate";
import { currentAuthToken } from "@/core/session/currentAuthToken";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { discardLateMessages } from "./discardLateMessages";
import { isTimeUp, showLoginOver } from "./forcedLogouts";
import { isExclusion } from "./isExclusion";
import { requestAndEmit } from "./requestAndEmit";
import { buildLogoutRequest, buildRestoreLoginRequest } from "./sessionRequests";

/**
 * `exclusion`: the backend has excluded the player, at their own request. `unknown`: the backend has
 * ended the login without a reason, and the app asks for it.
 */
export type LogoutReason = "player" | "exclusion" | "app" | "unknown";

interface LogoutHandlers {
  /** Called before the request leaves. */
  readonly onBegun: () => void;
  /** Called however the request ended. Has to call `stop`. */
  readonly onDone: () => void;
  readonly resetConnection: () => void;
}

/** A logout, from the request to its answer. */
export class LogoutStep extends ChangeNotifier {
  /** Undefined unless a logout is under way. */
  reason?: LogoutReason;

  constructor(
    private readonly backend: Backend,
    private readonly handlers: LogoutHandlers,
  ) {
    super();
  }

  begin(reason: LogoutReason) {
    this.reason = reason;
    this.handlers.onBegun();
    if (reason !== "unknown") this.send();
  }

  /**
   * Logs out a player whose login the backend has ended without a reason. An attempt to restore the
   * login may reveal one, such as an exclusion that the player requested on another device. Otherwise
   * `explain` runs.
   */
  beginUnexplained(explain?: () => void) {
    const session = { userId: currentUserId(), authToken: currentAuthToken() };
    const checkLogin = buildRestoreLoginRequest(session, "CHECK_LOGIN");
    const request = (onOutcome: OnOutcome) =>
      this.own(this.backend.request(checkLogin, onOutcome), "logout");
    const take = (outcome: RequestOutcome) => {
      const answer = readDecision(outcome);
      if (answer) this.send();
      else this.onOutcome(outcome);
      if (answer && isExclusion(answer)) showExclusion();
      else if (answer && isTimeUp(answer)) showLoginOver(answer);
      else explain?.();
    };
    this.begin("unknown");
    // The backend may close the connection along with the login. Then the request is sent again on the
    // next one.
    request((outcome) => (outcome.status === "lost" ? request(take) : take(outcome)));
  }

  /** Cancels the request, and ignores its answer. */
  stop() {
    this.disposeOwned("logout", "late messages");
    this.reason = undefined;
  }

  private send() {
    if (appGate.isLocked) this.own(discardLateMessages(), "late messages");
    this.own(
      requestAndEmit(this.backend, buildLogoutRequest(), (outcome) => this.onOutcome(outcome)),
      "logout",
    );
  }

  private onOutcome(outcome: RequestOutcome) {
    const mustExplain = outcome.status === "refused" && this.reason === "player";
    this.handlers.onDone();
    // The backend may still take this connection for the player's.
    if (outcome.status !== "answered") this.handlers.resetConnection();
    if (mustExplain) showRefusal({ errorText: translate("USER.USER_ALERTS.SIGN_OUT_ERROR") });
  }
}
