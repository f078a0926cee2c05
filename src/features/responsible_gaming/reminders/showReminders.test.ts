/*
 * Checks that a usage warning names the period and the share, whether or not the translated texts
 * have placeholders for them.
 */
import { expect, test } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { setTexts } from "@/core/localization/translate";
import { showUsage } from "./showReminders";

test.each([
  ["{period} deposit limit", "{percent} % is used", ["Daily deposit limit", "50 % is used"]],
  ["Deposit limit", "of it is used", ["Daily deposit limit", "50% of it is used"]],
])("the warning %j, %j names period and share", (title, text, told) => {
  // The period's name is looked up among the session limit's texts, even for a warning about
  // deposits.
  const session = { DIALOG: { "TITLE.DAILY": "Daily" } };
  const deposits = { DIALOG: { TITLE: title, SUB_TITLE: text } };
  setTexts({ USER: { SESSION_LIMIT: session, DEPOSIT_LIMIT: deposits } });
  showUsage("deposits", "daily", 50);
  expect(alertQueue.alerts.map((alert) => [alert.title, alert.subtitle])).toEqual([told]);
});
