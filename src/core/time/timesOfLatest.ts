const day = 86_400;

/**
 * The period of a list's latest entries, in the backend's epoch seconds. It ends a day from now: on a
 * phone whose clock is slow, what was just done would be missing, and the player might do it again.
 */
export function timesOfLatest(seconds = day) {
  const now = Math.round(Date.now() / 1000);
  return { from_date: now - seconds, to_date: now + day };
}
