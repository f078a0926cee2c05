import { awaitLateAnswer } from "@/core/backend/awaitLateAnswer";
import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command } from "@/core/backend/protocol";
import { type RequestOutcome, shouldRetryOnReconnect } from "@/core/backend/sendRequest";
import { onNewSession } from "@/core/backend/sessionEvents";
import { notSentAnswer } from "@/core/backend/syntheticAnswers";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { currentUserId } from "@/core/session/currentUserId";
import { isAccountKnown } from "@/core/session/isAccountKnown";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";

/**
 * How an order ended. `refused` and `notSent`: nothing has changed. `unknown`: it may be in force or
 * not; if the backend's answer still comes, it follows as a second outcome.
 */
export type ProtectionOutcome =
  | { readonly status: "inForce" | "refused" | "notSent"; readonly answer: CustomCorvexAnswer }
  | { readonly status: "unknown" };

export interface UnknownOutcomeNotice {
  /** The key of what players read while nobody knows whether it's in force. */
  readonly text: string;
  /** Finds out what is. It runs before the player reads that text. */
  readonly lookUp?: () => void;
}

/** The backend's door got no answer from what lies behind it, which may have done its work. */
const noResponse = "99";

/** A connection that has just broken, or that the app itself renews, is back by then. */
const longestBreak = 10_000;

/**
 * For whatever protects a player: limits, breaks, exclusions. Done twice is harmless, not done isn't. So
 * what finds no connection leaves with the next one, if that comes soon, the next tap sends it again
 * without a question, and a yes counts whenever it comes.
 *
 * One for each thing that is set by itself. It belongs to a controller that outlives the page.
 */
export class ProtectionOrder extends ChangeNotifier {
  /** Whose order is on its way. */
  private playerId = "";
  private latest?: symbol;
  /** Whether the player has yet to put away what they read of the doubt. */
  protected isNoticeOpen = false;
  private closeNotice: Disposer = () => undefined;

  constructor(
    private readonly backend: Backend,
    private readonly notice: UnknownOutcomeNotice,
  ) {
    super();
  }

  /** From the tap to the outcome, half a minute at most once it has left. */
  get isUnderWay(): boolean {
    return this.playerId !== "" && this.isHere(this.playerId);
  }

  /** Call it from the tap itself. `refusals`: codes that say no here, though elsewhere they say nothing. */
  send(
    command: Command,
    onOutcome: (outcome: ProtectionOutcome) => void,
    refusals: readonly string[] = [],
  ) {
    if (this.isUnderWay) return;
    const playerId = this.findPlayer();
    const order = Symbol(command.command);
    const settle = (outcome: ProtectionOutcome) => {
      // It concerns nobody but the player who gave it.
      if (!this.isHere(playerId)) return;
      if (outcome.status === "unknown") this.showUnknownOutcome();
      else this.closeAlert();
      onOutcome(outcome);
    };
    const finish = (outcome: ProtectionOutcome) => {
      this.playerId = "";
      this.notify();
      settle(outcome);
    };
    this.playerId = playerId;
    this.latest = order;
    this.notify();
    if (!this.canLeave()) {
      const answer = notSentAnswer(command.rid ?? command.command);
      this.own(
        after(0, () => finish({ status: "notSent", answer })),
        "order",
      );
      return;
    }
    const take = (outcome: RequestOutcome) => {
      finish(judge(outcome, refusals));
      if (outcome.status !== "lost") return;
      this.awaitLateAnswer(outcome.rid, (late) => {
        // A no says nothing of the orders since.
        if (late.status === "inForce" || this.latest === order) settle(late);
      });
    };
    const submit = (onOutcome: (outcome: RequestOutcome) => void) =>
      this.own(this.backend.request(command, onOutcome), "order");
    submit((outcome) => {
      if (outcome.status !== "notSent" || !shouldRetryOnReconnect(outcome)) return take(outcome);
      this.awaitConnection((isBack) => {
        const isHere = currentUserId() !== "" && this.isHere(playerId);
        if (isBack && isHere && this.canLeave()) submit(take);
        else take(outcome);
      });
    });
  }

  /** What came of it is known by another road. */
  readonly closeAlert = () => {
    this.isNoticeOpen = false;
    this.closeNotice();
  };

  /** Whoever is here now. */
  protected findPlayer(): string {
    return currentUserId();
  }

  protected isHere(playerId: string): boolean {
    return playerId === this.findPlayer();
  }

  protected canLeave(): boolean {
    return isAccountKnown();
  }

  /** Nobody knows whether it's in force. */
  protected showUnknownOutcome() {
    this.notice.lookUp?.();
    this.keepAlert(
      showAlert(translate("PROTECTION_ORDER.NO_ANSWER"), {
        subtitle: translate(this.notice.text),
        result: { outcome: "pending" },
        primaryAction: { label: "OK", style: "ok", onPressed: () => this.onNoticeRead() },
      }),
    );
    this.isNoticeOpen = true;
  }

  protected onNoticeRead() {
    this.isNoticeOpen = false;
  }

  /** It goes once the truth is known. */
  protected keepAlert(close: Disposer) {
    this.closeAlert();
    this.closeNotice = close;
  }

  private awaitConnection(goOn: (isBack: boolean) => void) {
    const stopWaiting = after(longestBreak, () => end(false));
    const stopListening = onNewSession(this.backend, () => end(true));
    const submit = this.own(() => {
      stopWaiting();
      stopListening();
    }, "order");
    const end = (isBack: boolean) => {
      submit();
      goOn(isBack);
    };
  }

  private awaitLateAnswer(rid: string, settle: (outcome: ProtectionOutcome) => void) {
    const submit = this.own(
      awaitLateAnswer(this.backend.answers, rid, (answer) => {
        submit();
        if (answer) settle({ status: answer.error ? "refused" : "inForce", answer });
      }),
    );
  }
}

function judge(outcome: RequestOutcome, refusals: readonly string[]): ProtectionOutcome {
  if (outcome.status === "lost") return { status: "unknown" };
  const { status, answer } = outcome;
  if (status === "answered") return { status: "inForce", answer };
  const saysNothing = status === "refused" && answer.errorCode === noResponse;
  return saysNothing && !refusals.includes(noResponse) ? { status: "unknown" } : { status, answer };
}
