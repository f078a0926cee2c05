/*
 * Keeps a timer for the session duration in the player's profile and asks whether to stay logged
 * in when it runs out. The duration comes in through `onProfile` or, after a change, through
 * `setSessionDuration` once the backend has put it in force. Both lead to `restart`, which removes
 * an open question before it starts the timer. When the timer ends, `onExpired` asks the player:
 * staying begins the same duration again, and the other answer logs out.
 */
import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { ProtectionOrder, type ProtectionOutcome } from "../ProtectionOrder";
import { SessionTimer } from "./SessionTimer";

const buildSetSessionDurationRequest = (minutes: number): Command => ({
  command: "set_session_duration",
  params: { session_duration: minutes },
  rid: "USER_SET_SESSION_DURATION",
});

const buildRemainLoggedInRequest = (): Command => ({
  command: "remain_logged_in",
  params: {},
  rid: "REMAIN_LOGGED_IN",
});

/** In ms. It takes the backend this long to include a change in the profile. */
const profilePause = 2000;

/** Asks players whether to stay logged in. Returns a disposer that removes the question. */
export type AskToStay = (minutes: number, answers: StayAnswers) => Disposer;

/**
 * The controller hands these to `AskToStay`, so the question itself needs to know nothing of the
 * timer or the backend.
 */
export interface StayAnswers {
  readonly onStay: () => void;
  readonly onLogout: () => void;
}

/** The session duration that players choose. Once it's over, they're asked whether to stay logged in. */
export class SessionDurationController extends ChangeNotifier {
  private readonly timer: SessionTimer;
  private readonly order: ProtectionOrder;

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow" | "logout" | "reloadUserInfo">,
    private readonly askToStay: AskToStay,
  ) {
    super();
    this.timer = new SessionTimer((minutes) => this.onExpired(minutes));
    this.order = new ProtectionOrder(backend, {
      text: "PROTECTION_ORDER.REMINDER_UNKNOWN",
      lookUp: () => session.reloadUserInfo(),
    });
    this.include(this.timer, this.order);
  }

  get isSaving(): boolean {
    return this.order.isUnderWay;
  }

  start() {
    this.own(
      this.session.follow({
        // The profile also reloads after a reconnect, which mustn't restart the timer.
        onProfile: ({ session: { sessionDuration = 0 } }) => {
          // `timer.minutes` holds the duration even where no timer runs, so it can be compared
          // with the profile. With 30 in both, a reload changes nothing; with 60 in the profile, a
          // new timer starts from now.
          if (sessionDuration !== this.timer.minutes) this.restart(sessionDuration);
        },
        onLogout: () => this.restart(0),
      }),
    );
  }

  readonly setSessionDuration = (minutes: number) => {
    this.order.send(buildSetSessionDurationRequest(minutes), (outcome) =>
      this.onSet(outcome, minutes),
    );
  };

  private onSet(outcome: ProtectionOutcome, minutes: number) {
    // The running timer stays untouched, as it does after a refusal: only a confirmed duration may
    // replace it.
    if (outcome.status === "unknown") return;
    const texts = "USER.USER_PAGE.SESSION_DURATION";
    if (outcome.status !== "inForce") {
      showAlert(translate(`${texts}.ERROR_TITLE`), { subtitle: outcome.answer.errorText });
      return;
    }
    // Done before the profile reloads. The reloaded profile then has the same duration as the
    // timer, so `onProfile` doesn't start it a second time. A profile read too early would still
    // have the old duration and bring it back.
    this.restart(minutes);
    this.own(
      after(profilePause, () => this.session.reloadUserInfo()),
      "profile",
    );
    showAlert(translate(`${texts}.SUCCESS_TITLE`), { result: { outcome: "done" } });
  }

  /**
   * A question belongs to the timer that has just run out, so it may not outlive it. With 0
   * minutes, this only removes the question and stops the timer.
   */
  private restart(minutes: number) {
    this.disposeOwned("prompt");
    this.timer.start(minutes);
  }

  private onExpired(minutes: number) {
    const onStay = () => this.remainLoggedIn(minutes);
    const onLogout = () => {
      this.session.logout();
      closeDrawerAndPopToRoot();
    };
    // Owned under a name so that `restart` can remove the question, be it after an answer, a
    // logout or a new duration.
    this.own(this.askToStay(minutes, { onStay, onLogout }), "prompt");
  }

  /** The backend's answers don't matter: the duration stays the same. */
  private remainLoggedIn(minutes: number) {
    this.restart(minutes);
    // Sent straight to the backend and not through `order`, so `isSaving` stays false and no
    // success alert appears. After 30 minutes, the first command carries 30 again and the second
    // has no parameters.
    for (const command of [buildSetSessionDurationRequest(minutes), buildRemainLoggedInRequest()]) {
      this.own(this.backend.request(command, () => undefined));
    }
  }
}
