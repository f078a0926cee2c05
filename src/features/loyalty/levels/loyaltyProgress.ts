/** The player's progress through a group of loyalty levels, from 0 to 1. */
export function loyaltyProgress(points: number, minimum: number, maximum: number): number {
  // Where the site has set no bounds, a hundred points fill the line.
  if (minimum === 0 && maximum === 0) return Math.min(1, points / 100);
  if (maximum <= minimum) return points < minimum ? 0 : 1;
  return Math.min(1, Math.max(0, (points - minimum) / (maximum - minimum)));
}
