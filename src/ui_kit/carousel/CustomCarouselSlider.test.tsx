/*
 * Runs the slider in a simulated browser with a mocked layout, and checks its looping, its
 * position when cards or width change, and its autoplay. The helper `show` renders it and returns
 * functions to swipe, touch and replace cards. Time passes only by advancing fake timers, so
 * mounting, settling and autoplay each need an explicit wait.
 */
import { act, fireEvent, render } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { mockLayout } from "~tests/mockLayout";
import { AppText } from "../text/AppText";
import { CustomCarouselSlider } from "./CustomCarouselSlider";
import { AutoplayContext } from "./useAutoplay";

/** The distance between two cards on a screen 400 wide. */
const step = 384;

/**
 * The width that every element reports. A test sets it to 0 to act as if another page covered the
 * carousel.
 */
let seen: number;

beforeEach(() => {
  // With 400 visible and gaps of 8, a card's step is 400 - 2 * 8 = 384.
  seen = 400;
  mockLayout();
  vi.spyOn(HTMLElement.prototype, "offsetWidth", "get").mockImplementation(() => seen);
  window.dispatchEvent(new Event("resize"));
  vi.spyOn(HTMLElement.prototype, "getBoundingClientRect").mockReturnValue(
    new DOMRect(0, 0, 400, 80),
  );
});
// The mocks sit on the prototype shared by all elements, so they would otherwise last beyond the
// test.
afterEach(() => void vi.restoreAllMocks());

function show(count: number, mayMove = () => true) {
  const slider = (cards: number) => (
    <AutoplayContext value={mayMove}>
      <CustomCarouselSlider
        title="Games"
        items={Array.from({ length: cards }, (_, card) => card)}
        keyOf={(card) => card}
        renderItem={(card) => <AppText testID="card">{card}</AppText>}
        height={80}
        status="loaded"
        onRetry={() => undefined}
      />
    </AutoplayContext>
  );
  const view = render(slider(count));
  // The carousel is mounted by the render queue, and so is each card.
  for (let turn = 0; turn < 3; turn++) act(() => vi.advanceTimersByTime(1));
  // Climbs from the first card's text to the scrolling element, so it depends on how deeply the
  // carousel nests its views. It's looked up on each call, as replacing cards can replace
  // elements.
  const list = () => {
    const [card] = view.getAllByTestId("card");
    return card?.parentElement?.parentElement?.parentElement?.parentElement as HTMLElement;
  };
  return {
    list,
    // The counter consists of two texts, joined here to a form like "1/4".
    position: () =>
      ["current", "length"]
        .map((part) => view.getByTestId(`CustomCarouselSlider_Games_Counter_${part}`).textContent)
        .join(""),
    // The event is fired by hand after setting the offset; the wait then lets the carousel settle
    // and, if it loops, jump from a copy to the original.
    swipeTo(scrollLeft: number) {
      list().scrollLeft = scrollLeft;
      fireEvent.scroll(list());
      act(() => vi.advanceTimersByTime(300));
    },
    // Renders into the same view, so the carousel's state is kept unless the slider itself drops
    // it.
    replace: (cards: number) => view.rerender(slider(cards)),
    touch: () => fireEvent.mouseDown(list(), { button: 0 }),
  };
}

test("the skeleton of small cards has blocks of their size", () => {
  const { container } = render(
    <CustomCarouselSlider
      title="Games"
      items={[]}
      keyOf={String}
      renderItem={String}
      height={80}
      cardWidth={183}
      status="loading"
      onRetry={() => undefined}
    />,
  );
  expect(container.querySelectorAll('[style*="width: 183px"]').length).toBeGreaterThan(1);
});

// The strip holds a copy of the last card at 0, the four cards at 1 to 4 steps, and a copy of the
// first at 5 steps. Stopping on either copy must lead to its original.
test("loops with four cards or more", () => {
  const round = show(4);
  expect(round.list().scrollLeft).toBe(step);
  round.swipeTo(5 * step);
  expect(round.position()).toBe("1/4");
  expect(round.list().scrollLeft).toBe(step);
  round.swipeTo(0);
  expect(round.position()).toBe("4/4");
  expect(round.list().scrollLeft).toBe(4 * step);
});

test("keeps its position while covered by another page, and starts over with new cards", () => {
  const cards = show(4);
  cards.swipeTo(3 * step);
  // At width 0 the scroll to 0 must not count as a swipe, so the third card stays current.
  seen = 0;
  cards.swipeTo(0);
  expect(cards.position()).toBe("3/4");
  cards.replace(0);
  // The card shown before, with key 2, is also among these five, yet after the empty list the
  // first one is shown.
  cards.replace(5);
  expect(cards.position()).toBe("1/5");
});

test("three cards don't loop; the visible card stays when others change, and without it the first is shown", () => {
  const line = show(3);
  line.swipeTo(2 * step);
  expect(line.position()).toBe("3/3");
  expect(line.list().scrollLeft).toBe(2 * step);
  // The visible card has key 2 and disappears here. Later the card with key 1 is visible and
  // remains, so its position is kept.
  line.replace(2);
  expect(line.position()).toBe("1/2");
  line.swipeTo(step);
  line.replace(3);
  expect(line.position()).toBe("2/3");
});

test("plays automatically where content may move, until the player touches a card", () => {
  // Read through a function, so a change takes effect without rendering again.
  let mayMove = false;
  const cards = show(3, () => mayMove);
  act(() => vi.advanceTimersByTime(7000));
  expect(cards.list().scrollLeft).toBe(0);
  mayMove = true;
  act(() => vi.advanceTimersByTime(7000));
  expect(cards.list().scrollLeft).toBe(step);
  cards.touch();
  // Long enough for further steps at the pace seen above, so autoplay has stopped and isn't merely
  // delayed.
  act(() => vi.advanceTimersByTime(20_000));
  expect(cards.list().scrollLeft).toBe(step);
});
