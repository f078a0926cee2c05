import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { showToast } from "@/core/feedback/showToast";
import { OddsFormatter, oddsFormats } from "@/core/formats/OddsFormatter";
import { translate } from "@/core/localization/translate";
import type { PermissibleOddsController } from "@/features/settings/PermissibleOddsController";
import type { BetslipController } from "../BetslipController";
import { applySwitchers } from "../cards/applySwitchers";
import { type DudCard, withSwitchers } from "../cards/DudCard";
import { trackBetsAccepted } from "./betslipEvents";
import { describeResult, isUnderReview } from "./describeResult";
import type { Dud } from "./readPlacedBets";
import { showSuperDudNotice } from "./superDudNotices";

type Cards = readonly DudCard[];

const selectionsOf = (cards: Cards) => cards.flatMap(({ selections }) => selections);

const titleOf = (cards: Cards) =>
  translate(isUnderReview(cards) ? "COUPON.DUD_UNDER_REVIEW" : "COUPON.DUD_ACCEPTED");

/** Shows the player that bets were accepted, and removes them from the slip. */
export class AcceptedBets {
  private odds = new OddsFormatter({
    oddsFormat: oddsFormats.decimal,
    ladder: new Map(),
    priceDecimals: 2,
  });

  constructor(private readonly betslip: BetslipController) {}

  /** Call it when the player's odds format changes. */
  followOdds({ formatter }: Pick<PermissibleOddsController, "formatter">) {
    this.odds = formatter;
  }

  /** `cards` are as sent. The slip may have changed since, above all if the answer is late. */
  take(cards: Cards, bets: readonly Dud[], isLate: boolean) {
    trackBetsAccepted(bets, selectionsOf(cards));
    this.endEditing(cards);
    const takeOut = () => this.betslip.takeOut(this.findPlaced(cards, bets));
    const isSuperDud = bets.some((bet) => bet.isSuperDud);
    const { alert } = siteConfig().bettingOptions.placeDudNotifications;
    if (alert.enabled && !isLate && !isSuperDud) {
      this.startAnew(cards, this.findPlaced(cards, bets));
      this.showResult(cards, bets, takeOut);
      return;
    }
    takeOut();
    if (isSuperDud) showSuperDudNotice("underVerification");
    else showToast(titleOf(cards), { type: "success", position: "bottom" });
  }

  private endEditing(cards: Cards) {
    const { edited } = this.betslip;
    if (edited.isReplacedBy(cards)) edited.end();
  }

  /**
   * The ids of outcomes to remove. Those that were removed and picked again meanwhile belong to the next
   * bet.
   */
  private findPlaced(cards: Cards, bets: readonly Dud[]): readonly number[] {
    const placed = new Set(bets.flatMap(({ eventIds }) => eventIds));
    const left = selectionsOf(cards).filter(
      ({ eventId, pickId }) =>
        placed.has(eventId) && this.betslip.picks.find(eventId)?.pickId === pickId,
    );
    return left.map(({ eventId }) => eventId);
  }

  /** Clears the stakes of the placed bets. Their outcomes stay until the player decides in the alert. */
  private startAnew(sent: Cards, eventIds: readonly number[]) {
    const { cards, context } = this.betslip;
    for (const { id, stake, selections } of sent) {
      const card = cards.find(id);
      const isPlaced = selections.some(({ eventId }) => eventIds.includes(eventId));
      if (!isPlaced || card?.stake !== stake) continue;
      const plain = { ...card, stake: "", switchers: [] };
      cards.replaceCard(withSwitchers(plain, applySwitchers(context, plain)));
    }
  }

  private showResult(cards: Cards, bets: readonly Dud[], takeOut: () => void) {
    showAlert(titleOf(cards), {
      ...describeResult(cards, bets, this.betslip, this.odds),
      primaryAction: { label: translate("COUPON.DUD_SUCCESS.ALERT.TRY_AGAIN"), style: "ok" },
      lastAction: {
        label: translate("COUPON.QUICK_DUD.CLOSE_BUTTON"),
        style: "cancel",
        onPressed: takeOut,
      },
    });
  }
}
