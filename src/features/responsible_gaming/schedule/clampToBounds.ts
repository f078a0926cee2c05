import type { TimeOfDay } from "@/core/time/TimeOfDay";

const hourLong = 60;
const dayLong = 24 * hourLong;

const minuteOf = ({ hour, minute }: TimeOfDay) => hour * hourLong + minute;

/** From one time of day forward to the other, across midnight if need be. */
const minutesBetween = (from: number, to: number) => (to - from + dayLong) % dayLong;

interface Bounds {
  readonly after?: TimeOfDay;
  readonly before?: TimeOfDay;
}

/**
 * Moves a time into its bounds: at least an hour after `after`, and at most the start of the hour before
 * that of `before`, such as 9:00 for 10:45.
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
