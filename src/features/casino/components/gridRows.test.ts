/*
 * Checks that `keepRows` hands the ids of former rows on when games shift between rows.
 */
import { expect, test } from "vitest";
import { parseCasinoGame } from "@/core/content/parseCasinoGame";
import { keepRows, toRows } from "./gridRows";

const rowsOf = (ids: string) =>
  toRows(
    [...ids].map((id) => parseCasinoGame({ id })),
    2,
  );

// In two columns, ab, cd, ef become xa, bc, de, f. The first three hold the former ids a, c and e;
// f led no former row, so its row keeps its own id.
test("a row keeps its id when new games in front move its games into other rows", () => {
  const former = rowsOf("abcdef");
  const names = keepRows(rowsOf("xabcdef"), former).map(({ id }) => id);
  expect(names).toEqual(["a", "c", "e", "f"]);
});
