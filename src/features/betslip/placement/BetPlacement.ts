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

/** What one tap placed. The player's settings are those of the tap, however often it's sent. */
interface Placement {
  readonly orderId: string;
  readonly cards: readonly DudCard[];
  readonly settings: Pick<BetslipContext, "oddsMode" | "oddsFormat">;
  readonly resends: number;
}

const selectionsOf = (cards: readonly DudCard[]) => cards.flatMap(({ selections }) => selections);

/** Turns the slip's cards into placed bets. */
export class BetPlacement extends BetslipPart {
  readonly accepted: AcceptedBets;
  private readonly requests: BetRequests<string>;
  private readonly maxStakes: MaxStakes;
  private readonly bonuses: CardBonuses;
  /** What each order is about, at least until its player knows how it ended. */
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
  }

  followBonuses(lists: Pick<BonusesController, "sportBonuses">) {
    this.bonuses.followBonuses(lists);
  }

  /** From the tap to the answer. */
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
   * Places those that are valid. Call it with the cards as they were drawn: the player accepts the
   * prices on the screen, and no others.
   */
  placeBets(drawn: readonly DudCard[]) {
    const cards = drawn.filter(isCardValid);
    if (cards.length === 0 || this.isPlacing) return;
    const selections = selectionsOf(cards);
    trackBetsPlaced(selections);
    const orderId = this.nameOrder(selections.map(({ eventId }) => eventId));
    const { oddsMode, oddsFormat } = this.betslip.context;
    this.send({ orderId, cards, settings: { oddsMode, oddsFormat }, resends: 0 });
    this.betslip.picks.acceptPrices(selections);
  }

  /** A bet on any outcome of one in doubt may be the same once more: then the player is asked first. */
  private nameOrder(eventIds: readonly number[]): string {
    const { orders, requests } = this;
    for (const id of orders.keys()) if (!requests.isOpen(id)) orders.delete(id);
    const known = [...orders].find(([, others]) => others.some((id) => eventIds.includes(id)));
    // After a restart the same bet has the same name.
    const [id, others] = known ?? [[...eventIds].sort((a, b) => a - b).join(" "), []];
    orders.set(id, [...others, ...eventIds]);
    return id;
  }

  private send(placement: Placement) {
    const { orderId, cards, settings, resends } = placement;
    const context = { ...this.betslip.context, ...settings };
    const bets = buildCreateBets(cards, context);
    // Under a name of its own: a refusal that comes twice isn't the answer to what follows on it.
    const name = resends === 0 ? undefined : `CREATE_BETS_RESEND_${resends}`;
    let isLate = false;
    const order = { id: orderId, subject: nameBet(selectionsOf(cards)) };
    this.requests.send(order, createBetsEnvelope(bets, name), (outcome) => {
      if (outcome.status === "unknown") {
        // The slip stays as it is, and the player is told where to look.
        isLate = true;
        return;
      }
      const { status, answer } = outcome;
      if (status === "accepted") {
        this.accepted.take(cards, readPlacedBets(answer), isLate);
        this.bonuses.onPlaced(cards);
        return;
      }
      // Late, the player has gone on to something else.
      const mayTryAgain = status === "refused" && !isLate;
      if (mayTryAgain && this.payWithoutBonus(answer, placement)) return;
      trackBetRefused(answer);
      this.betslip.edited.reload();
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
      // The question may outlast the login: the next player's money doesn't pay.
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
