import { act, screen } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import { AppText } from "@/ui_kit/text/AppText";
import { dragFinger } from "~tests/dragFinger";
import { mockLayout } from "~tests/mockLayout";
import { renderWith } from "~tests/renderWith";
import { SwipeDeckController } from "../swipe/SwipeDeckController";
import { SwipeDeck } from "./SwipeDeck";

let deck: SwipeDeckController<string>;
let swiped: string[];

/** Lets all animations finish. */
const rest = () => act(() => vi.advanceTimersByTime(1000));
const shown = () => screen.queryAllByText(/^card/).map(({ textContent }) => textContent);

/**
 * Drags the top card sideways by this many px, on a screen 400 px wide. The first fifth of the distance
 * doesn't move the card: it only tells a drag from a tap.
 */
function drag(aside: number) {
  dragFinger(screen.getByText(deck.deck[0] ?? ""), { aside });
  rest();
}

beforeEach(() => {
  mockLayout();
  window.dispatchEvent(new Event("resize"));
  swiped = [];
  deck = new SwipeDeckController();
  const cards = Array.from({ length: 6 }, (_, index) => `card ${index}`);
  deck.start(cards, {
    mayGo: (card, direction) => !(card === "card 2" && direction === "end"),
    onSwiped: (card, direction) => swiped.push(`${card} ${direction}`),
  });
  renderWith(
    [],
    <SwipeDeck
      deck={deck}
      keyOf={(card) => card}
      renderCard={(card) => <AppText>{card}</AppText>}
    />,
  );
});

test("a card that is let go too early stays; a skipped one can come back, a taken one can't", () => {
  drag(240);
  expect(swiped).toEqual([]);
  drag(260);
  drag(-260);
  expect(swiped).toEqual(["card 0 end", "card 1 start"]);
  // This card can't be added at the moment.
  drag(260);
  expect(swiped).toHaveLength(2);
  expect(shown()).toEqual(["card 5", "card 4", "card 3", "card 2"]);
  act(() => deck.returnCard());
  act(() => deck.returnCard());
  rest();
  expect(shown().at(-1)).toBe("card 1");
});

test("while a card flies, nothing else happens to the stack", () => {
  act(() => {
    deck.swipe("start");
    deck.swipe("end");
    deck.returnCard();
  });
  rest();
  expect(swiped).toEqual(["card 0 start"]);
});
