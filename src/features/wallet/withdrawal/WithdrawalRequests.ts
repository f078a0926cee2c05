import type { Outcome } from "@/core/backend/askOver";
import type { Backend } from "@/core/backend/Backend";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { MoneyOutcome } from "@/core/backend/MoneyRequest";
import { MoneyRequests } from "@/core/backend/MoneyRequests";
import { reportError } from "@/core/diagnostics/reportError";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { readWithdrawalRequests, type WithdrawalRequest } from "./WithdrawalRequest";
import { showWithdrawalError } from "./withdrawalAlerts";

const listRequest = { command: "get_withdrawals", rid: "GET_WITHDRAWALS_REQUESTS" };

const buildCancelRequest = (id: number) => ({
  command: "withdraw_cancel",
  params: { id },
  rid: "WITHDRAWAL_REQUEST_CANCEL",
});

/** What the player has asked to be paid out. As long as it waits, it can be taken back. */
export class WithdrawalRequests extends ChangeNotifier {
  status: LoadStatus = "init";
  requests: readonly WithdrawalRequest[] = [];

  private readonly orders: MoneyRequests<number>;
  /** Taken back, but the list doesn't know it yet. */
  private takenBack: ReadonlySet<number> = new Set();

  constructor(
    private readonly backend: Backend,
    openList: () => void,
  ) {
    super();
    this.orders = new MoneyRequests(backend, {
      title: "WALLET.DOUBT.TAKING_BACK",
      question: "WALLET.DOUBT.TAKE_BACK_AGAIN",
      listName: "WALLET.DOUBT.WITHDRAWALS",
      openList,
    });
    this.own(() => this.orders.dispose());
    this.own(this.orders.addListener(() => this.notify()));
  }

  readonly load = () => {
    this.change("loading");
    this.own(
      this.backend.ask(listRequest, (outcome) => this.onOutcome(outcome)),
      "load",
    );
  };

  isBusy(id: number): boolean {
    return this.orders.isUnderWay(id) || this.takenBack.has(id);
  }

  cancel(id: number) {
    if (this.isBusy(id)) return;
    this.orders.send(id, buildCancelRequest(id), (outcome) => this.onCancelled(id, outcome));
  }

  /** Another player has others. */
  clear() {
    this.own(() => undefined, "load");
    this.takenBack = new Set();
    this.change("init", []);
  }

  private onCancelled(id: number, outcome: MoneyOutcome) {
    if (outcome.status === "accepted") this.takenBack = new Set([...this.takenBack, id]);
    else if (outcome.status !== "unknown") showWithdrawalError(outcome.answer);
    // Also after a refusal: it may have been paid out meanwhile.
    this.load();
  }

  private onOutcome(outcome: Outcome) {
    this.takenBack = new Set();
    if (outcome.status !== "answered") return this.change("error");
    try {
      this.change("loaded", readWithdrawalRequests(outcome.answer.data));
    } catch (error) {
      reportError(error, "list of withdrawals");
      this.change("error");
    }
  }

  private change(status: LoadStatus, requests = this.requests) {
    this.status = status;
    this.requests = requests;
    this.notify();
  }
}
