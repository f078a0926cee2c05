import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { accountSwitch } from "@/core/session/accountSwitch";
import { currentUserId } from "@/core/session/currentUserId";
import { isAccountKnown } from "@/core/session/isAccountKnown";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import { awaitLateAnswer } from "./awaitLateAnswer";
import type { Backend } from "./Backend";
import type { Command } from "./protocol";
import { notSentAnswer } from "./syntheticAnswers";
import { type OrderOutcome, toOrderOutcome } from "./toOrderOutcome";
import { unconfirmedOrders } from "./unconfirmedOrders";

/**
 * The alert that players see while it's unknown whether an order was carried out. `title`, `question`
 * and `listName` are text keys.
 */
export interface UnknownOutcomePrompt {
  /** "We don't know whether your bet was placed" */
  readonly title: string;
  /** "Place it again?", before the next try. */
  readonly question: string;
  /** Button to the list that shows the truth, such as "My bets". */
  readonly listName: string;
  openList(): void;
  /**
   * Names what was ordered, such as the bonus, if several such orders can be in doubt at a time. Not a
   * text key.
   */
  readonly subject?: string;
}

/**
 * Sends whatever moves money, or creates something that must exist only once. At most once: one tap is
 * one order, further taps do nothing until it has ended, and nothing is ever retried automatically. If
 * the outcome is unknown, players are told so, led to the list that shows it, and asked before the next
 * try.
 *
 * Create one for each thing that can be ordered at a time: all bets of the slip share one, two cash-outs
 * have one each. It belongs to a controller that outlives the page.
 */
export class MoneyRequest extends ChangeNotifier {
  // By player id: players may log out, and others log in, before an order has ended.
  private readonly running = new Map<string, symbol>();
  private readonly doubtful = new Map<string, symbol>();
  /** Open alerts about orders in doubt. They close once the outcome is known. */
  private readonly alerts = new Map<symbol, Disposer>();

  constructor(
    private readonly backend: Backend,
    private readonly prompt: UnknownOutcomePrompt,
    /** Distinguishes requests that have the same `prompt`. */
    private readonly id: number | string = "",
  ) {
    super();
  }

  /** True from the tap until the order's outcome, even an unknown one. */
  get isUnderWay(): boolean {
    return this.running.has(currentUserId());
  }

  /** Whether an order is under way or in doubt. If not, this object can be dropped. */
  get isOpen(): boolean {
    return this.running.size > 0 || this.doubtful.size > 0;
  }

  /** Call it directly in the tap handler: the command has to be what the player saw when tapping. */
  send(command: Command, onOutcome: (outcome: OrderOutcome) => void) {
    if (this.isUnderWay) return;
    const doubtful = this.doubtful.get(currentUserId()) ?? this.recallDoubt();
    if (!doubtful) return this.order(command, onOutcome);
    const closePrompt = this.ask(() => {
      // The answer may have come while the player was deciding.
      const isInDoubt = doubtful === this.doubtful.get(currentUserId());
      if (isInDoubt && !this.isUnderWay) this.order(command, onOutcome);
    });
    // After two quick taps, only the latter's alert stays.
    this.alerts.set(doubtful, this.own(closePrompt, "prompt"));
  }

  /** Finds an order that had no outcome when the app was last closed. */
  private recallDoubt(): symbol | undefined {
    const playerId = currentUserId();
    if (!unconfirmedOrders.has(this.nameOf(playerId))) return undefined;
    const order = Symbol("former order");
    this.doubtful.set(playerId, order);
    return order;
  }

  private note(playerId: string) {
    const isOpen = this.running.has(playerId) || this.doubtful.has(playerId);
    unconfirmedOrders.set(this.nameOf(playerId), isOpen);
  }

  private nameOf(playerId: string): string {
    return [playerId, this.prompt.title, this.id].join(" ");
  }

  private order(command: Command, onOutcome: (outcome: OrderOutcome) => void) {
    if ((accountSwitch.isUnderWay && !accountSwitch.isWaiting) || !isAccountKnown()) {
      const answer = notSentAnswer(command.rid ?? command.command);
      this.own(after(0, () => onOutcome({ status: "notSent", answer })));
      return;
    }
    const playerId = currentUserId();
    const order = Symbol(command.command);
    const settle = (outcome: OrderOutcome) => {
      const { status } = outcome;
      // Only the player who gave the order may see its outcome. They may have logged out, and may come
      // back later.
      const isHeard = playerId === currentUserId();
      const isInDoubt = status === "unknown" || (status === "accepted" && !isHeard);
      const isFirstOutcome = this.running.get(playerId) === order;
      if (isFirstOutcome) this.running.delete(playerId);
      // An order that was never sent doesn't settle an earlier one, which may still be in doubt.
      const endsDoubt =
        this.doubtful.get(playerId) === order || (isFirstOutcome && status !== "notSent");
      if (isInDoubt) this.doubtful.set(playerId, order);
      else if (endsDoubt) this.doubtful.delete(playerId);
      this.note(playerId);
      this.alerts.get(order)?.();
      this.alerts.delete(order);
      this.notify();
      if (!isHeard) return;
      onOutcome(outcome);
      if (status !== "unknown") return;
      this.alerts.set(order, showUnknownOutcome(this.prompt));
      // A switch that waited for this order is off: the list in the alert belongs to this account.
      if (isFirstOutcome) accountSwitch.setUnderWay(false);
    };
    this.running.set(playerId, order);
    this.note(playerId);
    accountSwitch.orders.set(order, playerId);
    const release = this.own(() => accountSwitch.orders.delete(order));
    const dispose = this.own(
      this.backend.request(command, (outcome) => {
        dispose();
        release();
        settle(toOrderOutcome(outcome));
        if (outcome.status === "lost") this.awaitLateAnswer(outcome.rid, settle);
      }),
    );
    this.notify();
  }

  private awaitLateAnswer(rid: string, settle: (outcome: OrderOutcome) => void) {
    const dispose = this.own(
      awaitLateAnswer(this.backend.answers, rid, (answer) => {
        dispose();
        if (answer)
          settle(toOrderOutcome({ status: answer.error ? "refused" : "answered", answer }));
      }),
    );
  }

  private ask(proceed: () => void): Disposer {
    const { title, question, listName, openList, subject } = this.prompt;
    return showAlert(translate(question), {
      style: "warning",
      subtitle: describe(subject, title),
      primaryAction: { label: translate(listName), style: "constructive", onPressed: openList },
      actions: [
        { label: translate("MONEY_REQUEST.AGAIN"), style: "destructive", onPressed: proceed },
      ],
      lastAction: { label: translate("MONEY_REQUEST.CANCEL"), style: "cancel" },
    });
  }
}

/** Tells players that the outcome of an order is unknown, and leads them to the list that shows it. */
export const showUnknownOutcome = ({
  title,
  listName,
  openList,
  subject,
}: Omit<UnknownOutcomePrompt, "question">) =>
  showAlert(translate(title), {
    result: { outcome: "pending" },
    subtitle: describe(subject, "MONEY_REQUEST.LOOK_FIRST"),
    primaryAction: { label: translate(listName), style: "constructive", onPressed: openList },
    lastAction: { label: translate("MONEY_REQUEST.LATER"), style: "cancel" },
  });

const describe = (subject: string | undefined, text: string) =>
  [subject, translate(text)].filter(Boolean).join("\n");
