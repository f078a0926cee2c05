/*
 * Tests which tab CustomSportTabView selects as its tabs change, and when it notes that things
 * have moved under the finger. The first test keeps the selection in state, as a parent would, and
 * records the calls of `onSelected`. The second renders two sets of props in a row and looks for
 * calls of `taps.noteMove`.
 */
import { act, fireEvent, render } from "@testing-library/react";
import { useState } from "react";
import { expect, test, vi } from "vitest";
import { taps } from "../buttons/taps";
import { AppText } from "../text/AppText";
import { CustomSportTabView } from "./CustomSportTabView";

/** A new page is deferred, so it mounts after its tab has changed. */
const passTurn = () => act(() => vi.advanceTimersByTime(1));

const football = { id: 1, name: "Football" };
const tennis = { id: 4, name: "Tennis" };
const darts = { id: 22, name: "Darts" };

test("the selected tab stays when others come and go; the first one takes its place", () => {
  const told: [id: number, index: number][] = [];
  function Sports({ tabs }: { readonly tabs: readonly (typeof football)[] }) {
    const [selected, setSelected] = useState<number>();
    return (
      <CustomSportTabView
        tabs={tabs}
        selectedId={selected}
        onSelected={(id, index) => {
          told.push([id, index]);
          setSelected(id);
        }}
        renderTab={({ name }) => <AppText>{name}</AppText>}
        renderPage={({ name }) => <AppText>{`Page of ${name}`}</AppText>}
      />
    );
  }
  // Nothing is selected yet, so the view falls back to football and reports it as [1, 0].
  const view = render(<Sports tabs={[football, tennis]} />);
  view.getByText("Page of Football");
  fireEvent.click(view.getByText("Tennis"));
  view.rerender(<Sports tabs={[darts, tennis, football]} />);
  passTurn();
  view.getByText("Page of Tennis");
  view.rerender(<Sports tabs={[darts]} />);
  passTurn();
  view.getByText("Page of Darts");
  // A single tab gets no strip, so no element with the role of a tab is left.
  expect(view.queryByRole("tab")).toBeNull();
  view.rerender(<Sports tabs={[]} />);
  // Darts is reported because tennis has gone. Neither the new order before that nor the empty
  // list after it adds a call.
  expect(told).toEqual([
    [1, 0],
    [4, 1],
    [22, 0],
  ]);
});

// Each row gives the tabs and the shown one after the change, and whether a move is noted.
test.each([
  ["has moved by itself", "the shown sport ends", [football, darts], football, true],
  ["has moved by itself", "the tabs go with the last other sport", [tennis], tennis, true],
  ["stays", "another sport ends", [tennis, darts], tennis, false],
  ["is the player's choice", "they go to another sport", [football, tennis, darts], darts, false],
])("what lies under the finger %s when %s", (_, _change, next, shown, hasMoved) => {
  const noteMove = vi.spyOn(taps, "noteMove");
  const show = (tabs: readonly (typeof football)[], { id }: typeof football) => (
    <CustomSportTabView
      tabs={tabs}
      selectedId={id}
      onSelected={() => undefined}
      renderTab={() => null}
      renderPage={() => null}
    />
  );
  // This first render gives no reason for a note: the former tab and strip are the ones just
  // shown. A call must come from the change that follows.
  const view = render(show([football, tennis, darts], tennis));
  view.rerender(show(next, shown));
  expect(noteMove.mock.calls.length > 0).toBe(hasMoved);
});
