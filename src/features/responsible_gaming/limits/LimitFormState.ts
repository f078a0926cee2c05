import type { Decimal } from "decimal.js";
import { readAmount } from "@/core/formats/readAmount";
import { type DepositLimitEntry, isPending } from "./DepositLimitEntry";
import type { DepositLimits } from "./DepositLimits";
import {
  type DepositLimitPeriod,
  hasLenientLimits,
  isBrandLimitKindRestricted,
  isLimitEditable,
  type LimitFieldName,
  type LimitKind,
  limitFields,
  limitKindConfigFlag,
  limitPeriods,
  limitPeriodsFor,
  takesWholeAmounts,
  usesPeriodSelection,
} from "./limitRules";

/** What the player has changed in a form of limits. The rest comes from the backend. */
export interface LimitFormState {
  /** Only the fields that the player has touched. The others show the limits in force. */
  readonly typed: Readonly<Partial<Record<LimitFieldName, string>>>;
  /** Whether a field contains an error. */
  readonly errors: Readonly<Partial<Record<LimitFieldName, boolean>>>;
  /** The period that the player has selected. */
  readonly period?: DepositLimitPeriod;
}

export const untouchedForm: LimitFormState = { typed: {}, errors: {} };

interface LimitsOfForm {
  readonly kind: LimitKind;
  readonly limits: DepositLimits;
  /** A changed deposit limit that isn't in force yet. */
  readonly pendingEntry?: DepositLimitEntry;
}

type Texts = Readonly<Record<LimitFieldName, string>>;

/** The form as rendered, and what it would send. */
export interface FilledLimitForm {
  readonly texts: Texts;
  /** The amounts in the fields, to check that no limit exceeds that of a longer period. */
  readonly amounts: Readonly<Partial<Record<LimitFieldName, Decimal>>>;
  readonly selectedPeriod: DepositLimitPeriod;
  /** The fields that the player sees. */
  readonly shown: readonly LimitFieldName[];
  /** The selected period's limit that isn't in force yet. */
  readonly pending?: DepositLimitEntry;
  /** The fields show no errors: the backend alone checks the limits. */
  readonly isLenient: boolean;
  readonly canSubmit: boolean;
  /** Untouched fields keep the limit in force. */
  readonly submitted: Texts;
}

/** Accepts a point or a comma, also in front (".5"). */
export const readTypedAmount = (text: string): Decimal | undefined =>
  readAmount(
    text
      .trim()
      .replaceAll(",", ".")
      .replace(/^\.(?=\d)/, "0."),
  );

const each = (write: (field: LimitFieldName) => string): Texts => ({
  single: write("single"),
  daily: write("daily"),
  weekly: write("weekly"),
  monthly: write("monthly"),
});

/** Fills the fields that the player hasn't touched with the limits in force. */
export function fillFromLimits(state: LimitFormState, given: LimitsOfForm): FilledLimitForm {
  const { kind, limits } = given;
  const isRestricted = isBrandLimitKindRestricted(kind);
  const entry =
    given.pendingEntry && isPending(given.pendingEntry) ? given.pendingEntry : undefined;
  const pending = isRestricted ? entry : undefined;
  const isRounded = takesWholeAmounts(kind);
  const inForce = each((field) => limits[field]?.toFixed() ?? "");
  const expected = each((field) => {
    if (pending?.period === field) return pending.amount.toFixed();
    return (isRounded ? limits[field]?.ceil().toFixed() : inForce[field]) ?? "";
  });
  const texts = each((field) => state.typed[field] ?? expected[field]);
  const selectedPeriod = state.period ?? pending?.period ?? findPeriod(kind, expected);
  const showsOne = usesPeriodSelection(kind);
  const { values } = limitKindConfigFlag(kind);
  const shown = showsOne ? [selectedPeriod] : limitFields.filter((field) => values[field].enabled);
  const isLenient =
    !isRestricted && hasLenientLimits() && limitPeriods.some((period) => texts[period] !== "");

  const isTouched = (field: LimitFieldName) => texts[field] !== expected[field];
  // A cleared field removes the limit, unless the form shows one period at a time.
  const isWrong = (field: LimitFieldName) => {
    if (!isTouched(field)) return false;
    if (texts[field].trim() === "" ? showsOne : !isPossible(texts[field])) return true;
    return !isLenient && state.errors[field] === true;
  };
  const write = (field: LimitFieldName) => readTypedAmount(texts[field])?.toFixed() ?? "";
  return {
    texts,
    amounts: Object.fromEntries(limitFields.map((field) => [field, readTypedAmount(texts[field])])),
    selectedPeriod,
    shown,
    pending: pending?.period === selectedPeriod ? pending : undefined,
    isLenient,
    canSubmit: isRestricted
      ? isLimitAmountValid(kind, { texts, expected, selectedPeriod, pending, isWrong })
      : shown.some(isTouched) && !shown.some(isWrong),
    submitted: each((field) => {
      if (isRestricted) return field === selectedPeriod ? write(field) : "";
      return shown.includes(field) && isTouched(field) ? write(field) : inForce[field];
    }),
  };
}

/** Whether the text is an amount that a limit can have. */
const isPossible = (text: string) => readTypedAmount(text)?.isNegative() === false;

/** The longest period that has a limit. */
function findPeriod(kind: LimitKind, texts: Texts): DepositLimitPeriod {
  const offered = limitPeriodsFor(kind);
  return offered.findLast((period) => texts[period] !== "") ?? offered[0] ?? "daily";
}

interface RestrictedForm {
  readonly texts: Texts;
  readonly expected: Texts;
  readonly selectedPeriod: DepositLimitPeriod;
  readonly pending?: DepositLimitEntry;
  readonly isWrong: (field: LimitFieldName) => boolean;
}

/**
 * Whether the limit for the selected period is valid, and would change anything. It removes the other
 * periods' limits.
 */
export function isLimitAmountValid(kind: LimitKind, form: RestrictedForm): boolean {
  const { texts, expected, selectedPeriod, pending, isWrong } = form;
  const amount = readTypedAmount(texts[selectedPeriod]);
  if (!amount || amount.isNegative() || isWrong(selectedPeriod)) return false;
  const isNew = limitPeriods.some((period) => {
    // Once in force, a pending limit replaces those for the other periods.
    const isKnown = pending === undefined || pending.period === period;
    const stored = isKnown ? readTypedAmount(expected[period]) : undefined;
    const next = period === selectedPeriod ? amount : undefined;
    return !(stored && next ? stored.eq(next) : stored === next);
  });
  return isNew && isLimitEditable(kind, selectedPeriod);
}
