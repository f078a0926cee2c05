import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import { MoneyRequests } from "@/core/backend/MoneyRequests";
import type { OrderOutcome } from "@/core/backend/toOrderOutcome";
import { showRefusal } from "@/core/feedback/showRefusal";
import { countOrderedPayment } from "@/core/session/orderedPayments";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import {
  cancelledStatus,
  readWithdrawalRequests,
  type WithdrawalRequest,
} from "./WithdrawalRequest";

const listRequest = { command: "get_withdrawals", rid: "GET_WITHDRAWALS_REQUESTS" };

const buildCancelRequest = (id: number) => ({
  command: "withdraw_cancel",
  params: { id },
  rid: "WITHDRAWAL_REQUEST_CANCEL",
});

/** The player's requested withdrawals. They can be cancelled while they're pending. */
export class WithdrawalRequests extends ChangeNotifier {
  readonly list: BackendResource<readonly WithdrawalRequest[]>;

  private readonly orders: MoneyRequests<number>;

  constructor(backend: Backend, openList: () => void) {
    super();
    this.list = new BackendResource(backend, listRequest, readWithdrawalRequests, []);
    this.orders = new MoneyRequests(backend, {
      title: "WALLET.DOUBT.TAKING_BACK",
      question: "WALLET.DOUBT.TAKE_BACK_AGAIN",
      listName: "WALLET.DOUBT.WITHDRAWALS",
      openList,
    });
    this.include(this.list, this.orders);
  }

  isBusy(id: number): boolean {
    return this.orders.isUnderWay(id);
  }

  cancel(id: number) {
    if (this.isBusy(id)) return;
    const onOutcome = (outcome: OrderOutcome) => this.onCancelled(id, outcome);
    // The request's row in the list shows the same text.
    this.orders.send({ id, subject: `ID ${id}` }, buildCancelRequest(id), onOutcome);
  }

  private onCancelled(id: number, outcome: OrderOutcome) {
    if (["accepted", "unknown"].includes(outcome.status)) countOrderedPayment();
    if (outcome.status === "accepted") this.noteTakenBack(id);
    else if (outcome.status !== "unknown")
      showRefusal(outcome.answer, "WALLET.WITHDRAWAL_REQUEST.TAKE_BACK_ERROR");
    // Reloads the list after a refusal, too: the money may have been paid out meanwhile.
    this.list.load();
  }

  /**
   * Updates the row at once, in case the list fails to reload: players who cancelled again would read
   * that nothing was returned.
   */
  private noteTakenBack(id: number) {
    const cancelled = { status: cancelledStatus, isCancelable: false };
    this.list.replace(
      this.list.value.map((request) =>
        request.id === id ? { ...request, ...cancelled } : request,
      ),
    );
  }
}
