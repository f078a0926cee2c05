import { emptyContext } from "../BetslipContext";
import { BetslipPart } from "../BetslipPart";
import { createCard, type DudCard, type Problem } from "./DudCard";
import { validateDudCard, validateDudCards } from "./validateDudCard";

/** The bets that the slip offers for its selections. */
export class BetslipCards extends BetslipPart {
  /** Another one whenever a card changes; one that stays the same stays the same object. */
  list: readonly DudCard[] = [];
  /** What keeps all of them from being placed. */
  problem: Problem | undefined;
  /** What the cards were last checked against. */
  private context = emptyContext;

  override start() {
    this.own(this.betslip.picks.addListener(() => this.rebuild()));
    this.own(
      this.betslip.addListener(() => {
        if (this.context !== this.betslip.context) this.rebuild();
      }),
    );
    this.rebuild();
  }

  find(cardId: string): DudCard | undefined {
    return this.list.find(({ id }) => id === cardId);
  }

  /** Takes the place of the card with the same id. Without one, nothing changes. */
  replaceCard(next: DudCard) {
    const checked = validateDudCard(this.betslip.context, next);
    this.keep(this.list.map((card) => (card.id === next.id ? checked : card)));
  }

  setCardStake(cardId: string, stake: string) {
    const card = this.find(cardId);
    if (card) this.replaceCard({ ...card, stake });
  }

  /** What the player entered goes, and the bets stay. */
  forgetStakes() {
    const { context } = this.betslip;
    this.keep(
      this.list.map((card) => validateDudCard(context, { ...card, stake: "", switchers: [] })),
    );
  }

  private rebuild() {
    const { context, selections } = this.betslip;
    const isSameContext = context === this.context;
    this.context = context;
    const singles = new Map(this.list.map((card) => [card.selections[0]?.eventId, card]));
    this.keep(
      selections.map((selection) => {
        const known = singles.get(selection.eventId);
        if (known?.selections[0] === selection && isSameContext) return known;
        const card = known ?? createCard("single", []);
        return validateDudCard(context, { ...card, selections: [selection] });
      }),
    );
  }

  private keep(list: readonly DudCard[]) {
    this.list = list;
    this.problem = validateDudCards(this.betslip.context, list);
    this.notify();
  }
}
