/*
 * Checks the texts made of dates: each pattern, the names in several languages, the backend's UTC
 * times and missing dates. Most dates are built from local parts and read back as local parts, so
 * their texts don't depend on the time zone. The table for `parseUtcDate` does depend on it.
 */
import { expect, test } from "vitest";
import { setCurrentLanguageKey } from "@/core/localization/currentLanguageKey";
import type { DateFormat } from "./DateFormats";
import {
  dateFormatPattern,
  formatDateOrEmpty,
  formatDateRange,
  formatEpochSeconds,
} from "./dateFormatPattern";
import { parseUtcDate } from "./parseUtcDate";

/**
 * Months count from 0, so 2 is March.
 */
const date = new Date(2026, 2, 12, 9, 5, 30);

test.each<[DateFormat, string]>([
  ["basic", "12.03.2026, 09:05"],
  ["fullSlash", "12.03 / 09:05"],
  ["timeWithSeconds", "09:05:30"],
  ["weekDay", "Thursday"],
  ["dayMonthFullText", "12 Mar"],
  ["yearMonthDay", "2026-03-12"],
  ["dayMonthWeekday", "12.03 Thu"],
])("as %s: %s", (format, text) => {
  expect(dateFormatPattern(date, format)).toBe(text);
  expect(formatEpochSeconds(date.getTime() / 1000, format)).toBe(text);
});

// Digits come from the `Date` itself, so they stay Latin and Gregorian in Persian too. Russian
// expects "мая", the form within a date, not "май".
test.each([
  ["de_DE", "Dienstag 12 Mai 2026"],
  ["fa_IR", "سه‌شنبه 12 مه 2026"],
  ["ru_RU", "вторник 12 мая 2026"],
  ["pt_PT", "terça-feira 12 mai. 2026"],
  ["bg_BG", "вторник 12 май 2026"],
  ["ja_JP", "火曜日 12 5月 2026"],
  ["xx_XX", "Tuesday 12 May 2026"],
])("names are those of the player's language, as a date has them: %s", (language, text) => {
  setCurrentLanguageKey(language);
  const day = new Date(2026, 4, 12);
  const parts = [dateFormatPattern(day, "weekDay"), dateFormatPattern(day, "dayMonthFullYear")];
  expect(parts.join(" ")).toBe(text);
});

// Needs Berlin as the time zone of the test run. In mid-March it is one hour ahead of UTC:
// 18:00+04:00 is 14:00 UTC and 15:00 there. A text without an offset counts as UTC.
test.each([
  ["2026-03-14T18:00:00", "14.03.2026, 19:00"],
  ["2026-03-14 18:00", "14.03.2026, 19:00"],
  ["2026-03-14T18:00:00.000Z", "14.03.2026, 19:00"],
  ["2026-03-14T18:00:00+04:00", "14.03.2026, 15:00"],
  ["2026-03-14T18:00:00.000-0330", "14.03.2026, 22:30"],
  ["tomorrow", ""],
])("the backend's %s is %j in Berlin", (text, local) => {
  expect(parseUtcDate(text)).toBe(local);
});

test("hours count to 24; no date gives no text", () => {
  expect(dateFormatPattern(new Date(2026, 0, 5, 21, 30))).toBe("05.01.2026, 21:30");
  expect(formatDateRange({ start: date, end: date })).toBe("12.03.2026 - 12.03.2026");
  expect([formatDateOrEmpty(undefined), formatDateRange(undefined)]).toEqual(["", ""]);
  expect(formatEpochSeconds(Number.NaN)).toBe("");
});
