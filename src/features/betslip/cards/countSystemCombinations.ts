/** How many combinations of `lower` to `upper` outcomes there are among so many; at least one. */
export function countSystemCombinations(upper: number, lower: number, outcomes: number): number {
  let total = 0;
  for (let size = lower; size <= Math.min(upper, outcomes); size += 1) {
    total += countOfSize(size, outcomes);
  }
  return total || 1;
}

/** There are as many as ways to leave the others out. The shorter way stays exact for longer. */
function countOfSize(size: number, outcomes: number): number {
  let combinations = 1;
  for (let chosen = 1; chosen <= Math.min(size, outcomes - size); chosen += 1) {
    combinations = (combinations * (outcomes - chosen + 1)) / chosen;
  }
  return combinations;
}
