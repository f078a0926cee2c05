/*
 * Opens and closes a gate by hand around a view that records each value it renders, so the list
 * tells both how often it rendered and with what.
 */
import { act, render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { ChangeNotifier } from "./ChangeNotifier";
import { UpdateGate, UpdateGateProvider } from "./UpdateGate";
import { useNotifier } from "./useNotifier";

class Counter extends ChangeNotifier {
  count = 0;
  add() {
    this.count++;
    this.notify();
  }
}

test("a hidden view re-renders once when it's shown again, however much has changed", () => {
  const counter = new Counter();
  const gate = new UpdateGate();
  const rendered: number[] = [];
  const View = () => {
    rendered.push(useNotifier(counter, ({ count }) => count));
    return null;
  };
  const view = render(
    <UpdateGateProvider value={gate}>
      <View />
    </UpdateGateProvider>,
  );
  const show = () => {
    const hide = gate.open();
    // Matches the gate's delay: any less, and the gate would still be closed.
    act(() => vi.advanceTimersByTime(50));
    return hide;
  };

  // Shown and hidden again with nothing changed, which must not render.
  show()();
  act(() => counter.add());
  act(() => counter.add());
  expect(rendered).toEqual([0]);

  const hide = show();
  // Both changes queued the same listener, so the view goes from 0 straight to 2.
  expect(rendered).toEqual([0, 2]);
  act(() => counter.add());
  expect(rendered).toEqual([0, 2, 3]);
  hide();
  view.unmount();
});
