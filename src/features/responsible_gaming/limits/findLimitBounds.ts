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
  /** The bounds set by the other fields: a longer period can't have a lower limit than a shorter one. */
  readonly lowest?: Decimal;
  readonly highest?: Decimal;
  /** The site's maximum, or the player's current limit if that is higher. */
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
