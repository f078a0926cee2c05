import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/** "end" adds the card, "start" skips it. In right-to-left languages, the sides are swapped. */
export type SwipeDirection = "start" | "end";

interface Decisions<Card> {
  /**
   * Called before a card leaves. If it returns false, the card stays, and `mayGo` has to tell the player
   * why.
   */
  readonly mayGo?: (card: Card, direction: SwipeDirection) => boolean;
  readonly onSwiped: (card: Card, direction: SwipeDirection) => void;
}

/** A stack of cards that the player adds or skips one by one. */
export class SwipeDeckController<Card = unknown> extends ChangeNotifier {
  /** The remaining cards. The first one lies on top. */
  deck: readonly Card[] = [];
  /** The direction in which the top card is flying. The stack ignores everything else meanwhile. */
  leaving?: SwipeDirection;
  /** The last card that was put back. */
  returned?: Card;
  /** Skipped cards. The last one is the first to be put back. */
  skipped: readonly Card[] = [];
  private cards: readonly Card[] = [];
  private decisions: Decisions<Card> = { onSwiped: () => {} };

  get isEmpty(): boolean {
    return this.deck.length === 0;
  }

  get canReturn(): boolean {
    return this.skipped.length > 0 && !this.leaving;
  }

  start(cards: readonly Card[], decisions: Decisions<Card>) {
    this.cards = cards;
    this.decisions = decisions;
    this.refill();
  }

  /** Starts again with all cards. */
  refill() {
    this.deck = this.cards;
    this.skipped = [];
    this.leaving = undefined;
    this.returned = undefined;
    this.notify();
  }

  /** Sends the top card away, if `mayGo` allows it. Returns whether a card is leaving. */
  swipe(direction: SwipeDirection): boolean {
    const [card] = this.deck;
    if (this.leaving) return true;
    if (card === undefined || this.decisions.mayGo?.(card, direction) === false) return false;
    this.leaving = direction;
    this.notify();
    return true;
  }

  /** Call it when the top card's animation has finished. */
  readonly onGone = () => {
    const { leaving, deck } = this;
    const [card, ...rest] = deck;
    if (!leaving || card === undefined) return;
    this.deck = rest;
    this.leaving = undefined;
    if (leaving === "start") this.skipped = [...this.skipped, card];
    this.notify();
    this.decisions.onSwiped(card, leaving);
  };

  /** Puts the last skipped card back on top. Added cards can't come back. */
  returnCard() {
    const card = this.skipped.at(-1);
    if (!this.canReturn || card === undefined) return;
    this.skipped = this.skipped.slice(0, -1);
    this.deck = [card, ...this.deck];
    this.returned = card;
    this.notify();
  }
}
