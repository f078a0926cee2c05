import { minStakeForCurrency } from "@/core/backend/minStakeForCurrency";
import { brandValues } from "@/core/brand/brandValues";
import { formatAmount } from "@/core/formats/formatAmount";

/**
 * The minimum stake as text. Whole amounts have no decimals if the brand writes them so. Others keep
 * theirs: 0.10 must not become "0".
 */
export function formatMinStake(): string {
  const min = minStakeForCurrency();
  const isShort = brandValues.groupedDecimalAmounts && min.isInteger();
  return formatAmount(min, { truncate: false, decimals: isShort ? 0 : undefined });
}
