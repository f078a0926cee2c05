import type { TimeOfDay } from "@/core/time/TimeOfDay";

const hourLong = 60;
const dayLong = 24 * hourLong;

const minuteOf = ({ hour, minute }: TimeOfDay) => hour * hourLong + minute;

/** How long it is from one time to the next of the other: midnight is no border. */
const minutesBetween = (from: number, to: number) => (to - from + dayLong) % dayLong;

interface Bounds {
  readonly after?: TimeOfDay;
  readonly before?: TimeOfDay;
}

/**
 * The time itself, or the nearest that lies an hour after the one bound, and a whole hour of the clock
 * before the other.
 */
export function clampToBounds(time: TimeOfDay, { after, before }: Bounds): TimeOfDay {
  let minute = minuteOf(time);
  if (after) {
    const earliest = minuteOf(after) + hourLong;
    if (minutesBetween(minuteOf(after), minute) < hourLong) minute = earliest;
  }
  if (before) {
    const latest = minuteOf({ hour: before.hour - 1, minute: 0 });
    const isTooLate = minutesBetween(latest, minute) <= minutesBetween(latest, minuteOf(before));
    if (isTooLate) minute = latest;
  }
  minute = (minute + dayLong) % dayLong;
  return { hour: Math.floor(minute / hourLong), minute: minute % hourLong };
}
