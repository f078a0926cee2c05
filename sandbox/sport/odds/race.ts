import type { Score } from "../play/Play";
import type { Cell } from "./Forecast";

/** A race to a number of points, with a minimum lead. Whoever reaches the cap wins without it. */
export interface Race {
  readonly target: number;
  readonly lead: number;
  readonly cap?: number;
}

export function isWon({ target, lead, cap }: Race, home: number, away: number): boolean {
  const best = Math.max(home, away);
  return best === cap || (best >= target && Math.abs(home - away) >= lead);
}

/**
 * The probabilities of all final scores of a race, from the current score. `chanceOfHome` is the
 * probability that home wins the next point.
 */
export function forecastRace(
  race: Race,
  from: Score,
  chanceOfHome: (home: number, away: number) => number,
): Cell[] {
  const cells: Cell[] = [];
  const longest = Math.max(2 * race.target, from.home + from.away) + 16;
  // Probabilities after `played` points. The index is how many of the new ones home has won.
  let reached = [1];
  for (let played = from.home + from.away; reached.length > 0 && played < longest; played++) {
    const next: number[] = [];
    for (let won = 0; won < reached.length; won++) {
      const chance = reached[won];
      if (!chance) continue;
      const home = from.home + won;
      const away = played - home;
      if (isWon(race, home, away)) {
        cells.push({ home, away, chance });
        continue;
      }
      const up = chance * chanceOfHome(home, away);
      next[won] = (next[won] ?? 0) + chance - up;
      next[won + 1] = up;
    }
    reached = next;
  }
  return cells;
}

export function chanceOfWinning(cells: readonly Cell[]): number {
  return cells.reduce((sum, { home, away, chance }) => sum + (home > away ? chance : 0), 0);
}
