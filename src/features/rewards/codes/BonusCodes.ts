/*
 * Sends promo codes and scratch card numbers to the backend as money requests, tells the player
 * the outcome and reloads the bonuses. Both kinds follow the same path: build the command, send
 * it, then handle the outcome in a callback. Promo codes are also reported to analytics.
 */
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { MoneyRequest } from "@/core/backend/MoneyRequest";
import type { Command } from "@/core/backend/protocol";
import type { OrderOutcome } from "@/core/backend/toOrderOutcome";
import type { BonusesController } from "../BonusesController";
import { BonusesPart } from "../BonusesPart";
import { tellRefusal, tellSuccess } from "../tellOutcome";
import { unknownBonusPrompt } from "../unknownBonusPrompt";

/** Promo codes and scratch cards. */
export class BonusCodes extends BonusesPart {
  /**
   * One request for each kind, so a promo code under way doesn't make the scratch card page look
   * busy.
   */
  private readonly promoCode: MoneyRequest;
  private readonly scratchCard: MoneyRequest;

  constructor(bonuses: BonusesController) {
    super(bonuses);
    // Reads `backend` and `loadAll` at construction, so `bonuses` must have both by then.
    // `loadAll` is passed without its object and has to work when called that way.
    const createOrder = (name: string) =>
      new MoneyRequest(bonuses.backend, unknownBonusPrompt(name, bonuses.loadAll));
    this.promoCode = createOrder("PROMO_CODE");
    this.scratchCard = createOrder("SCRATCH_CARD");
    this.include(this.promoCode, this.scratchCard);
  }

  get isApplyingPromoCode() {
    return this.promoCode.isUnderWay;
  }

  get isApplyingScratchCard() {
    return this.scratchCard.isUnderWay;
  }

  /**
   * Call it directly in the tap handler, so that it sends the code that the player saw. `place`, for
   * analytics: where the player came from.
   */
  applyPromoCode(code: string, place: string) {
    // A second tap while the code is being applied sends nothing and logs no click.
    if (this.isApplyingPromoCode) return;
    this.promoCode.send(buildApplyPromoCodeRequest(code), (outcome) => {
      logResult(outcome, code, place);
      tell("PROMO", outcome);
      // Runs for refused and unknown outcomes too, not just after a success.
      this.bonuses.loadAll();
    });
    logAnalyticsEvent("bonuses_apply_code_click", { place });
  }

  /** Call it directly in the tap handler, like `applyPromoCode`. */
  applyScratchCard(number: string) {
    this.scratchCard.send(buildApplyScratchCardRequest(number), (outcome) => {
      tell("SCRATCH", outcome);
      this.bonuses.loadAll();
    });
  }
}

const buildApplyPromoCodeRequest = (code: string): Command => ({
  command: "apply_promo_codes",
  params: { code },
  rid: "APPLY_PROMO",
});

const buildApplyScratchCardRequest = (number: string): Command => ({
  command: "apply_scratch_card",
  params: { scratch_card_number: number },
  rid: "APPLY_SCRATCH_CARD",
});

/**
 * `kind` becomes part of the text keys: "PROMO" gives `BONUSES.PROMO_SUCCESS_TITLE`.
 */
function tell(kind: "PROMO" | "SCRATCH", outcome: OrderOutcome) {
  if (outcome.status === "accepted") {
    tellSuccess(`BONUSES.${kind}_SUCCESS_TITLE`, `BONUSES.${kind}_SUCCESS_SUBTITLE`);
  }
  tellRefusal(`BONUSES.${kind}_ERROR_TITLE`, outcome);
}

/**
 * An unknown outcome is neither success nor error, so it isn't logged. Leaving early also ensures
 * that the last branch has an `answer` to read. The code itself is logged on success only.
 */
function logResult(outcome: OrderOutcome, code: string, bonus_location: string) {
  if (outcome.status === "unknown") return;
  if (outcome.status === "accepted") {
    logAnalyticsEvent("bonuses_apply_code_success", { bonus_location, promo_code: code });
  } else {
    const { errorAnalytics: error_text } = outcome.answer;
    logAnalyticsEvent("bonuses_apply_code_error", { bonus_location, error_text });
  }
}
