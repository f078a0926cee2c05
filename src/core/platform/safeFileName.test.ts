/*
 * Pairs raw names with the written ones; the longest keeps its end, 96 letters and ".pdf" making
 * 100.
 */
import { expect, test } from "vitest";
import { safeFileName } from "./safeFileName";

test.each([
  ["Rechnung März (2).pdf", "Rechnung März (2).pdf"],
  ["../../databases/app.db", "app.db"],
  ["C:\\papers\\id:card\n.png", "id_card_.png"],
  ["..", "file"],
  ["", "file"],
  [`${"a".repeat(300)}.pdf`, `${"a".repeat(96)}.pdf`],
])("%j is written as %j", (name, safe) => {
  expect(safeFileName(name)).toBe(safe);
});
