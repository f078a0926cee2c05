import { currentLocale } from "@/core/localization/currentLocale";

/** Names of months and weekdays. Weeks start on Sunday. */
interface CalendarNames {
  /** In the form used within a date: "12 мая". */
  readonly shortMonths: readonly string[];
  readonly weekDays: readonly string[];
  readonly shortWeekDays: readonly string[];
}

const byLanguage = new Map<string, CalendarNames>();

/** Month and weekday names in the player's language, from `Intl`; cached by language. */
export function calendarNames(): CalendarNames {
  const language = currentLocale();
  const known = byLanguage.get(language);
  if (known) return known;
  const names = readCalendarNames(language);
  byLanguage.set(language, names);
  return names;
}

function readCalendarNames(language: string): CalendarNames {
  const formatter = (options: Intl.DateTimeFormatOptions) => {
    // Forces the Gregorian calendar: some locales have another by default.
    const locales = [`${language}-u-ca-gregory`, "en-US"];
    return new Intl.DateTimeFormat(locales, { ...options, timeZone: "UTC" });
  };
  const dates = formatter({ day: "numeric", month: "short" });
  const shortMonths = formatter({ month: "short" });
  const months = formatter({ month: "long" });
  const weekDays = (weekday: "long" | "short") => {
    const { format } = formatter({ weekday });
    // 1 March 2026 was a Sunday.
    return Array.from({ length: 7 }, (_, i) => format(Date.UTC(2026, 2, 1 + i)));
  };
  return {
    shortMonths: Array.from({ length: 12 }, (_, i) => {
      const day = Date.UTC(2026, i, 15);
      // Within a date, month names have another ending in many languages, and some write a number.
      const inDate = dates.formatToParts(day).find(({ type }) => type === "month")?.value ?? "";
      const names = [inDate, shortMonths.format(day), months.format(day)];
      return names.find((name) => /\D/.test(name)) ?? "";
    }),
    weekDays: weekDays("long"),
    shortWeekDays: weekDays("short"),
  };
}
