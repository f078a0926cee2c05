/*
 * Checks how the parser of a game's result lines merges, orders and drops markets.
 */
import { expect, test } from "vitest";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { parseEventResultLines } from "./parseEventResultLines";

test("markets of one name are one, and those in which nothing won are left out", () => {
  // "Total goals" comes twice with another market between, so the expected order shows that a
  // merged market keeps its first place. An empty outcome list and a null `events` both drop the
  // market.
  const line = [
    { line_name: "Total goals", events: { event_name: ["Over (0.5)"] } },
    { line_name: "First goal", events: { event_name: [] } },
    { line_name: "Winner", events: { event_name: ["Draw"] } },
    { line_name: "Total goals", events: { event_name: ["Under (2.5)"] } },
    { line_name: "Corners", events: null },
  ];
  const answer = { data: { lines: { line } } } as unknown as CustomCorvexAnswer;
  expect(parseEventResultLines(answer)).toEqual([
    { lineName: "Total goals", events: ["Over (0.5)", "Under (2.5)"] },
    { lineName: "Winner", events: ["Draw"] },
  ]);
});
