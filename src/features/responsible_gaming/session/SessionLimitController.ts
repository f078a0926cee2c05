/*
 * Loads the player's limits on playing time and the minutes left, and sends changed limits to the
 * backend. The limits come through `OwnLimits`, while the time left comes from one of two sources,
 * chosen once in the constructor by brand. After `start`, both follow the player's session. A
 * change goes through `limits`, and its answer is reported to the player by `tellLimitOutcome`.
 */
import type { Backend } from "@/core/backend/Backend";
import { ExplicitNull } from "@/core/backend/ExplicitNull";
import type { Command } from "@/core/backend/protocol";
import { limitValues } from "@/core/brand/limitValues";
import { HttpResource } from "@/core/http/HttpResource";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Resource } from "@/core/state/Resource";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { InForceResource } from "../InForceResource";
import { isSinglePeriodMode } from "../limits/limitRules";
import { OwnLimits } from "../limits/OwnLimits";
import { tellLimitOutcome } from "../limits/tellLimitOutcome";
import { fetchPlayerActivity } from "./fetchPlayerActivity";
import { parseSessionDurationLimits, type SessionDurationLimits } from "./SessionDurationLimits";
import { readSessionTimeLeft, type SessionTimeLeft } from "./SessionTimeLeft";

const limitsRequest: Command = {
  command: "get_session_duration_limit",
  params: {},
  rid: "USER_GET_SESSION_LIMITS",
};

const timeLeftRequest: Command = {
  command: "get_remaining_session_duration",
  params: {},
  rid: "GET_USER_REMAINING_SESSION_DURATION_FOR_LEFT_TIME",
};

function buildSetLimitsRequest(limits: Partial<SessionDurationLimits>): Command {
  // If a limit for one period removes the others, the backend wants an explicit `null` for them.
  const none = isSinglePeriodMode() ? ExplicitNull : undefined;
  // These defaults replace only `undefined`, so a limit of 0 is sent as 0. With single periods, `{
  // weekly: 600 }` gives 600 for the week and an explicit null for the day and the month;
  // otherwise those two stay undefined.
  const { daily = none, weekly = none, monthly = none } = limits;
  return {
    command: "set_session_duration_limit",
    params: { daily_duration: daily, weekly_duration: weekly, monthly_duration: monthly },
    rid: "USER_SET_SESSION_LIMITS",
  };
}

const titles = {
  inForce: "USER.USER_PAGE.SESSION_LIMITS.SUCCESS_DIALOG.TITLE",
  refused: "USER.USER_PAGE.SESSION_LIMITS.ERROR_DIALOG.TITLE",
};

/** The player's own limits on playing time, and how much of it is left. */
export class SessionLimitController extends ChangeNotifier {
  readonly limits: OwnLimits<SessionDurationLimits>;
  /**
   * Typed as the general `Resource`, so that users of this controller needn't know which source
   * the brand has.
   */
  readonly timeLeft: Resource<SessionTimeLeft | undefined>;

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.limits = new OwnLimits(backend, limitsRequest, (answer) =>
      parseSessionDurationLimits(readJsonPath(answer, ["details"], "object") ?? {}),
    );
    // Both sources deliver minutes by period, and `undefined` as long as nothing has loaded.
    this.timeLeft = limitValues.usesOutsidePlayerActivity
      ? new HttpResource(fetchPlayerActivity, undefined, "player activity")
      : new InForceResource(backend, timeLeftRequest, readSessionTimeLeft);
    this.include(this.limits, this.timeLeft);
  }

  /**
   * Needed for loading along with the session. Without it, the time left changes only when someone
   * calls `load` on it.
   */
  start() {
    this.limits.follow(this.session);
    this.own(
      this.session.follow({
        onProfile: () => this.timeLeft.refresh(),
        // The minutes belong to the player who logs out and mustn't be shown to the next one.
        onLogout: () => this.timeLeft.clear(),
      }),
    );
  }

  /**
   * `limits` in minutes. Missing periods keep their limit, unless the site allows only one limit at a
   * time.
   */
  setSessionLimits(limits: Partial<SessionDurationLimits>) {
    // The titles depend on the answer: one for a limit in force, another for a refused one.
    this.limits.set(buildSetLimitsRequest(limits), (answer) => tellLimitOutcome(answer, titles));
  }
}
