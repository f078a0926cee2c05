export interface Score {
  readonly home: number;
  readonly away: number;
}

const mostGoals = 9;
const margin = 1.06;

/** How likely a match ends with a score that wins, from the score now and the goals expected yet. */
export function chanceOf(
  wins: (home: number, away: number) => boolean,
  score: Score,
  expected: Score,
): number {
  const home = goalChances(expected.home);
  const away = goalChances(expected.away);
  let chance = 0;
  for (const [homeGoals, homeChance] of home.entries()) {
    for (const [awayGoals, awayChance] of away.entries()) {
      if (wins(score.home + homeGoals, score.away + awayGoals)) chance += homeChance * awayChance;
    }
  }
  return chance;
}

export function priceOf(chance: number): number {
  const price = Math.min(Math.max(1 / (chance * margin), 1.01), 101);
  return Math.round(price * 100) / 100;
}

/** Chances of 0, 1, 2 ... goals when so many are expected: a Poisson distribution, cut off. */
function goalChances(expected: number): number[] {
  const chances = [Math.exp(-expected)];
  for (let goals = 1; goals < mostGoals; goals++) {
    chances.push((chances[goals - 1]! * expected) / goals);
  }
  const sum = chances.reduce((total, chance) => total + chance);
  return chances.map((chance) => chance / sum);
}
