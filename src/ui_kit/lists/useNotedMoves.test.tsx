/*
 * Renders the hook twice, with the rows before and after a change, and checks through
 * `taps.noteMove` whether the change counts as a move of the visible rows.
 */
import type { FlashListRef } from "@shopify/flash-list";
import { render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { taps } from "../buttons/taps";
import { useNotedMoves } from "./useNotedMoves";

/**
 * Rows b, c and d of "abcdef", since `endIndex` is inclusive.
 */
const visible = { startIndex: 1, endIndex: 3 };
const list = { current: { computeVisibleIndices: () => visible } as FlashListRef<string> };

const Rows = ({ rows }: { readonly rows: readonly string[] }) => {
  useNotedMoves(list, rows, String);
  return null;
};

test.each([
  ["stay", "one above them goes", "bcdef", false],
  ["stay", "one above them comes", "xabcdef", false],
  ["stay", "one below them goes", "abcdf", false],
  ["move", "the first of them goes", "acdef", true],
  ["move", "one comes between them", "abxcdef", true],
])("visible rows %s when %s", (_, _change, next, hasMoved) => {
  const noteMove = vi.spyOn(taps, "noteMove");
  // Can't count as a move: the hook has no keys to compare yet.
  const view = render(<Rows rows={[..."abcdef"]} />);
  view.rerender(<Rows rows={[...next]} />);
  expect(noteMove.mock.calls.length > 0).toBe(hasMoved);
  noteMove.mockRestore();
});
