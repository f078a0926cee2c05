import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { brandValues } from "@/core/brand/brandValues";
import { shownDecimals } from "@/core/formats/currencyDecimals";
import { currencySymbol } from "@/core/formats/currencySymbol";
import { groupThousands, nonBreakingSpace } from "@/core/formats/groupThousands";
import { type Amount, readAmount } from "@/core/formats/readAmount";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import type { ColorRole } from "@/core/theme/colorRoles";
import type { FontWeight, TextSize } from "@/core/theme/typography";
import { AppText } from "./AppText";
import { RollingDigits } from "./RollingDigits";
import { useLeftToRight } from "./useLeftToRight";

interface Props {
  readonly value: Amount | null | undefined;
  /** A currency code; leave it out for what isn't money. */
  readonly currency?: string;
  /** By default as many as the amount has, but at least two, and no more than the currency has. */
  readonly decimals?: number;
  /** Hides the decimals. They still count for the value. */
  readonly integerOnly?: boolean;
  readonly minIntegerDigits?: number;
  /** Duration of the animation in ms. */
  readonly duration?: number;
  readonly size?: TextSize;
  readonly weight?: FontWeight;
  readonly color?: ColorRole;
  readonly testID?: string;
}

interface Shown {
  readonly digits: string;
  readonly decimals: number;
  /** The previous digits, while the animation runs. */
  readonly former?: string;
}

/** An amount whose digits roll to their new values when it changes. */
export function AmountText(props: Props) {
  const { value, currency, integerOnly = false, minIntegerDigits = 1 } = props;
  const { duration = 300, testID, size, weight, color } = props;
  const isReduced = useReducedMotion();
  const leftToRight = useLeftToRight();
  const amount = readAmount(value);
  const { decimals = amount ? shownDecimals(amount, currency) : 0 } = props;
  const [wholeText = "", fraction] = amount?.abs().toFixed(decimals).split(".") ?? [];
  const whole = wholeText.padStart(minIntegerDigits, "0");
  const digits = whole + (integerOnly ? "" : (fraction ?? ""));

  const [last, setLast] = useState<Shown>({ digits, decimals });
  if (last.digits !== digits || last.decimals !== decimals) {
    // Only animates if both amounts have the same number of decimals.
    const isAlike = last.digits !== "" && digits !== "" && last.decimals === decimals;
    setLast({ digits, decimals, former: isAlike && !isReduced ? last.digits : undefined });
  }

  const isNegative = amount?.isNegative() && /[1-9]/.test(digits);
  const decimalPart =
    fraction === undefined || integerOnly ? "" : brandValues.decimalMark + fraction;
  const number = amount ? (isNegative ? "-" : "") + groupThousands(whole) + decimalPart : "---";
  const isCurrencyFirst = brandValues.currencySymbolFirst;
  const symbol = currency && currencySymbol(currency);
  const before = symbol && isCurrencyFirst ? symbol + nonBreakingSpace : "";
  const after = symbol && !isCurrencyFirst ? nonBreakingSpace + symbol : "";
  const { former } = last;
  return (
    <View>
      <AppText
        size={size}
        weight={weight}
        color={color}
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        testID={testID}
        style={former !== undefined && styles.hidden}
      >
        {leftToRight(before + number + after)}
      </AppText>
      {former !== undefined && (
        <RollingDigits
          key={digits}
          size={size}
          weight={weight}
          color={color}
          before={before}
          number={number}
          after={after}
          from={former}
          to={digits}
          duration={duration}
          onEnd={() => setLast({ digits, decimals })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ hidden: { opacity: 0 } });
