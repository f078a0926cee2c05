import { integer, type Schema } from "@/core/parsing/schemas";

const readInteger = integer();

/** Seconds since the epoch. Where there is no time, the backend writes 0 or -1. */
export const pointInTime: Schema<number | undefined> = (raw, path) => {
  const seconds = readInteger(raw, path);
  return seconds > 0 ? seconds : undefined;
};

/** Whether there was such a time, so many milliseconds ago. */
const wasBefore =
  (ms: number): Schema<boolean> =>
  (raw, path) => {
    const seconds = pointInTime(raw, path);
    return seconds !== undefined && seconds * 1000 <= Date.now() - ms;
  };

/** By the phone's clock, which may be fast. */
export const isPast = wasBefore(0);

/** By any clock. */
export const isLongPast = wasBefore(86_400_000);
