import { integer, type Schema } from "@/core/parsing/schemas";

const readInteger = integer();

/** Seconds since the epoch; `undefined` for 0 or -1, which the backend sends for "no time". */
export const pointInTime: Schema<number | undefined> = (raw, path) => {
  const seconds = readInteger(raw, path);
  return seconds > 0 ? seconds : undefined;
};

/** Whether the time lies more than `ms` in the past; false if there is none. */
const wasBefore =
  (ms: number): Schema<boolean> =>
  (raw, path) => {
    const seconds = pointInTime(raw, path);
    return seconds !== undefined && seconds * 1000 <= Date.now() - ms;
  };

/** By the phone's clock, which may be fast. */
export const isPast = wasBefore(0);

/** More than a day ago: true even if the phone's clock is fast. */
export const isLongPast = wasBefore(86_400_000);
