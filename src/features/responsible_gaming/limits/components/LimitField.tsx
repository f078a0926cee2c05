/*
 * Shows the input for one limit, with its bounds, its error text and what is left of it, and a
 * label below while a change is pending. It keeps no state: texts and parsed amounts come from the
 * form, and typing and validity go back through the callbacks. The bounds are worked out from the
 * amounts of the whole form, so typing in one field can change what another accepts.
 */
import { Decimal } from "decimal.js";
import { wholeAmountInputFormatter } from "@/core/formats/amountInputFormatters";
import { smallestAmount } from "@/core/formats/currencyDecimals";
import { AmountLimitField } from "@/ui_kit/fields/AmountLimitField";
import type { DepositLimits } from "../DepositLimits";
import { findLimitBounds } from "../findLimitBounds";
import type { FilledLimitForm } from "../LimitFormState";
import {
  isBrandLimitKindRestricted,
  isLimitEditable,
  type LimitFieldName,
  type LimitKind,
  type LimitProduct,
  takesWholeAmounts,
  usesPeriodSelection,
} from "../limitRules";
import { formatLimit } from "./formatLimit";
import { PendingLimitLabel } from "./PendingLimitLabel";
import { sayLimit } from "./sayLimit";

interface Props {
  readonly field: LimitFieldName;
  readonly kind: LimitKind;
  readonly product?: LimitProduct;
  readonly limits: DepositLimits;
  readonly form: FilledLimitForm;
  readonly onTextChanged: (text: string) => void;
  readonly onValidityChanged: (hasError: boolean) => void;
}

/**
 * Where DepositLimits holds what is left for each field.
 */
const remainingOf = {
  single: "remainingSingle",
  daily: "remainingDaily",
  weekly: "remainingWeekly",
  monthly: "remainingMonthly",
} as const;

/**
 * Errors for amounts that conflict with the other fields. The monthly text is used for all amounts that
 * are too low.
 */
const errorTexts = {
  single: "VALUE.MONTHLY_ERROR.SINGLE",
  daily: "VALUE.DAILY_ERROR.MAX_LIMIT",
  weekly: "VALUE.WEEKLY_ERROR.MAX_LIMIT",
  monthly: "VALUE.MONTHLY_ERROR.MAX_LIMIT",
};

/** The limit for one period, and what is left of it. */
export function LimitField({ field, kind, product, limits, form, ...callbacks }: Props) {
  const { lowest, highest, siteLimit } = findLimitBounds(field, kind, form.amounts, limits);
  // Either upper bound can be missing. The stricter one counts below: a highest of 300 with a site
  // limit of 200 gives a maximum of 200.
  const bounds = [highest, siteLimit].filter((bound) => bound !== undefined);
  const amount = form.amounts[field];
  // Serves the error text alone. Without a lower bound it is ten times the smallest amount, so
  // 0.10 where that is 0.01, while the `minimum` of the field falls back to 0.
  const min = lowest ?? smallestAmount().times(10);
  const describeError = () => {
    // Checked first, since this text names the site limit and the one below names `min`.
    if (siteLimit && amount?.gt(siteLimit)) {
      return sayLimit("VALUE.MOST", { amount: formatLimit(siteLimit) });
    }
    // With 50 for the day, 20 for the week is too low and gets the monthly text with 50.
    return sayLimit(errorTexts[amount?.lt(min) ? "monthly" : field], {
      amount: formatLimit(min),
    });
  };
  const showsOne = usesPeriodSelection(kind);
  const isEmpty = form.texts[field] === "";
  const isWhole = takesWholeAmounts(kind);
  // While a change is pending, the field shows the new limit, and what is left of the old one
  // wouldn't match it.
  const remaining = form.pending ? undefined : limits[remainingOf[field]];
  const label = `VALUE.${field.toUpperCase()}`;
  return (
    <>
      <AmountLimitField
        {...callbacks}
        limit={{ kind: kind === "dud" ? "bet" : kind, period: field, balance: product }}
        label={sayLimit(showsOne ? `${label}_LIMIT` : label)}
        testID={field === "single" ? undefined : `${field}_limit_field`}
        value={form.texts[field]}
        minimum={lowest?.toNumber() ?? 0}
        maximum={bounds.length > 0 ? Decimal.min(...bounds).toNumber() : undefined}
        partnerMinimum={isWhole ? 1 : 0}
        errorText={describeError()}
        remaining={(isWhole ? remaining?.ceil() : remaining)?.toNumber()}
        isOptional={limits[field] === undefined}
        allowsZero={isBrandLimitKindRestricted(kind)}
        hidesErrors={form.isLenient && (isEmpty ? !showsOne : field !== "single")}
        wholeAmountsOnly={isWhole}
        formatters={isWhole ? [wholeAmountInputFormatter] : undefined}
        isEnabled={isLimitEditable(kind, field)}
      />
      {form.pending && (
        <PendingLimitLabel entry={form.pending} inForce={limits[form.pending.period]} />
      )}
    </>
  );
}
