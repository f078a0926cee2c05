import { isSameList } from "@/core/state/isSameList";
import type { BetslipSelection } from "../BetslipSelection";
import { createCard, type DudCard } from "./DudCard";
import type { BetOffer } from "./offerBets";

const outlivePicks: readonly DudCard["type"][] = ["multiple", "system", "chain", "chainCollapsed"];

/** Cards for one outcome or one game: other picks don't affect them. */
const standAlone: readonly DudCard["type"][] = ["single", "dudBuilder"];

/** The cards of all tabs, each with its id and what the player has entered for it. */
export class CardStore {
  private readonly cards = new Map<BetOffer["key"], DudCard>();

  find(cardId: string): DudCard | undefined {
    return [...this.cards.values()].find(({ id }) => id === cardId);
  }

  findType(type: DudCard["type"]): DudCard | undefined {
    return this.cards.get(type);
  }

  changeAll(change: (card: DudCard) => DudCard) {
    for (const [key, card] of this.cards) this.cards.set(key, change(card));
  }

  /**
   * Returns the cards for these offers. Only those whose outcomes or prices have changed are built and
   * checked again; the others stay the same objects.
   */
  readCards(offers: readonly BetOffer[], check: (card: DudCard) => DudCard): readonly DudCard[] {
    return offers.map(({ key, ...offer }) => {
      const known = this.cards.get(key);
      if (known && isSameBet(known, offer)) return known;
      const card = check({ ...(known ?? createCard(offer.type, [])), ...offer });
      this.cards.set(key, card);
      return card;
    });
  }

  /**
   * Call it when outcomes were added or removed. Deletes the cards whose entered stake no longer makes
   * sense.
   */
  keepFor(selections: readonly BetslipSelection[]) {
    const picks = new Set(selections.map(({ pickId }) => pickId));
    const events = new Set(selections.map(({ eventId }) => eventId));
    for (const [key, card] of this.cards) {
      const { type, counterOffers } = card;
      const isKept = standAlone.includes(type)
        ? card.selections.every(({ pickId }) => picks.has(pickId))
        : picks.size > 0 && outlivePicks.includes(type);
      if (!isKept) this.cards.delete(key);
      else if (counterOffers.size > 0) {
        const left = [...counterOffers].filter(([eventId]) => events.has(eventId));
        this.cards.set(key, { ...card, counterOffers: new Map(left) });
      }
    }
  }
}

const isSameBet = (card: DudCard, offer: Omit<BetOffer, "key">): boolean =>
  card.minSize === offer.minSize &&
  card.maxSize === offer.maxSize &&
  isSameList(card.selections, offer.selections) &&
  (card.matchOdds === offer.matchOdds ||
    isSameList([...card.matchOdds].flat(), [...offer.matchOdds].flat()));
