/** How many combinations of `lower` to `upper` outcomes there are among so many; at least one. */
export function countSystemCombinations(upper: number, lower: number, outcomes: number): number {
  let [combinations, total] = [1, 0];
  for (let size = 1; size <= Math.min(upper, outcomes); size += 1) {
    combinations = (combinations * (outcomes - size + 1)) / size;
    if (size >= lower) total += combinations;
  }
  return total || 1;
}
