/*
 * Loads the player's weekly access hours and replaces them on request. After `start`, the session
 * drives it: a profile refreshes the schedules and a logout clears them. `saveSchedules` hands the
 * new week to the order, whose outcome decides between an error, a confirmation with a reload, and
 * silence while the result is unknown.
 */
import type { Backend } from "@/core/backend/Backend";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { currentUserId } from "@/core/session/currentUserId";
import { storedExclusion } from "@/core/session/storedExclusion";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { ExclusionOrder } from "../ExclusionOrder";
import { showSelfExclusionError } from "../exclusion/showSelfExclusionError";
import { InForceResource } from "../InForceResource";
import { readSchedules, type SelfExclusionSchedule, scheduleToJson } from "./SelfExclusionSchedule";

const schedulesRequest = {
  command: "get_client_self_exclusion_schedules",
  params: { schedules: [{ schedule_type: 1 }] },
  rid: "GET_CLIENT_SELF_EXCLUSION_SCHEDULES",
};

const weeklySchedule = 8;

const buildSetSchedulesRequest = (
  schedules: readonly SelfExclusionSchedule[],
  password: string,
) => ({
  command: "set_client_self_exclusion",
  params: {
    exc_type: weeklySchedule,
    days: 7,
    password,
    schedules: schedules.map(scheduleToJson),
  },
  rid: "SET_CLIENT_SELF_EXCLUSION",
});

/**
 * The hours of the week at which the player wants to have access. At all others the backend locks them
 * out.
 */
export class BettingBlockController extends ChangeNotifier {
  readonly schedules: InForceResource<readonly SelfExclusionSchedule[]>;
  private readonly order: ExclusionOrder;

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "follow" | "setExclusionAsked">,
  ) {
    super();
    this.schedules = new InForceResource(backend, schedulesRequest, readSchedules);
    // Has to come after `schedules` is set, because its `renew` is read here. The method is passed
    // on without its object, so it must work without being called on `schedules`.
    this.order = new ExclusionOrder(backend, {
      text: "PROTECTION_ORDER.SCHEDULE_UNKNOWN",
      lookUp: this.schedules.renew,
    });
    this.include(this.schedules, this.order);
  }

  get isSaving(): boolean {
    return this.order.isUnderWay;
  }

  start() {
    this.own(this.session.follow(this.order.listener));
    this.own(
      this.session.follow({
        // A profile also arrives after a reconnect or a switch of accounts, so the hours are
        // refreshed then, too.
        onProfile: () => this.schedules.refresh(),
        onLogout: () => this.schedules.clear(),
      }),
    );
  }

  /**
   * Replaces the schedule of the whole week. Outside the new hours, the player is logged out at once.
   */
  saveSchedules(schedules: readonly SelfExclusionSchedule[], password: string) {
    // A second call while an order is under way is dropped without a message.
    if (this.isSaving) return;
    // The flag and the opening times are set before the order goes out, since the logout can
    // follow at once.
    this.session.setExclusionAsked(true);
    storedExclusion.keepOpenings(schedules.map(({ timeFrom }) => String(timeFrom)));
    this.order.send(buildSetSchedulesRequest(schedules, password), (outcome) => {
      // The flag stays set here, as the new hours may or may not count; only a known outcome
      // resets it.
      if (outcome.status === "unknown") return;
      this.session.setExclusionAsked(false);
      if (outcome.status !== "inForce") return showSelfExclusionError(outcome.answer);
      // If the new hours have logged the player out, there is no user to reload for, but the toast
      // still appears.
      if (currentUserId()) this.schedules.renew();
      showToast(translate("SETTINGS.AVAILABILITY_PERIOD.SUCCESS_TOAST.DESCRIPTION"), {
        type: "success",
        title: translate("CUSTOM_TOAST.SUCCESS.TITLE"),
      });
    });
  }
}
