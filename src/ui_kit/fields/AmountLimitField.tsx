/*
 * Renders the input for a limit and decides which error, if any, it shows. Each edit runs through
 * the formatters and reaches `change`, which hands out the text, has `findError` judge it and then
 * hands out the number. The text belongs to the parent; the field's own state is the current
 * error, which goes back into `findError` so that an unfinished amount can keep it. An effect
 * judges the text again when the bounds change, but not on mount, so a starting value shows no
 * error at first.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import {
  decimalCommaToPointFormatter,
  decimalsInputFormatter,
  type InputFormatter,
} from "@/core/formats/amountInputFormatters";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { currencyDecimals, smallestAmount } from "@/core/formats/currencyDecimals";
import { currencySymbol } from "@/core/formats/currencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import { translate } from "@/core/localization/translate";
import { AppText } from "../text/AppText";
import { CustomTextField } from "./CustomTextField";
import { type LimitKey, limitTranslationPrefix } from "./limitTranslationPrefix";
import { moneyInputFormatter } from "./stakeInputFormatter";

interface Props {
  readonly limit: LimitKey;
  readonly value: string;
  readonly onTextChanged: (text: string) => void;
  /** Gets the parsed amount; 0 if the text isn't a number. */
  readonly onChanged?: (amount: number) => void;
  readonly onValidityChanged?: (hasError: boolean) => void;
  readonly label?: string;
  /**
   * An amount below this gets the same error as one above `maximum`. One that reaches it but stays
   * below `partnerMinimum` gets an error of its own.
   */
  readonly minimum: number;
  readonly partnerMinimum: number;
  readonly maximum?: number;
  /** The part of the limit that is left, shown below the field. */
  readonly remaining?: number;
  /** Replaces the default error for an amount out of bounds. */
  readonly errorText?: string;
  readonly isEnabled?: boolean;
  /**
   * Affects the display only: the text is still checked and `onValidityChanged` still called.
   */
  readonly hidesErrors?: boolean;
  readonly wholeAmountsOnly?: boolean;
  /**
   * Zero is compared with `minimum` first, so this can't admit it if `minimum` is above 0.
   */
  readonly allowsZero?: boolean;
  /** Allows an empty field: no limit. */
  readonly isOptional?: boolean;
  /**
   * Run last, on text that the field's own formatters have already changed.
   */
  readonly formatters?: readonly InputFormatter[];
  readonly testID?: string;
}

/**
 * The last two names are also the ends of text keys, built in `describeError`.
 */
type LimitError = "EMPTIED" | "MIN_PARTNER_LIMIT" | "EXCEED_REMAINING";

const digitsOf = (text: string) => text.replace(/\D/g, "");

/**
 * Reads pasted amounts, such as "1.234.50" or "500 €". What can be typed stays as it is: otherwise, "1000"
 * would become "0" once its first digit is deleted.
 */
const readPasted =
  (isWhole: boolean): InputFormatter =>
  (before, after) => {
    // Unfinished text such as "12." or "." has to pass too, or nobody could type on to "12.5".
    if (/^\d*\.?\d*$/.test(after.text)) return after;
    const { text, caret } = moneyInputFormatter()(before, after);
    // "1.234.567" is read as 1.23, and "Rs.500" as 0.50.
    if (text === "" || digitsOf(text) !== digitsOf(after.text)) return before;
    // Decimals are cut after the digits are compared: "1.234.50" becomes "1234.50" and then
    // "1234", which would no longer match the pasted digits.
    return { text: isWhole ? text.replace(/\..*/, "") : text, caret };
  };

/**
 * An empty text and a lone "." both give 0, so callers that care about an empty field must look at
 * the text.
 */
const readNumber = (text: string) => Number(text) || 0;

/** Without decimals for whole amounts. */
const formatLimit = (amount: number) =>
  appendCurrencySymbol(
    formatAmount(amount, { decimals: Number.isInteger(amount) ? 0 : undefined }),
  );

/**
 * The first match wins, so the order matters. With a `minimum` of 0, a `partnerMinimum` of 5 and a
 * `maximum` of 100, "150" is EXCEED_REMAINING, "3" is MIN_PARTNER_LIMIT and "5" has no error.
 */
function findError(props: Props, text: string, shown?: LimitError): LimitError | undefined {
  const { minimum, partnerMinimum, maximum = Number.POSITIVE_INFINITY, allowsZero } = props;
  const amount = readNumber(text);
  if (text === "") return props.isOptional ? undefined : "EMPTIED";
  if (amount > maximum || amount < minimum) return "EXCEED_REMAINING";
  // A typed "0" is a valid limit, not a missing one.
  if (amount === 0 && (allowsZero || partnerMinimum === 0)) return undefined;
  // Probably still typing, as in "0.0": keep the current error state.
  if (smallestAmount().times(10).gt(amount)) return allowsZero ? "EXCEED_REMAINING" : shown;
  return amount < partnerMinimum ? "MIN_PARTNER_LIMIT" : undefined;
}

/** The input for a limit that players set for themselves, such as on deposits. */
export function AmountLimitField(props: Props) {
  const { value, minimum, partnerMinimum, maximum, remaining, isEnabled = true } = props;
  const { formatters = [], wholeAmountsOnly = false, hidesErrors } = props;
  const [error, setError] = useState<LimitError>();

  // Reports to the parent only when the kind of error changes. A disabled field keeps the error it
  // had.
  const validate = (text: string) => {
    if (!isEnabled) return;
    const next = findError(props, text, error);
    if (next === error) return;
    setError(next);
    props.onValidityChanged?.(next !== undefined);
  };

  const change = (text: string) => {
    props.onTextChanged(text);
    validate(text);
    props.onChanged?.(readNumber(text));
  };

  // One string, so that the effect compares the bounds by value and runs once even if several
  // change together.
  const bounds = `${minimum} ${partnerMinimum} ${maximum}`;
  const checkedBounds = useRef(bounds);
  // Reads the latest text and error without making them dependencies, since `change` already
  // checks what is typed. With "50" in the field, a maximum that falls from 100 to 40 brings up
  // the error.
  const onBoundsChanged = useEffectEvent(() => {
    const exceeds = maximum !== undefined && readNumber(value) > maximum;
    if (value !== "" && exceeds !== (error !== undefined)) validate(value);
  });
  useEffect(() => {
    // On mount the ref already equals `bounds`, which is what skips the first check.
    if (checkedBounds.current !== bounds) onBoundsChanged();
    checkedBounds.current = bounds;
  }, [bounds]);

  // Only called while there is an error; otherwise the key would end in "undefined".
  const describeError = () => {
    if (error === "EMPTIED") return translate("USER.USER_PAGE.DEPOSIT_LIMITS.TAB.LIMIT.EMPTIED");
    if (error === "EXCEED_REMAINING" && props.errorText) return props.errorText;
    return translate(`${limitTranslationPrefix(props.limit)}.ERROR.${error}`, {
      amount: formatLimit(Math.max(minimum, partnerMinimum)),
      currency: currencySymbol(),
    });
  };
  return (
    <CustomTextField
      label={props.label}
      testID={props.testID}
      value={value}
      onChanged={change}
      hint={wholeAmountsOnly ? "0" : "0.00"}
      maxLength={100}
      inputMode="decimal"
      formatters={[
        decimalCommaToPointFormatter,
        readPasted(wholeAmountsOnly),
        ...(wholeAmountsOnly ? [] : [decimalsInputFormatter(currencyDecimals())]),
        ...formatters,
      ]}
      isEnabled={isEnabled}
      isValid={!isEnabled || hidesErrors || !error}
      errorText={error && describeError()}
      prefix={
        <View style={styles.symbol}>
          <AppText size="title" color="textSecondary" maxFontSizeMultiplier={1.2}>
            {currencySymbol()}
          </AppText>
        </View>
      }
      below={
        remaining !== undefined && (
          <AppText size="small" weight={600} color="textSecondary" style={styles.remaining}>
            {translate("USER.USER_PAGE.DEPOSIT_LIMITS.TAB.LIMIT.REMAINING")}{" "}
            {formatLimit(remaining)}
          </AppText>
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  symbol: { paddingStart: 8 },
  remaining: { paddingTop: 3, paddingHorizontal: 8 },
});
