import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import type { BonusesController } from "@/features/rewards/BonusesController";
import type { BetslipContext } from "../BetslipContext";
import type { BetslipController } from "../BetslipController";
import { BetslipPart } from "../BetslipPart";
import { type DudCard, isCardValid } from "../cards/DudCard";
import { AcceptedBets } from "./AcceptedBets";
import { BetRequests } from "./BetRequests";
import { trackBetRefused, trackBetsPlaced } from "./betslipEvents";
import { CardBonuses } from "./CardBonuses";
import { buildCreateBets, createBetsEnvelope } from "./createBets";
import { MaxStakes } from "./MaxStakes";
import { nameBet } from "./nameBet";
import { readPlacedBets } from "./readPlacedBets";
import { asSuperDuds, canOfferSuperDud, payWithoutBonus } from "./resends";

/**
 * The bets placed by one tap. Resends use the same settings, even if the player has changed them since.
 */
interface Placement {
  readonly orderId: string;
  readonly cards: readonly DudCard[];
  readonly settings: Pick<BetslipContext, "oddsMode" | "oddsFormat">;
  readonly resends: number;
}

const selectionsOf = (cards: readonly DudCard[]) => cards.flatMap(({ selections }) => selections);

/** Places the bets of the slip. */
export class BetPlacement extends BetslipPart {
  readonly accepted: AcceptedBets;
  private readonly requests: BetRequests<string>;
  private readonly maxStakes: MaxStakes;
  private readonly bonuses: CardBonuses;
  /** The ids of the outcomes of each order, kept at least until the order's result is known. */
  private readonly orders = new Map<string, readonly number[]>();

  constructor(betslip: BetslipController) {
    super(betslip);
    this.requests = new BetRequests(betslip.backend);
    this.accepted = new AcceptedBets(betslip);
    this.maxStakes = new MaxStakes(betslip);
    this.bonuses = new CardBonuses(betslip);
    this.include(this.requests, this.maxStakes, this.bonuses);
  }

  override start() {
    this.bonuses.start();
    // Whose bets count as being placed changes with the player.
    this.own(this.betslip.addListener(() => this.notify()));
  }

  followBonuses(lists: Pick<BonusesController, "sportBonuses">) {
    this.bonuses.followBonuses(lists);
  }

  /** True from the tap until the backend's answer. */
  get isPlacing(): boolean {
    return this.requests.isAnyUnderWay;
  }

  isLoadingMax(cardId: string): boolean {
    return this.maxStakes.isLoading(cardId);
  }

  /** Enters the largest stake that the backend takes on this card. */
  loadMaxStake(cardId: string) {
    this.maxStakes.load(cardId);
  }

  /**
   * Places the valid cards. Pass them as rendered: the player accepts the prices on the screen, and no
   * others.
   */
  placeBets(rendered: readonly DudCard[]) {
    const cards = rendered.filter(isCardValid);
    if (cards.length === 0 || this.isPlacing) return;
    const selections = selectionsOf(cards);
    trackBetsPlaced(selections);
    const orderId = this.nameOrder(selections.map(({ eventId }) => eventId));
    const { oddsMode, oddsFormat } = this.betslip.context;
    this.send({ orderId, cards, settings: { oddsMode, oddsFormat }, resends: 0 });
    this.betslip.picks.acceptPrices(selections);
  }

  /**
   * Returns the order id for a bet on these outcomes. If an earlier order got no answer and shares an
   * outcome with this bet, it's that order's id: the bet may be the same, so the player is asked first.
   */
  private nameOrder(eventIds: readonly number[]): string {
    const { orders, requests } = this;
    for (const id of orders.keys()) if (!requests.isOpen(id)) orders.delete(id);
    const known = [...orders].find(([, others]) => others.some((id) => eventIds.includes(id)));
    // Built from the outcomes, so that the same bet has the same id after a restart of the app.
    const [id, others] = known ?? [[...eventIds].sort((a, b) => a - b).join(" "), []];
    orders.set(id, [...others, ...eventIds]);
    return id;
  }

  private send(placement: Placement) {
    const { orderId, cards, settings, resends } = placement;
    const context = { ...this.betslip.context, ...settings };
    const bets = buildCreateBets(cards, context);
    // Each resend has a `rid` of its own: otherwise a duplicate of the first refusal would be taken for
    // its answer.
    const name = resends === 0 ? undefined : `CREATE_BETS_RESEND_${resends}`;
    let isLate = false;
    const order = { id: orderId, subject: nameBet(selectionsOf(cards)) };
    this.requests.send(order, createBetsEnvelope(bets, name), (outcome) => {
      if (outcome.status === "unknown") {
        // The slip stays unchanged. `MoneyRequest` tells the player where to check whether the bets were
        // placed.
        isLate = true;
        this.betslip.edited.takeSilence(cards);
        return;
      }
      const { status, answer } = outcome;
      if (status === "accepted") {
        this.accepted.take(cards, readPlacedBets(answer), isLate);
        this.bonuses.onPlaced(cards);
        return;
      }
      // After a late answer, no further questions: the player has moved on.
      const mayTryAgain = status === "refused" && !isLate;
      if (mayTryAgain && this.payWithoutBonus(answer, placement)) return;
      trackBetRefused(answer);
      this.bonuses.onRefused(cards);
      if (this.betslip.edited.takeRefusal(cards, answer.errorCode)) return;
      if (mayTryAgain && this.offerSuperDuds(answer, placement)) return;
      showToast(answer.errorText, { type: "error" });
    });
  }

  private resend(placement: Placement, cards: readonly DudCard[]) {
    this.send({ ...placement, cards, resends: placement.resends + 1 });
  }

  private payWithoutBonus(answer: CustomCorvexAnswer, placement: Placement): boolean {
    const payable = payWithoutBonus(placement.cards, this.betslip.context, answer);
    if (payable.length > 0) this.resend(placement, payable);
    return payable.length > 0;
  }

  private offerSuperDuds(answer: CustomCorvexAnswer, placement: Placement): boolean {
    if (!canOfferSuperDud(placement.cards, this.betslip.context, answer)) return false;
    const { playerId } = this.betslip.context;
    const place = () => {
      // The alert may still be open after a logout: the next player must not pay.
      if (playerId !== this.betslip.context.playerId) return;
      this.resend(placement, asSuperDuds(placement.cards));
    };
    if (siteConfig().bettingOptions.superDud.confirmation.enabled) askForReview(place);
    else place();
    return true;
  }
}

const askForReview = (onPressed: () => void) =>
  showAlert(translate("COUPON.SUPER_DUD.TITLE"), {
    style: "destructive",
    subtitle: translate("COUPON.SUPER_DUD.SUBTITLE"),
    primaryAction: {
      label: translate("COUPON.SUPER_DUD.CONFIRM_BUTTON"),
      style: "constructive",
      onPressed,
    },
    lastAction: { label: translate("COUPON.SUPER_DUD.CANCEL_BUTTON"), style: "cancel" },
  });
