import { minStakeForCurrency } from "@/core/backend/minStakeForCurrency";
import { brandValues } from "@/core/brand/brandValues";
import { formatAmount } from "@/core/formats/formatAmount";

/** "10", where the brand writes whole amounts so; but a part of one is never "0". */
export function writeLeastStake(): string {
  const min = minStakeForCurrency();
  const isShort = brandValues.groupedDecimalAmounts && min.isInteger();
  return formatAmount(min, { truncate: false, decimals: isShort ? 0 : undefined });
}
