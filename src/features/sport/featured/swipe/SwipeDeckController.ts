import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/** Towards the end of a line the card is taken, towards its start it's skipped. */
export type SwipeDirection = "start" | "end";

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
  private onSwiped: (card: Card, direction: SwipeDirection) => void = () => {};

  get isEmpty(): boolean {
    return this.deck.length === 0;
  }

  get canReturn(): boolean {
    return this.skipped.length > 0 && !this.leaving;
  }

  start(cards: readonly Card[], onSwiped: (card: Card, direction: SwipeDirection) => void) {
    this.cards = cards;
    this.onSwiped = onSwiped;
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

  /** Sends the top card away. */
  swipe(direction: SwipeDirection) {
    if (this.leaving || this.isEmpty) return;
    this.leaving = direction;
    this.notify();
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
    this.onSwiped(card, leaving);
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
