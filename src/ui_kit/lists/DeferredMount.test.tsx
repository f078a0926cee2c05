/*
 * Tests the order in which deferred parts and queued updates reach the page, by stepping fake
 * timers and reading the container's text after each step. A dash in that text is the fallback of
 * a part that hasn't mounted yet. The tests share the module-level `renderQueue`, so one that
 * occupies it must release it at its end.
 */
import { act, render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { ViewVisibility, ViewVisibilityProvider } from "@/core/navigation/ViewVisibility";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { renderQueue } from "@/core/state/RenderQueue";
import { useNotifier } from "@/core/state/useNotifier";
import { DeferredMount } from "./DeferredMount";
import { QueuedUpdates } from "./QueuedUpdates";

/** The render queue starts the next part as soon as one has rendered. */
const passTurn = () => act(() => vi.advanceTimersByTime(1));

test("parts mount one after the other; those of a hidden page don't delay others", () => {
  const visibility = new ViewVisibility(true);
  const { container } = render(
    <>
      <ViewVisibilityProvider value={visibility}>
        <DeferredMount isFirst>a</DeferredMount>
        <DeferredMount fallback="-">b</DeferredMount>
        <DeferredMount fallback="-">c</DeferredMount>
      </ViewVisibilityProvider>
      <DeferredMount fallback="-">d</DeferredMount>
    </>,
  );
  expect(container.textContent).toBe("a---");
  passTurn();
  expect(container.textContent).toBe("ab--");
  // Hiding the page takes "c" out of line, so the next turn goes to "d"; once shown again, "c"
  // mounts.
  act(() => visibility.setShown(false));
  passTurn();
  expect(container.textContent).toBe("ab-d");
  act(() => visibility.setShown(true));
  passTurn();
  expect(container.textContent).toBe("abcd");
});

test("a part that can't render delays the others by a second at most", () => {
  // This callback renders nothing and its entry stays until `dispose`, so it holds the queue.
  // After 900 ms the part still waits; after 1100 ms it has mounted.
  const dispose = renderQueue.enqueue(() => undefined, true);
  const { container } = render(<DeferredMount>a</DeferredMount>);
  act(() => vi.advanceTimersByTime(900));
  expect(container.textContent).toBe("");
  act(() => vi.advanceTimersByTime(200));
  expect(container.textContent).toBe("a");
  dispose();
});

class Counter extends ChangeNotifier {
  count = 0;
  add() {
    this.count++;
    this.notify();
  }
}

test("sections re-render one after the other, before anything new mounts, and miss no update", () => {
  const counter = new Counter();
  const Section = () => useNotifier(counter, ({ count }) => count);
  const { container } = render(
    <>
      <QueuedUpdates>
        <Section />
      </QueuedUpdates>
      <QueuedUpdates>
        <Section />
      </QueuedUpdates>
      <DeferredMount>new</DeferredMount>
    </>,
  );
  act(() => counter.add());
  act(() => counter.add());
  const seen = new Set([container.textContent]);
  for (let turn = 0; turn < 5; turn++) {
    passTurn();
    seen.add(container.textContent);
  }
  // The set keeps insertion order and drops repeats, so idle turns don't matter. "20" shows that
  // the first section went straight from 0 to 2: both calls of `add` came before its turn.
  expect([...seen]).toEqual(["00", "20", "22", "22new"]);
});

test("a part queued during a render waits for its own turn, however urgent", () => {
  const { container } = render(
    <DeferredMount isUrgent>
      row
      <DeferredMount isUrgent fallback="-">
        game
      </DeferredMount>
    </DeferredMount>,
  );
  // The outer part mounted within `render`; the inner one was queued only by that mount, so it
  // needs a turn.
  expect(container.textContent).toBe("row-");
  passTurn();
  expect(container.textContent).toBe("rowgame");
});
