import type { Backend } from "@/core/backend/Backend";
import { showToast, type ToastOptions } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { BetslipContext } from "../BetslipContext";
import type { DudCard } from "../cards/DudCard";
import { BetRequests } from "../placement/BetRequests";
import { trackBetRefused, trackBetsAccepted } from "../placement/betslipEvents";
import { buildCreateDudRequestItem, createBetsEnvelope } from "../placement/createBets";
import { nameBet } from "../placement/nameBet";
import { readPlacedBets } from "../placement/readPlacedBets";

/** A bet placed outside the slip, with the player's context at the tap. */
interface BetOrder {
  /** Identifies what is bet on. Two orders with the same id count as the same. */
  readonly id: number | string;
  /** The `rid` of the request. */
  readonly rid: string;
  readonly card: DudCard;
  readonly context: BetslipContext;
}

/** Places bets in parallel, but only one at a time for the same id. */
export class BetOrders extends ChangeNotifier {
  private readonly requests: BetRequests<BetOrder["id"]>;

  constructor(
    backend: Backend,
    private readonly refusalPlace?: ToastOptions["position"],
  ) {
    super();
    this.requests = new BetRequests(backend);
    this.include(this.requests);
  }

  get isAnyUnderWay(): boolean {
    return this.requests.isAnyUnderWay;
  }

  isUnderWay(id: BetOrder["id"]): boolean {
    return this.requests.isUnderWay(id);
  }

  /**
   * Places a bet, and shows the player the result. Call it directly in the tap handler, so that it's the
   * bet that the player saw.
   */
  place({ id, rid, card, context }: BetOrder, onAccepted = () => {}) {
    const command = createBetsEnvelope([buildCreateDudRequestItem(card, context)], rid);
    this.requests.send({ id, subject: nameBet(card.selections) }, command, (outcome) => {
      if (outcome.status === "unknown") return;
      const { status, answer } = outcome;
      if (status === "accepted") {
        trackBetsAccepted(readPlacedBets(answer), card.selections);
        onAccepted();
        showToast(translate("COUPON.DUD_ACCEPTED"), { type: "success", position: "bottom" });
      } else {
        trackBetRefused(answer);
        showToast(answer.errorText, { type: "error", position: this.refusalPlace });
      }
    });
  }
}
