import type { Json } from "@/core/backend/protocol";
import type { TimeOfDay } from "@/core/time/TimeOfDay";

const write = (hour: number, minute: number) =>
  `${[hour, minute].map((value) => String(value).padStart(2, "0")).join(":")}:00`;

const read = (raw: Json): RegExpExecArray | null =>
  /^([01]?\d|2[0-3]):([0-5]?\d)(?::|$)/.exec(String(raw));

/**
 * Rewrites the backend's time of day as "08:05:00", so that equal times are equal texts. Invalid ones
 * stay unchanged.
 */
export function tidyUtcTime(raw: Json): Json {
  const [, hour, minute] = read(raw) ?? [];
  return hour === undefined ? raw : write(Number(hour), Number(minute));
}

/** Converts a time of day from UTC to the phone's time zone. */
export function parseUtcTimeOfDay(raw: Json): TimeOfDay | undefined {
  const [, hour, minute] = read(raw) ?? [];
  if (hour === undefined) return undefined;
  const date = new Date();
  date.setUTCHours(Number(hour), Number(minute), 0, 0);
  return { hour: date.getHours(), minute: date.getMinutes() };
}

/** Converts a time of day from the phone's time zone to UTC, with today's offset: "17:30:00". */
export function formatUtcTime({ hour, minute }: TimeOfDay): string {
  const date = new Date();
  date.setHours(hour, minute, 0, 0);
  return write(date.getUTCHours(), date.getUTCMinutes());
}
