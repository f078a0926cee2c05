/*
 * Writes dates by replacing each run of equal letters in a pattern with the matching part of the
 * date. Numbers are read in local time, and names are looked up at each call, so a change of
 * language takes effect at once. The other functions prepare their input and hand it to
 * `dateFormatPattern`.
 */
import { calendarNames } from "./calendarNames";
import { type DateFormat, DateFormats } from "./DateFormats";

const parts: Readonly<Record<string, (date: Date) => string | undefined>> = {
  y: (date) => String(date.getFullYear()),
  yyyy: (date) => String(date.getFullYear()).padStart(4, "0"),
  MM: (date) => twoDigits(date.getMonth() + 1),
  MMM: (date) => calendarNames().shortMonths[date.getMonth()],
  dd: (date) => twoDigits(date.getDate()),
  EEE: (date) => calendarNames().shortWeekDays[date.getDay()],
  EEEE: (date) => calendarNames().weekDays[date.getDay()],
  HH: (date) => twoDigits(date.getHours()),
  mm: (date) => twoDigits(date.getMinutes()),
  ss: (date) => twoDigits(date.getSeconds()),
};

const twoDigits = (value: number) => String(value).padStart(2, "0");

/** Formats a date in the phone's time zone and the player's language. An invalid date gives "". */
export function dateFormatPattern(date: Date, format: DateFormat = "basic"): string {
  // Without this, the getters would give NaN and the text would contain "NaN".
  if (Number.isNaN(date.getTime())) return "";
  // Runs without an entry in `parts` stay as written. The `i` flag also makes `\1` ignore case, so
  // "MMmm" would be one unknown run: a separator must stand between them.
  return DateFormats[format].replace(/([a-z])\1*/gi, (part) => parts[part]?.(date) ?? part);
}

/** Formats the backend's timestamps, which are in seconds, in the phone's time zone. */
export const formatEpochSeconds = (seconds: number, format?: DateFormat): string =>
  dateFormatPattern(new Date(seconds * 1000), format);

export const formatDateOrEmpty = (date: Date | undefined): string =>
  date ? dateFormatPattern(date, "dateWithoutTime") : "";

export interface DateRange {
  readonly start: Date;
  readonly end: Date;
}

/**
 * The order of the two dates isn't checked.
 */
export const formatDateRange = (range: DateRange | undefined): string =>
  range ? `${formatDateOrEmpty(range.start)} - ${formatDateOrEmpty(range.end)}` : "";
