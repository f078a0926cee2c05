/** The number of combinations of `lower` to `upper` outcomes out of `outcomes`; at least 1. */
export function countSystemCombinations(upper: number, lower: number, outcomes: number): number {
  let total = 0;
  for (let size = lower; size <= Math.min(upper, outcomes); size += 1) {
    total += countOfSize(size, outcomes);
  }
  return total || 1;
}

/**
 * Choosing `size` outcomes gives as many combinations as leaving out `size`. The smaller number keeps
 * the steps exact for longer.
 */
function countOfSize(size: number, outcomes: number): number {
  let combinations = 1;
  for (let chosen = 1; chosen <= Math.min(size, outcomes - size); chosen += 1) {
    combinations = (combinations * (outcomes - chosen + 1)) / chosen;
  }
  return combinations;
}
