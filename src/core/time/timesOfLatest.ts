const day = 86_400;

/**
 * From when to when the latest entries of a list lie, as the backend counts. A day more at the end: on a
 * phone whose clock is slow, what was just done would be missing, and the player might do it again.
 */
export function timesOfLatest(seconds = day) {
  const now = Math.round(Date.now() / 1000);
  return { from_date: now - seconds, to_date: now + day };
}
