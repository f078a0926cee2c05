/** Seconds as "01:02:03". Negative ones count as zero. */
export const formatClock = (seconds: number): string =>
  [seconds / 3600, (seconds / 60) % 60, seconds % 60]
    .map((part) => String(Math.max(0, Math.floor(part))).padStart(2, "0"))
    .join(":");
