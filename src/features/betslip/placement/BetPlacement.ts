import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { MoneyRequest } from "@/core/backend/MoneyRequest";
import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import type { BetslipController } from "../BetslipController";
import { BetslipPart } from "../BetslipPart";
import { type DudCard, isCardValid } from "../cards/DudCard";
import { isSwitchOn } from "../cards/switchers";
import { betDoubt } from "./betDoubt";
import { buildCreateDudRequestItem, createBetsEnvelope } from "./createBets";
import { readPlacedBets } from "./readPlacedBets";
import { asSuperDuds, canOfferSuperDud, payWithoutBonus } from "./resends";

const eventIdsOf = (cards: readonly DudCard[]) =>
  cards.flatMap(({ selections }) => selections.map(({ eventId }) => eventId));

/** Turns the slip's cards into placed bets. */
export class BetPlacement extends BetslipPart {
  private readonly request: MoneyRequest;
  /** What was placed, or not: nobody knows. */
  private inDoubt: readonly DudCard[] = [];

  constructor(betslip: BetslipController) {
    super(betslip);
    this.request = new MoneyRequest(betslip.backend, betDoubt);
    this.own(() => this.request.dispose());
    this.own(this.request.addListener(() => this.notify()));
  }

  /** From the tap to the answer. */
  get isPlacing(): boolean {
    return this.request.isUnderWay;
  }

  /**
   * Places those that are valid. Call it with the cards as they were drawn: the player accepts the
   * prices on the screen, and no others.
   */
  placeBets(drawn: readonly DudCard[]) {
    const cards = drawn.filter(isCardValid);
    if (cards.length === 0 || this.isPlacing) return;
    if (!eventIdsOf(cards).some((id) => eventIdsOf(this.inDoubt).includes(id))) {
      this.request.forget();
    }
    this.send(cards);
    this.betslip.picks.acceptPrices(cards.flatMap(({ selections }) => selections));
  }

  private send(cards: readonly DudCard[]) {
    const { context } = this.betslip;
    const bets = cards.map((card) => buildCreateDudRequestItem(card, context));
    let isLate = false;
    this.request.send(createBetsEnvelope(bets), (outcome) => {
      if (outcome.status === "unknown") {
        // The slip stays as it is, and the player is told where to look.
        this.inDoubt = cards;
        isLate = true;
        return;
      }
      if (this.inDoubt === cards) this.inDoubt = [];
      const { status, answer } = outcome;
      if (status === "accepted") this.onAccepted(answer, cards);
      else if (status === "notSent" || isLate || !this.tryAgain(answer, cards)) {
        showToast(answer.errorText, { type: "error" });
      }
    });
  }

  private onAccepted(answer: CustomCorvexAnswer, cards: readonly DudCard[]) {
    const bets = readPlacedBets(answer);
    const placed = new Set(bets.flatMap(({ eventIds }) => eventIds));
    // Late, it may find the same outcome picked anew: that one belongs to the next bet.
    const left = cards.filter(({ id }) => this.betslip.cards.find(id));
    this.betslip.takeOut(eventIdsOf(left).filter((id) => placed.has(id)));
    if (bets.some(({ isSuperDud }) => isSuperDud)) {
      showToast(translate("COUPON.SUPER_DUD.IN_PROCESS.SUBTITLE"), {
        title: translate("COUPON.SUPER_DUD.IN_PROCESS.TITLE"),
        position: "bottom",
      });
      return;
    }
    const isLookedAt = cards.some(
      (card) => card.isSuperDud || isSwitchOn(card, "counterOfferSwitcher"),
    );
    showToast(translate(isLookedAt ? "COUPON.DUD_UNDER_REVIEW" : "COUPON.DUD_ACCEPTED"), {
      type: "success",
      position: "bottom",
    });
  }

  /** Whether the same bets may yet be placed, in another way or with the player's consent. */
  private tryAgain(answer: CustomCorvexAnswer, cards: readonly DudCard[]): boolean {
    const { context } = this.betslip;
    const payable = payWithoutBonus(cards, context, answer);
    if (payable.length > 0) this.send(payable);
    else if (!canOfferSuperDud(cards, context, answer)) return false;
    else if (siteConfig().bettingOptions.superDud.confirmation.enabled) this.offerSuperDud(cards);
    else this.send(asSuperDuds(cards));
    return true;
  }

  private offerSuperDud(cards: readonly DudCard[]) {
    showAlert(translate("COUPON.SUPER_DUD.TITLE"), {
      style: "destructive",
      subtitle: translate("COUPON.SUPER_DUD.SUBTITLE"),
      primaryAction: {
        label: translate("COUPON.SUPER_DUD.CONFIRM_BUTTON"),
        style: "constructive",
        onPressed: () => this.send(asSuperDuds(cards)),
      },
      lastAction: { label: translate("COUPON.SUPER_DUD.CANCEL_BUTTON"), style: "cancel" },
    });
  }
}
