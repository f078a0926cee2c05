import { integer, type Kind } from "@/core/parsing/kinds";

const readInteger = integer();

/** Seconds since the epoch. Where there is no time, the backend writes 0 or -1. */
export const pointInTime: Kind<number | undefined> = (found, path) => {
  const seconds = readInteger(found, path);
  return seconds > 0 ? seconds : undefined;
};

/** Whether there was such a time, by the clock of now. */
export const isPast: Kind<boolean> = (found, path) => {
  const seconds = pointInTime(found, path);
  return seconds !== undefined && seconds * 1000 <= Date.now();
};
