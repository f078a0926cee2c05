import type { Backend } from "@/core/backend/Backend";
import { MoneyRequest, type UnknownOutcomePrompt } from "@/core/backend/MoneyRequest";
import type { JsonObject } from "@/core/backend/protocol";
import { type AlertRequest, alertQueue } from "@/core/feedback/AlertQueue";
import { showToast } from "@/core/feedback/showToast";
import { formatMoney } from "@/core/formats/formatMoney";
import type { OddsFormatter } from "@/core/formats/OddsFormatter";
import { translate } from "@/core/localization/translate";
import { unknownBetPrompt } from "./unknownBetPrompt";

const prompt: UnknownOutcomePrompt = {
  ...unknownBetPrompt,
  title: "CONTER_OFFER.DOUBT.TITLE",
  question: "CONTER_OFFER.DOUBT.QUESTION",
};

const secondsToDecide = 30;

/**
 * Alert with the price and stake at which the bookmaker would accept a super bet. The player can answer
 * once.
 */
export class CounterOffer {
  private readonly request: MoneyRequest;
  private alert?: AlertRequest;

  /** `review`: the bet's entry in the player's profile. */
  constructor(
    backend: Backend,
    private readonly odds: OddsFormatter,
    private readonly review: JsonObject,
  ) {
    this.request = new MoneyRequest(backend, prompt);
  }

  show() {
    const { super_dud_price: price, super_dud_amount: amount } = this.review;
    const sum = formatMoney(String(amount));
    const coef = this.odds.formatTotal(Number(price));
    this.alert = {
      testID: "CounterOffer",
      title: translate("CONTER_OFFER.TITLE"),
      result: {
        outcome: "pending",
        amount: {
          caption: translate("CONTER_OFFER.SUBTITLE1"),
          text: translate("CONTER_OFFER.SUBTITLE2", { coef }),
        },
      },
      subtitle: translate("CONTER_OFFER.SUBTITLE3", { sum, currency: "" }),
      countdownSeconds: secondsToDecide,
      countdownTextKey: "CONTER_OFFER.TIMER_STRING",
      actions: [
        {
          label: translate("CONTER_OFFER.OK_BUTTON"),
          style: "constructive",
          onPressed: () => this.answer(true),
        },
        {
          label: translate("CONTER_OFFER.CANCEL_BUTTON"),
          style: "destructive",
          onPressed: () => this.answer(false),
        },
      ],
    };
    alertQueue.present(this.alert);
  }

  /** Closes the alert: the offer is decided, or the player has left. */
  dispose() {
    this.request.dispose();
    if (this.alert) alertQueue.close(this.alert);
  }

  /**
   * Sends the player's decision. The backend only confirms that it has received it: whether the bet is
   * placed is part of a later update of the player's profile.
   */
  private answer(accept: boolean) {
    const params = { dud_id: this.review.super_dud_id, accept };
    this.request.send({ command: "super_dud_answer", params }, (outcome) => {
      if (outcome.status !== "refused" && outcome.status !== "notSent") return;
      showToast(outcome.answer.errorText, { type: "error" });
      // The decision wasn't sent or was refused, so the offer is still open.
      this.show();
    });
  }
}
