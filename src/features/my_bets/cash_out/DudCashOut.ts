import type { Decimal } from "decimal.js";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Doubt } from "@/core/backend/MoneyRequest";
import { MoneyRequests } from "@/core/backend/MoneyRequests";
import type { Command } from "@/core/backend/protocol";
import { readJsonPath } from "@/core/backend/readJsonPath";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { closePage } from "@/core/navigation/closePage";
import { openPage } from "@/core/navigation/openPage";
import { currentCurrency } from "@/core/session/currentCurrency";
import { after } from "@/core/time/timers";
import type { MyBetsController } from "../MyBetsController";
import { MyBetsPart } from "../MyBetsPart";

/** The sheet has to be gone before the player is told. */
const alertPause = 300;

/** A bet that is sold, whole or in part, at the offer that the player saw. */
export interface CashOutOrder {
  readonly dudId: number;
  readonly price: Decimal;
  /** How much of the offer the player takes; all of it without one. */
  readonly partialPrice?: Decimal;
  /** One of `changeModes`: what to do when the offer has changed meanwhile. */
  readonly mode: number;
}

/** Sells bets before their games are over. Each is sold once. */
export class DudCashOut extends MyBetsPart {
  private readonly requests: MoneyRequests<number>;

  constructor(myBets: MyBetsController, backend: Backend) {
    super(myBets, backend);
    this.requests = new MoneyRequests(backend, cashOutDoubt);
    this.own(() => this.requests.dispose());
    this.own(this.requests.addListener(() => this.notify()));
  }

  isCashingOut(dudId: number): boolean {
    return this.requests.isUnderWay(dudId);
  }

  /** Call it from the tap itself, with the offer as it was drawn. */
  sendCashOut(order: CashOutOrder) {
    this.requests.send(order.dudId, buildCashOutRequest(order), (outcome) => {
      this.myBets.reload();
      if (outcome.status === "accepted") this.onSold(outcome.answer);
      else if (outcome.status !== "unknown") showRefusal(outcome.answer);
    });
  }

  private onSold(answer: CustomCorvexAnswer) {
    const amount = readJsonPath(answer, ["details", "price"], "number") ?? 0;
    logAnalyticsEvent("cashout_success", { amount, currency: currentCurrency() });
    closePage("CashOutSheet");
    const tell = () =>
      showAlert(translate("COUPON.CASH_OUT.CASH_OUT_COMPLETED"), { style: "constructive" });
    this.own(after(alertPause, tell));
  }
}

const buildCashOutRequest = ({ dudId, price, partialPrice, mode }: CashOutOrder): Command => ({
  command: "cashout",
  params: {
    dud_id: dudId,
    price: price.toNumber(),
    mode,
    partial_price: partialPrice?.toNumber(),
  },
  rid: "CASH_OUT",
});

function showRefusal({ errorText, errorAnalytics }: CustomCorvexAnswer) {
  logAnalyticsEvent("cashout_error", { error_text: errorAnalytics });
  showAlert(translate("COUPON.CASH_OUT.CASH_OUT_ERROR_TITLE"), {
    style: "destructive",
    subtitle: errorText,
    isError: true,
  });
}

const cashOutDoubt: Doubt = {
  title: "COUPON.CASH_OUT.DOUBT.TITLE",
  question: "COUPON.CASH_OUT.DOUBT.QUESTION",
  listName: "COUPON.DOUBT.MY_BETS",
  openList: () => openPage("MyBetsPage"),
};
