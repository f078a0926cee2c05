import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/** Towards the end of a line the card is taken, towards its start it's skipped. */
export type SwipeDirection = "start" | "end";

interface Decisions<Card> {
  /** Asked before a card goes. With false it stays, and whoever says so tells the player why. */
  readonly mayGo?: (card: Card, direction: SwipeDirection) => boolean;
  readonly onSwiped: (card: Card, direction: SwipeDirection) => void;
}

/** A stack of cards that the player decides on, one after the other. */
export class SwipeDeckController<Card = unknown> extends ChangeNotifier {
  /** What is left of the stack; the first one lies on top. */
  deck: readonly Card[] = [];
  /** Where the top card flies. Meanwhile nothing else can happen to the stack. */
  leaving?: SwipeDirection;
  /** The card that came back last. */
  returned?: Card;
  /** The last one is the first to come back. */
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

  /** All cards again, from the first one on. */
  refill() {
    this.deck = this.cards;
    this.skipped = [];
    this.leaving = undefined;
    this.returned = undefined;
    this.notify();
  }

  /** Sends the top card away, if it may go there. Tells whether it's on its way. */
  swipe(direction: SwipeDirection): boolean {
    const [card] = this.deck;
    if (this.leaving) return true;
    if (card === undefined || this.decisions.mayGo?.(card, direction) === false) return false;
    this.leaving = direction;
    this.notify();
    return true;
  }

  /** The top card is out of sight. */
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

  /** Puts the card that was skipped last back on top. One that was taken stays taken. */
  returnCard() {
    const card = this.skipped.at(-1);
    if (!this.canReturn || card === undefined) return;
    this.skipped = this.skipped.slice(0, -1);
    this.deck = [card, ...this.deck];
    this.returned = card;
    this.notify();
  }
}
