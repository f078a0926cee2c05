/** The bookmaker's margin: the probabilities behind the prices add up to this. */
const margin = 1.06;

const highestPrice = 500;

/** Rounding steps: up to each price, the step used. */
const steps = [
  [2, 0.01],
  [3, 0.02],
  [5, 0.05],
  [10, 0.1],
  [20, 0.5],
  [50, 1],
  [highestPrice, 10],
] as const;

/** Returns 0, which means suspended, for impossible outcomes. */
export function priceOf(chance: number): number {
  if (chance <= 0) return 0;
  const price = Math.min(Math.max(1 / (chance * margin), 1.01), highestPrice);
  const step = steps.find(([highest]) => price <= highest)![1];
  return Math.round(Math.round(price / step) * step * 100) / 100;
}
