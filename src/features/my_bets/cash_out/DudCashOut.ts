import type { Decimal } from "decimal.js";
import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { UnknownOutcomePrompt } from "@/core/backend/MoneyRequest";
import { MoneyRequests } from "@/core/backend/MoneyRequests";
import type { Command } from "@/core/backend/protocol";
import { type AlertResult, showAlert } from "@/core/feedback/showAlert";
import { formatMoney } from "@/core/formats/formatMoney";
import { translate } from "@/core/localization/translate";
import { openMyBetsPage } from "@/core/navigation/openMyBetsPage";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { after } from "@/core/time/timers";
import type { MyBetsController } from "../MyBetsController";
import { MyBetsPart } from "../MyBetsPart";
import { namedDud } from "../namedDud";
import { logCashoutClick, trackCashoutError, trackCashoutSuccess } from "./cashOutEvents";

/** In ms. Gives the sheet time to close before the list below it changes. */
const closingTime = 300;

/** A bet that is sold, whole or in part, at the offer that the player saw. */
export interface CashOutOrder {
  readonly dudId: number;
  /** The cash-out offer; 0 if there is none. */
  readonly price: Decimal;
  /** The part of the offer to cash out; all of it if missing. */
  readonly partialPrice?: Decimal;
}

/** Whether the offer covers this amount. Checked by the button, and again before sending. */
export const canCashOut = ({ price, partialPrice = price }: CashOutOrder): boolean =>
  partialPrice.gt(0) && partialPrice.lte(price);

/** Cashes out bets. Each order is sent at most once. */
export class DudCashOut extends MyBetsPart {
  private readonly requests: MoneyRequests<number>;
  /** Sold bets whose success alert hasn't been shown yet. */
  private readonly sold = new Set<number>();

  constructor(myBets: MyBetsController, backend: Backend) {
    super(myBets, backend);
    this.requests = new MoneyRequests(backend, cashOutPrompt);
    this.include(this.requests);
  }

  isCashingOut(dudId: number): boolean {
    return this.requests.isUnderWay(dudId) || this.sold.has(dudId);
  }

  /**
   * Call it directly in the tap handler, with the offer as rendered. `mode` is one of `changeModes`:
   * whether a changed offer is accepted. `onSold` should close the sheet.
   */
  sendCashOut(order: CashOutOrder, mode: number, onSold: () => void) {
    if (!canCashOut(order) || this.isCashingOut(order.dudId)) return;
    const { dudId, price, partialPrice } = order;
    logCashoutClick(partialPrice ?? price, partialPrice !== undefined);
    this.requests.send(namedDud(dudId), buildCashOutRequest(order, mode), (outcome) => {
      if (outcome.status === "accepted") {
        this.sold.add(dudId);
        onSold();
        this.own(
          after(closingTime, () => this.tell(order, outcome.answer)),
          dudId,
        );
        return;
      }
      this.myBets.reload();
      if (outcome.status !== "unknown") showRefusal(outcome.answer);
    });
  }

  /**
   * Cancels the success alerts that haven't been shown yet: the next player must not see the amounts.
   */
  override forgetPlayer() {
    this.disposeOwned(...this.sold);
    this.sold.clear();
  }

  private tell({ dudId, price, partialPrice }: CashOutOrder, answer: CustomCorvexAnswer) {
    this.sold.delete(dudId);
    this.notify();
    const amount = readJsonPath(answer, ["details", "price"], "number") ?? 0;
    trackCashoutSuccess(amount);
    this.myBets.reload();
    const name = partialPrice?.lt(price) ? "PARTIAL_CASH_OUT_COMPLETED" : "CASH_OUT_COMPLETED";
    showAlert(translate(`COUPON.CASH_OUT.${name}`), { result: describe(amount) });
  }
}

const buildCashOutRequest = (
  { dudId, price, partialPrice }: CashOutOrder,
  mode: number,
): Command => ({
  command: "cashout",
  params: {
    dud_id: dudId,
    price: price.toNumber(),
    mode,
    partial_price: partialPrice?.toNumber(),
  },
  rid: "CASH_OUT",
});

const describe = (amount: number): AlertResult => ({
  outcome: "done",
  amount:
    amount > 0
      ? {
          caption: translate("COUPON.CASH_OUT.PAID"),
          text: formatMoney(amount),
        }
      : undefined,
});

function showRefusal(answer: CustomCorvexAnswer) {
  trackCashoutError(answer);
  showAlert(translate("COUPON.CASH_OUT.CASH_OUT_ERROR_TITLE"), {
    style: "destructive",
    subtitle: answer.errorText,
    isError: true,
  });
}

const cashOutPrompt: UnknownOutcomePrompt = {
  title: "COUPON.CASH_OUT.DOUBT.TITLE",
  question: "COUPON.CASH_OUT.DOUBT.QUESTION",
  listName: "COUPON.DOUBT.MY_BETS",
  openList: openMyBetsPage,
};
