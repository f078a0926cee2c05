import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Backend } from "./Backend";
import { MoneyRequest, type UnknownOutcomePrompt } from "./MoneyRequest";
import type { Command } from "./protocol";
import type { OrderOutcome } from "./toOrderOutcome";

/**
 * The thing that an order is about, such as a bonus to claim. `subject` names it in the alert about an
 * unknown outcome, since the player may be looking at something else by then.
 */
interface OrderedThing<Id> {
  readonly id: Id;
  readonly subject: string | undefined;
}

interface UnknownOutcomePrompts<Id> extends Omit<UnknownOutcomePrompt, "openList" | "subject"> {
  openList(id: Id): void;
}

/**
 * A `MoneyRequest` for each id: one order at a time for the same thing, any number for different things.
 * While the outcome of an order is unknown, players are asked before another one with its id is sent.
 */
export class MoneyRequests<Id extends number | string> extends ChangeNotifier {
  /** Only has requests that are under way or in doubt. */
  private readonly requests = new Map<Id, MoneyRequest>();

  constructor(
    private readonly backend: Backend,
    private readonly prompt: UnknownOutcomePrompts<Id>,
  ) {
    super();
    this.own(() => {
      for (const request of this.requests.values()) request.dispose();
    });
  }

  get isAnyUnderWay(): boolean {
    return [...this.requests.values()].some(({ isUnderWay }) => isUnderWay);
  }

  isUnderWay(id: Id): boolean {
    return this.requests.get(id)?.isUnderWay ?? false;
  }

  /** Whether an order with this id is under way or in doubt. */
  isOpen(id: Id): boolean {
    return this.requests.get(id)?.isOpen ?? false;
  }

  /** Call it directly in the tap handler, like `MoneyRequest.send`. */
  send(thing: OrderedThing<Id>, command: Command, onOutcome: (outcome: OrderOutcome) => void) {
    const { id } = thing;
    const request = this.find(thing);
    request.send(command, (outcome) => {
      // After a late answer, the next order may already be under way: keep it then.
      if (!request.isOpen) this.requests.delete(id);
      onOutcome(outcome);
    });
  }

  private find({ id, subject }: OrderedThing<Id>): MoneyRequest {
    const known = this.requests.get(id);
    if (known) return known;
    const prompt = { ...this.prompt, subject, openList: () => this.prompt.openList(id) };
    const request = new MoneyRequest(this.backend, prompt, id);
    request.addListener(() => this.notify());
    this.requests.set(id, request);
    return request;
  }
}
