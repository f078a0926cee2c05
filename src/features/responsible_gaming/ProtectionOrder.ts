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
  /** Key of the text that players read after a timeout. */
  readonly text: string;
  /** Loads the limits or exclusions in force. Called before the player reads the text. */
  readonly lookUp?: () => void;
}

/**
 * Error code for a gateway timeout: the service behind the backend may still have carried the order out.
 */
const noResponse = "99";

/** In ms: how long an order waits for a reconnect. That's enough after a short loss of connection. */
const longestBreak = 10_000;

/**
 * Sends what protects a player: limits, breaks, exclusions. These orders are idempotent, so they can be
 * retried: without a connection, the order is sent after a reconnect, if that comes soon; another tap
 * sends it again without a confirmation; and a late success still counts.
 *
 * Use one instance for each setting, in a controller that outlives the page.
 */
export class ProtectionOrder extends ChangeNotifier {
  /** Id of the player whose order is under way. */
  private playerId = "";
  private latest?: symbol;
  /** Whether the alert about an unknown outcome is open. */
  protected isNoticeOpen = false;
  private closeNotice: Disposer = () => undefined;

  constructor(
    private readonly backend: Backend,
    private readonly notice: UnknownOutcomeNotice,
  ) {
    super();
  }

  /** From the tap to the outcome. Once sent, an order times out after half a minute. */
  get isUnderWay(): boolean {
    return this.playerId !== "" && this.isHere(this.playerId);
  }

  /**
   * Call it directly in the tap handler, so that it sends what the player saw. `refusals`: error codes
   * that mean a refusal for this command, though they usually leave the outcome unknown.
   */
  send(
    command: Command,
    onOutcome: (outcome: ProtectionOutcome) => void,
    refusals: readonly string[] = [],
  ) {
    if (this.isUnderWay) return;
    const playerId = this.findPlayer();
    const order = Symbol(command.command);
    const settle = (outcome: ProtectionOutcome) => {
      // The player may have changed meanwhile.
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
        // A late refusal only matters if no newer order was sent.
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

  /**
   * Closes the alert about an unknown outcome. Public for callers that have learned the outcome in
   * another way.
   */
  readonly closeAlert = () => {
    this.isNoticeOpen = false;
    this.closeNotice();
  };

  /** The current player's id. */
  protected findPlayer(): string {
    return currentUserId();
  }

  protected isHere(playerId: string): boolean {
    return playerId === this.findPlayer();
  }

  protected canLeave(): boolean {
    return isAccountKnown();
  }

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

  /** Stores how to close an alert that stays open until the outcome is known. */
  protected keepAlert(close: Disposer) {
    this.closeAlert();
    this.closeNotice = close;
  }

  private awaitConnection(goOn: (isBack: boolean) => void) {
    const stopWaiting = after(longestBreak, () => end(false));
    const stopListening = onNewSession(this.backend, () => end(true));
    const dispose = this.own(() => {
      stopWaiting();
      stopListening();
    }, "order");
    const end = (isBack: boolean) => {
      dispose();
      goOn(isBack);
    };
  }

  private awaitLateAnswer(rid: string, settle: (outcome: ProtectionOutcome) => void) {
    const dispose = this.own(
      awaitLateAnswer(this.backend.answers, rid, (answer) => {
        dispose();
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
