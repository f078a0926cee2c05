import { integer, type Kind } from "@/core/config/kinds";

const readInteger = integer();

/** Seconds since the epoch. Where there is no time, the backend writes 0 or -1. */
export const pointInTime: Kind<number | undefined> = (found, path) => {
  const seconds = readInteger(found, path);
  return seconds > 0 ? seconds : undefined;
};
