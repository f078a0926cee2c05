import { siteConfig } from "@/core/config/siteConfig";
import { type CalendarDay, isCalendarDay, today } from "@/core/time/calendarDays";

// National identity numbers. Each has check digits, and some contain the date of birth.

const weigh = (digits: readonly number[], weights: readonly number[]) =>
  weights.reduce((sum, weight, index) => sum + weight * (digits[index] ?? 0), 0);

/** The digits of a text; `undefined` unless it has exactly this many and nothing else. */
function digitsOf(text: string, length: number): readonly number[] | undefined {
  return text.length === length && /^\d+$/.test(text) ? [...text].map(Number) : undefined;
}

/** Checks a Romanian identity number. */
export function isCnp(text: string): boolean {
  const digits = digitsOf(text, 13);
  if (!digits || digits[0] === 0) return false;
  const rest = weigh(digits, [2, 7, 9, 1, 4, 6, 3, 5, 8, 2, 7, 9]) % 11;
  return digits[12] === (rest === 10 ? 1 : rest);
}

/** Checks a Polish identity number. */
export function isPesel(text: string): boolean {
  const digits = digitsOf(text, 11);
  if (!digits) return false;
  const sum = weigh(digits, [1, 3, 7, 9, 1, 3, 7, 9, 1, 3]);
  return digits[10] === (10 - (sum % 10)) % 10;
}

/** Checks a Brazilian identity number; people write it with dots and a dash. */
export function isCpf(text: string): boolean {
  const digits = digitsOf(text.replace(/\D/g, ""), 11);
  if (!digits || new Set(digits).size === 1) return false;
  const check = (from: number) => {
    const weights = Array.from({ length: from - 1 }, (_, index) => from - index);
    const rest = weigh(digits, weights) % 11;
    return rest < 2 ? 0 : 11 - rest;
  };
  return digits[9] === check(10) && digits[10] === check(11);
}

/** Checks a Bulgarian identity number. */
export function isEgn(text: string): boolean {
  const digits = digitsOf(text, 10);
  if (!digits || !readBirth(text, { 0: 1900, 20: 1800, 40: 2000 })) return false;
  return digits[9] === (weigh(digits, [2, 4, 8, 5, 10, 9, 7, 3, 6]) % 11) % 10;
}

/** Checks a Turkish identity number. */
export function isTurkishNumber(text: string): boolean {
  const digits = digitsOf(text, 11);
  if (!digits || digits[0] === 0) return false;
  const odd = weigh(digits, [1, 0, 1, 0, 1, 0, 1, 0, 1]);
  const even = weigh(digits, [0, 1, 0, 1, 0, 1, 0, 1, 0]);
  const sum = weigh(digits, Array(10).fill(1));
  return digits[9] === (((7 * odd - even) % 10) + 10) % 10 && digits[10] === sum % 10;
}

/** The date of birth in a Romanian number. */
export function cnpBirthDay(text: string): CalendarDay | undefined {
  const digits = digitsOf(text, 13);
  if (!digits) return undefined;
  const [kind = 0] = digits;
  const year = Number(text.slice(1, 3));
  const isPast = 2000 + year < new Date().getFullYear();
  // The first digit gives the century, but 7 to 9 mean foreign residents of any age: take the latest
  // year before this one.
  const century = [0, 1900, 1900, 1800, 1800, 2000, 2000][kind] ?? (isPast ? 2000 : 1900);
  return toDay(century + year, Number(text.slice(3, 5)), Number(text.slice(5, 7)));
}

/** The date of birth in a Polish number. */
export const peselBirthDay = (text: string): CalendarDay | undefined =>
  digitsOf(text, 11) && readBirth(text, { 0: 1900, 20: 2000, 40: 2100, 60: 2200, 80: 1800 });

/**
 * Reads the date of birth at the start of a number. The century is encoded in the month, to which a
 * multiple of 20 is added.
 */
function readBirth(text: string, centuries: Readonly<Record<number, number>>) {
  const month = Number(text.slice(2, 4));
  const added = Math.floor((month - 1) / 20) * 20;
  const century = centuries[added];
  if (century === undefined) return undefined;
  return toDay(century + Number(text.slice(0, 2)), month - added, Number(text.slice(4, 6)));
}

function toDay(year: number, month: number, date: number): CalendarDay | undefined {
  const pad = (value: number, length = 2) => String(value).padStart(length, "0");
  const day = `${pad(year, 4)}-${pad(month)}-${pad(date)}`;
  return isCalendarDay(day) ? day : undefined;
}

/** Whether somebody born on this day has reached this age. */
export function isOfAge(birth: CalendarDay | undefined, years: number): boolean {
  if (birth === undefined) return false;
  const [year = "", ...rest] = today().split("-");
  return birth <= [String(Number(year) - years).padStart(4, "0"), ...rest].join("-");
}

/** The site's minimum age for players. */
export const siteMinimumAge = (): number => siteConfig().partner.minAgeUser;
