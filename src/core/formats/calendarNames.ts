import { languageCodeFor } from "@/core/localization/languageCodeFor";

/** Names of a language, the year's and the week's first one first. The week starts on Sunday. */
interface CalendarNames {
  readonly shortMonths: readonly string[];
  readonly weekDays: readonly string[];
  readonly shortWeekDays: readonly string[];
}

const byLanguage = new Map<string, CalendarNames>();

/** The names in the player's language. The phone knows them; it is asked once a language. */
export function calendarNames(): CalendarNames {
  const language = languageCodeFor("full").replace("_", "-");
  const known = byLanguage.get(language);
  if (known) return known;
  const names = readCalendarNames(language);
  byLanguage.set(language, names);
  return names;
}

function readCalendarNames(language: string): CalendarNames {
  const read = (count: number, options: Intl.DateTimeFormatOptions) => {
    // Some countries count their months from another day.
    const locales = [`${language}-u-ca-gregory`, "en-US"];
    const { format } = new Intl.DateTimeFormat(locales, { ...options, timeZone: "UTC" });
    return Array.from({ length: count }, (_, i) => format(dayOf(options, i)));
  };
  return {
    shortMonths: read(12, { month: "short" }),
    weekDays: read(7, { weekday: "long" }),
    shortWeekDays: read(7, { weekday: "short" }),
  };
}

// 1 March 2026 was a Sunday.
const dayOf = ({ month }: Intl.DateTimeFormatOptions, index: number) =>
  month ? Date.UTC(2026, index, 15) : Date.UTC(2026, 2, 1 + index);
