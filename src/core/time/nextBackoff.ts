const first = 30_000;
const longest = 20 * 60_000;

/**
 * For how long to leave a service in peace that has failed, in milliseconds: each time for twice as long
 * as the last. One under load needs fewer questions.
 */
export const nextBackoff = (last = first / 2): number => Math.min(2 * last, longest);
