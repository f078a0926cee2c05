import { act, render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { ViewVisibility, ViewVisibilityProvider } from "@/core/navigation/ViewVisibility";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { renderQueue } from "@/core/state/RenderQueue";
import { useNotifier } from "@/core/state/useNotifier";
import { DeferredMount } from "./DeferredMount";
import { QueuedUpdates } from "./QueuedUpdates";

/** One follows on the other as soon as that is drawn. */
const passTurn = () => act(() => vi.advanceTimersByTime(1));

test("parts are drawn one after the other; those of a page out of sight keep nobody waiting", () => {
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
  act(() => visibility.setShown(false));
  passTurn();
  expect(container.textContent).toBe("ab-d");
  act(() => visibility.setShown(true));
  passTurn();
  expect(container.textContent).toBe("abcd");
});

test("what can't be drawn holds up the others for a second at most", () => {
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

test("sections get their news one after the other, before anything new is drawn, and none is lost", () => {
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
  expect([...seen]).toEqual(["00", "20", "22", "22new"]);
});

test("what a turn brings along waits for its own, however urgent", () => {
  const { container } = render(
    <DeferredMount isUrgent>
      row
      <DeferredMount isUrgent fallback="-">
        game
      </DeferredMount>
    </DeferredMount>,
  );
  expect(container.textContent).toBe("row-");
  passTurn();
  expect(container.textContent).toBe("rowgame");
});
