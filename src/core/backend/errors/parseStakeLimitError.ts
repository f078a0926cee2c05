import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmountIfEnabled } from "@/core/formats/formatAmountIfEnabled";
import type { Json, JsonMap } from "../protocol";

/** The least and the most that may be staked, for the text of the error that refused a stake. */
export function parseStakeLimitError(code: string, errorData: JsonMap | undefined) {
  if (code !== "ClientDudStakeLimitError" || !errorData) return undefined;
  const minValue = readAmount(errorData.MinAllowedDudStake);
  const maxValue = readAmount(errorData.MaxAllowedDudStake);
  return minValue && maxValue ? { minValue, maxValue } : undefined;
}

const readAmount = (amount: Json | undefined) =>
  typeof amount === "number" || typeof amount === "string"
    ? appendCurrencySymbol(formatAmountIfEnabled(amount))
    : undefined;
