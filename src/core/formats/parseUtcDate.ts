import type { DateFormat } from "./DateFormats";
import { dateFormatPattern } from "./dateFormatPattern";

/** A date, with or without a time, as the backend writes it. Without a time zone it's in UTC. */
const dateTime =
  /^(\d{4}-\d\d-\d\d)(?:[T ](\d\d:\d\d(?::\d\d)?)(?:\.\d+)?(?:Z|([+-]\d\d):?(\d\d))?)?$/;

/** In milliseconds since 1970; `undefined` for an invalid date. */
export function readUtcDate(text: string): number | undefined {
  const [, day, time = "00:00", hours = "+00", minutes = "00"] = dateTime.exec(text) ?? [];
  const date = Date.parse(`${day}T${time}${hours}:${minutes}`);
  return Number.isNaN(date) ? undefined : date;
}

/** Formats a date of the backend in the phone's time zone; "" for an invalid one. */
export const parseUtcDate = (text: string, format?: DateFormat): string =>
  dateFormatPattern(new Date(readUtcDate(text) ?? Number.NaN), format);
