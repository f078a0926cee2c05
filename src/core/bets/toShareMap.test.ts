/*
 * Reads a raw bet and checks the parameters that toShareMap makes of it.
 */
import { expect, test } from "vitest";
import { placedBet, placedEvent } from "~tests/placedBet";
import { readDudRecord } from "./readDudRecord";
import { toShareMap } from "./toShareMap";

test("a shared bet tells what the service draws, and null for what nobody knows", () => {
  const told = { possible_win: 20.5, barcode: 5, events: [placedEvent(3, { match_info: "1:0" })] };
  const { dud_id, params } = toShareMap(readDudRecord(placedBet(7, { ...told, secret: 1 })));
  expect(dud_id).toBe(7);
  // At least one decimal is written, so 10 becomes "10.0 ". The day may be 14 or 15, depending on
  // the local time zone.
  expect(params).toMatchObject({
    ...{ id: 7, amount: 10, barcode: 5, number: null, odd_type: 0, is_live: false },
    ...{ fixed_amount: "10.0 ", fixed_possible_win: "20.5 " },
    fixed_date_time: expect.stringMatching(
      /^<span>1[45] lis 2023<\/span>\n {8}<span dir="ltr"> \| /,
    ),
    events: [{ game_id: 3, match_info: "1:0", team1: null }],
  });
  // Only listed keys are copied, so `barcode` gets through and this doesn't.
  expect(params).not.toHaveProperty("secret");
});
