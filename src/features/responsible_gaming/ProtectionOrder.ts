import type { Outcome } from "@/core/backend/askOver";
import { awaitLateAnswer } from "@/core/backend/awaitLateAnswer";
import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command } from "@/core/backend/protocol";
import { notSentAnswer } from "@/core/backend/syntheticAnswers";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { type AlertRequest, presentAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { currentUserId } from "@/core/session/currentUserId";
import { isAccountKnown } from "@/core/session/isAccountKnown";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";

/**
 * How an order ended. `refused` and `notSent`: nothing has changed. `unknown`: it may be in force or
 * not; if the backend's answer still comes, it follows as a second outcome.
 */
export type ProtectionOutcome =
  | { readonly status: "inForce" | "refused" | "notSent"; readonly answer: CustomCorvexAnswer }
  | { readonly status: "unknown" };

interface Doubt {
  /** The key of what players read while nobody knows whether it's in force. */
  readonly text: string;
  /** Finds out what is. It runs before the player reads that text. */
  readonly lookUp?: () => void;
  /** It holds for the player in all their accounts, so that of the moment will do. */
  readonly isForAllAccounts?: boolean;
}

/** The backend's door got no answer from what lies behind it, which may have done its work. */
const noResponse = "99";

/**
 * For whatever protects a player: limits, breaks, exclusions. Done twice is harmless, not done isn't. So
 * the next tap sends it again without a question, and a yes counts whenever it comes.
 *
 * One for each thing that is set by itself. It belongs to a controller that outlives the page.
 */
export class ProtectionOrder extends ChangeNotifier {
  /** Whose order is on its way. */
  private playerId = "";
  private latest?: symbol;
  private alert?: AlertRequest;

  constructor(
    private readonly backend: Backend,
    private readonly doubt: Doubt,
  ) {
    super();
  }

  /** From the tap to the outcome, half a minute at most once it has left. */
  get isUnderWay(): boolean {
    return this.playerId !== "" && this.playerId === currentUserId();
  }

  /** Call it from the tap itself. `refusals`: codes that say no here, though elsewhere they say nothing. */
  send(
    command: Command,
    onOutcome: (outcome: ProtectionOutcome) => void,
    refusals: readonly string[] = [],
  ) {
    if (this.isUnderWay) return;
    const playerId = currentUserId();
    const order = Symbol(command.command);
    const settle = (outcome: ProtectionOutcome) => {
      // It concerns nobody but the player who gave it.
      if (playerId !== currentUserId()) return;
      this.closeAlert();
      if (outcome.status === "unknown") {
        this.doubt.lookUp?.();
        this.tellDoubt();
      }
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
    if (!isAccountKnown() && !this.doubt.isForAllAccounts) {
      const answer = notSentAnswer(command.rid ?? command.command);
      this.own(
        after(0, () => finish({ status: "notSent", answer })),
        "order",
      );
      return;
    }
    const take = (outcome: Outcome) => {
      finish(judge(outcome, refusals));
      if (outcome.status !== "lost") return;
      this.awaitLateAnswer(outcome.rid, (late) => {
        // A no says nothing of the orders since.
        if (late.status === "inForce" || this.latest === order) settle(late);
      });
    };
    this.own(this.backend.ask(command, take), "order");
  }

  /** What came of it is known by another road. */
  readonly closeAlert = () => {
    if (this.alert) alertQueue.close(this.alert);
    this.alert = undefined;
  };

  private awaitLateAnswer(rid: string, settle: (outcome: ProtectionOutcome) => void) {
    const leave = this.own(
      awaitLateAnswer(this.backend.answers, rid, (answer) => {
        leave();
        if (answer) settle({ status: answer.error ? "refused" : "inForce", answer });
      }),
    );
  }

  private tellDoubt() {
    this.alert = {
      testID: "ProtectionOrder_NoAnswer",
      title: translate("PROTECTION_ORDER.NO_ANSWER"),
      subtitle: translate(this.doubt.text),
      result: { outcome: "pending" },
      actions: [{ label: "OK", style: "ok" }],
    };
    presentAlert(this.alert);
  }
}

function judge(outcome: Outcome, refusals: readonly string[]): ProtectionOutcome {
  if (outcome.status === "lost") return { status: "unknown" };
  const { status, answer } = outcome;
  if (status === "answered") return { status: "inForce", answer };
  const saysNothing = status === "refused" && answer.errorCode === noResponse;
  return saysNothing && !refusals.includes(noResponse) ? { status: "unknown" } : { status, answer };
}
