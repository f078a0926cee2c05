/*
 * Follows the text of a page turn by turn to prove which part is drawn when. Time moves by fake
 * timers only, so each expectation sees the state between two turns. `Counter` is the source of
 * news for the sections, and a dash marks a part that still shows its `meanwhile`.
 */
import { act, render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { PageSight, PageSightProvider } from "@/core/navigation/PageSight";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { drawTurns } from "@/core/state/DrawTurns";
import { useNotifier } from "@/core/state/useNotifier";
import { InTurn } from "./InTurn";
import { NewsInTurn } from "./NewsInTurn";

/** One follows on the other as soon as that is drawn. */
const passTurn = () => act(() => vi.advanceTimersByTime(1));

test("parts are drawn one after the other; those of a page out of sight keep nobody waiting", () => {
  const sight = new PageSight(true);
  const { container } = render(
    <>
      <PageSightProvider value={sight}>
        <InTurn isFirst>a</InTurn>
        <InTurn meanwhile="-">b</InTurn>
        <InTurn meanwhile="-">c</InTurn>
      </PageSightProvider>
      <InTurn meanwhile="-">d</InTurn>
    </>,
  );
  // Only "a" is there without a turn: `isFirst` makes it start as drawn.
  expect(container.textContent).toBe("a---");
  passTurn();
  expect(container.textContent).toBe("ab--");
  act(() => sight.setShown(false));
  passTurn();
  // "c" was next, but its page is out of sight, so "d" is drawn ahead of it.
  expect(container.textContent).toBe("ab-d");
  act(() => sight.setShown(true));
  passTurn();
  expect(container.textContent).toBe("abcd");
});

test("what can't be drawn holds up the others for a second at most", () => {
  const end = drawTurns.wait(() => undefined, true);
  const { container } = render(<InTurn>a</InTurn>);
  act(() => vi.advanceTimersByTime(900));
  expect(container.textContent).toBe("");
  act(() => vi.advanceTimersByTime(200));
  expect(container.textContent).toBe("a");
  // `drawTurns` is shared by the whole module: a wait left open could hold up the next test.
  end();
});

class Counter extends ChangeNotifier {
  count = 0;
  add() {
    this.count++;
    this.notify();
  }
}

test("sections get their news one after the other, before anything new is drawn, and none is lost", () => {
  const counter = new Counter();
  // Returns the bare count, which React renders as text, so two sections at 0 read "00".
  const Section = () => useNotifier(counter, ({ count }) => count);
  const { container } = render(
    <>
      <NewsInTurn>
        <Section />
      </NewsInTurn>
      <NewsInTurn>
        <Section />
      </NewsInTurn>
      <InTurn>new</InTurn>
    </>,
  );
  // Two changes before any turn: each section later needs just one turn to go from 0 to 2.
  act(() => counter.add());
  act(() => counter.add());
  const seen = new Set([container.textContent]);
  for (let turn = 0; turn < 5; turn++) {
    passTurn();
    seen.add(container.textContent);
  }
  // "new" comes last although nothing but its place in line holds it back: sections with news go
  // first.
  expect([...seen]).toEqual(["00", "20", "22", "22new"]);
});

test("what a turn brings along waits for its own, however urgent", () => {
  const { container } = render(
    <InTurn isInSight>
      row
      <InTurn isInSight meanwhile="-">
        game
      </InTurn>
    </InTurn>,
  );
  // The inner part joins the line only when the outer one is drawn, so it can't share that turn.
  expect(container.textContent).toBe("row-");
  passTurn();
  expect(container.textContent).toBe("rowgame");
});
