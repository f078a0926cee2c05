import { Decimal } from "decimal.js";
import type { DepositLimits } from "./DepositLimits";
import type { FilledLimitForm } from "./LimitFormState";
import {
  isBrandLimitKindRestricted,
  type LimitFieldName,
  type LimitKind,
  limitKindConfigFlag,
} from "./limitRules";

interface LimitBounds {
  /** A longer period never has a lower limit than a shorter one. */
  readonly lowest?: Decimal;
  readonly highest?: Decimal;
  /** What the site allows at most. Whoever has a higher limit may still lower it. */
  readonly siteLimit?: Decimal;
}

/** Between which amounts a limit may lie, given what the other fields hold. */
export function findLimitBounds(
  field: LimitFieldName,
  kind: LimitKind,
  { daily, weekly, monthly }: FilledLimitForm["amounts"],
  limits: DepositLimits,
): LimitBounds {
  const { maxValue } = limitKindConfigFlag(kind).values[field];
  const siteLimit = maxValue && Decimal.max(maxValue, limits[field] ?? 0);
  if (isBrandLimitKindRestricted(kind)) return { siteLimit };
  const neighbours = {
    single: {},
    daily: { highest: weekly ?? monthly },
    weekly: { lowest: daily, highest: monthly },
    monthly: { lowest: weekly ?? daily },
  };
  return { ...neighbours[field], siteLimit };
}
