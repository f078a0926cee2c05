import type { DateFormat } from "./DateFormats";
import { dateFormatPattern } from "./dateFormatPattern";

/** A day and perhaps its time, as the backend writes them: in UTC where they don't name a zone. */
const dateTime =
  /^(\d{4}-\d\d-\d\d)(?:[T ](\d\d:\d\d(?::\d\d)?)(?:\.\d+)?(?:Z|([+-]\d\d):?(\d\d))?)?$/;

/** In milliseconds since 1970; nothing for what is no such date. */
export function readUtcDate(text: string): number | undefined {
  const [, day, time = "00:00", hours = "+00", minutes = "00"] = dateTime.exec(text) ?? [];
  const date = Date.parse(`${day}T${time}${hours}:${minutes}`);
  return Number.isNaN(date) ? undefined : date;
}

/** The same in the phone's time zone, as the player reads it; no date gives no text. */
export const parseUtcDate = (text: string, format?: DateFormat): string =>
  dateFormatPattern(new Date(readUtcDate(text) ?? Number.NaN), format);
