/*
 * Checks which amounts a placed bet lists, in which order, and how tax is taken off them. Backend
 * fields are laid over a sample bet, read into a record, and the resulting rows are written as
 * short strings to compare.
 */
import { expect, test } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { readDudRecord } from "@/core/bets/readDudRecord";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { placedBet } from "~tests/placedBet";
import { type DudAmount, listBuilderAmounts, listDudAmounts } from "./listDudAmounts";
import { showStakeTaxAlert } from "./taxAlerts";

/** "WIN 16.2 (i)": the end of the text key, the amount, and whether there is an explanation. */
const write = ({ label, amount, explain }: DudAmount) =>
  [label.split(".").at(-1), amount?.toNumber(), explain && "(i)"].filter(Boolean).join(" ");

/**
 * No case here sets the stake, so the 10 in the expected rows comes from `placedBet`.
 */
const bet = (told: JsonObject) => readDudRecord(placedBet(1, told));

// The first case sends both taxes to show that an open bet uses the possible one: 20 - 2 = 18, and
// the 9 is ignored. A lost bet reads "WIN" without a number because `write` filters out a 0.
test.each<[what: string, told: JsonObject, amounts: string[]]>([
  [
    "taxed when it wins",
    { possible_win: 20, possible_tax_amount: 2, tax_amount: 9 },
    ["DUD 10", "POSSIBLE_WINNINGS 18 (i)"],
  ],
  ["won", { outcome: 3, payout: 18, tax_amount: 1.8 }, ["DUD 10", "WIN 16.2 (i)"]],
  ["lost", { outcome: 1, payout: 0, tax_amount: 1 }, ["DUD 10", "WIN"]],
  [
    "sold in part",
    { remaining_stake: 4, possible_win: 8, cashouts_history: [{ cashout_amount: 5 }] },
    ["DUD 10", "REMAINING_STAKE 4", "POSSIBLE_WINNINGS 8", "CASHOUT 5"],
  ],
  [
    "sold",
    { outcome: 5, payout: 7, cashouts_history: [{ cashout_amount: 7 }] },
    ["DUD 10", "CASHOUT 7"],
  ],
  ["at a price to come", { k: -1, possible_win: 20 }, ["DUD 10"]],
  [
    "with a bonus",
    { bonus: 3, possible_win: 23 },
    ["DUD 10", "TOTAL_BONUS 3", "FINAL_POSSIBLE_WINNINGS 23"],
  ],
])("what a bet costs and brings that is %s", (_what, told, amounts) => {
  expect(listDudAmounts(bet(told)).map(write)).toEqual(amounts);
});

test("of a bet from the bet builder, either tax may be missing", () => {
  // Each bet gets only the tax meant for the other state, so the fallback has to supply it: 50 - 5
  // = 45 both times. Index 1 is the win, as the stake comes first.
  const open = listBuilderAmounts(bet({ possible_win: 50, tax_amount: 5 }));
  const won = listBuilderAmounts(bet({ outcome: 3, payout: 50, possible_tax_amount: 5 }));
  expect([open, won].map((amounts) => write(amounts[1]!))).toEqual([
    "POSSIBLE_WINNINGS 45 (i)",
    "WIN 45 (i)",
  ]);
});

test("the tax on a stake, as the backend counts it", () => {
  // A stake of 10 and a tax of 2 make 12 paid, and 10 / 12 gives the 0.83. The test reads the
  // first alert in the queue, so no other alert may be waiting there.
  showStakeTaxAlert(bet({ stake_tax_amount: 2 }));
  const values = alertQueue.alerts[0]?.subtitle?.match(/- [\d.]+/g);
  expect(values).toEqual(["- 0.83", "- 10.0", "- 2", "- 12.0"]);
});
