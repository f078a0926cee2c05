import type { Backend } from "@/core/backend/Backend";
import { type MoneyOutcome, MoneyRequest } from "@/core/backend/MoneyRequest";
import type { Command } from "@/core/backend/protocol";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { betDoubt } from "./betDoubt";

/** Bets beside the slip. Each is placed once: the same one again, while nobody knows of the first, asks. */
export class BetRequests extends ChangeNotifier {
  /** Those under way, and those whose outcome nobody knows. */
  private readonly requests = new Map<string, MoneyRequest>();

  constructor(private readonly backend: Backend) {
    super();
    this.own(() => {
      for (const request of this.requests.values()) request.dispose();
    });
  }

  get isAnyUnderWay(): boolean {
    return [...this.requests.values()].some(({ isUnderWay }) => isUnderWay);
  }

  /** Call it from the tap itself. `bet` says what is bet on: two with the same text are one. */
  send(bet: string, command: Command, onOutcome: (outcome: MoneyOutcome) => void) {
    this.find(bet).send(command, (outcome) => {
      if (outcome.status !== "unknown") this.requests.delete(bet);
      onOutcome(outcome);
    });
  }

  private find(bet: string): MoneyRequest {
    const known = this.requests.get(bet);
    if (known) return known;
    const request = new MoneyRequest(this.backend, betDoubt);
    request.addListener(() => this.notify());
    this.requests.set(bet, request);
    return request;
  }
}
