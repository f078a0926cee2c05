/** Date and time patterns, by where they're used. */
export const DateFormats = {
  basic: "dd.MM.y, HH:mm",
  fullSlash: "dd.MM / HH:mm",
  teamTimes: "dd.MM, HH:mm",
  dayNumber: "dd",
  time: "HH:mm",
  timeWithSeconds: "HH:mm:ss",
  weekDay: "EEEE",
  dayMonthFull: "dd.MM",
  dayMonthFullText: "dd MMM",
  dateWithoutTime: "dd.MM.yyyy",
  dayMonthFullYear: "dd MMM yyyy",
  yearMonthDay: "yyyy-MM-dd",
  dayMonthWeekday: "dd.MM EEE",
  year: "yyyy",
} as const;

/**
 * Code passes the name of a pattern, such as "time", not "HH:mm" itself. Renaming a key above
 * therefore breaks its users at compile time.
 */
export type DateFormat = keyof typeof DateFormats;
