import { type Amount, readAmount } from "@/core/formats/readAmount";

export interface AmountBounds {
  readonly minimum?: Amount;
  readonly maximum?: Amount;
}

/** Returns the bound that an amount breaks. An empty amount is below any minimum. */
export function findBrokenBound(
  amount: string,
  { minimum, maximum }: AmountBounds,
): keyof AmountBounds | undefined {
  const value = readAmount(amount);
  const [lowest, highest] = [readAmount(minimum), readAmount(maximum)];
  if (!value || value.lte(0) || (lowest && value.lt(lowest))) return "minimum";
  return highest && value.gt(highest) ? "maximum" : undefined;
}
