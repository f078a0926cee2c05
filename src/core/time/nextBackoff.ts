const first = 30_000;
const longest = 20 * 60_000;

/** Exponential backoff in ms: 30 s, doubled up to 20 min. */
export const nextBackoff = (last = first / 2): number => Math.min(2 * last, longest);
