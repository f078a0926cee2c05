import type { ReactNode } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { brandValues } from "@/core/brand/brandValues";
import {
  decimalCommaToPointFormatter,
  type InputFormatter,
} from "@/core/formats/amountInputFormatters";
import { currencySymbol } from "@/core/formats/currencySymbol";
import { stakeDecimals } from "@/core/formats/stakeDecimals";
import type { ColorRole } from "@/core/theme/colorRoles";
import { AppText } from "../text/AppText";
import { CustomTextField, type CustomTextFieldProps } from "./CustomTextField";
import { PredefinedStakeTextField } from "./PredefinedStakeTextField";
import {
  longestAmount,
  moneyInputFormatter,
  numberInputFormatter,
  stakeInputFormatter,
} from "./stakeInputFormatter";
import { useTypedText } from "./useTypedText";

export type StakeInputKind =
  | "dudAmountInput"
  | "quickDudAmountInput"
  /** The price that the player asks for in a counter-offer. */
  | "counterOfferInput"
  /** An amount that isn't a stake. */
  | "payment";

interface Props extends Pick<CustomTextFieldProps, "autoFocus" | "onFocus" | "onBlur" | "testID"> {
  readonly kind: StakeInputKind;
  readonly value: string;
  readonly onChanged: (text: string) => void;
  readonly label: string;
  readonly hint?: string;
  readonly isValid?: boolean;
  readonly errorText?: string;
  /** How many bets the stake counts for. */
  readonly multiplier?: number;
  /** The player's usual stakes, shown while the field is focused. */
  readonly predefinedStakes?: ReactNode;
  /** Shown beside the box, such as "max. stake" or "same stake for all bets". */
  readonly buttons?: ReactNode;
}

const stakeFormatters = [decimalCommaToPointFormatter, stakeInputFormatter];

const formattersOf = {
  dudAmountInput: stakeFormatters,
  quickDudAmountInput: stakeFormatters,
  counterOfferInput: [decimalCommaToPointFormatter, numberInputFormatter],
  payment: [decimalCommaToPointFormatter, moneyInputFormatter()],
} satisfies Record<StakeInputKind, readonly InputFormatter[]>;

/** An amount input with its currency. */
export function DudInputFieldWidget(props: Props) {
  const { kind, label, hint, multiplier = 1, buttons } = props;
  const { testID = "DudInputFieldWidget_CustomTextFieldPredefine" } = props;
  const [text, type] = useTypedText(props.value, props.onChanged);
  const { currencySymbolBeforeStake: symbolFirst } = brandValues;
  const formatters = formattersOf[kind];
  const isWhole = formatters === stakeFormatters && stakeDecimals() === 0;
  const symbol = <Mark text={currencySymbol()} color="textSecondary" />;
  const factor = multiplier > 1 && <Mark text={`x${multiplier}`} color="inputText" />;
  // An empty view opposite the currency symbol, so that the amount is centred. Left out on the smallest
  // phones, which need the room for the hint.
  const blank = useWindowDimensions().width >= 360 && <View style={styles.mark} />;
  const field = {
    value: text,
    onChanged: type,
    isValid: props.isValid,
    errorText: props.errorText,
    hint,
    name: label,
    maxLength: longestAmount(),
    inputMode: isWhole ? "numeric" : "decimal",
    formatters,
    autoFocus: props.autoFocus,
    onFocus: props.onFocus,
    onBlur: props.onBlur,
  } as const;

  return (
    <View style={styles.row}>
      <View style={styles.field}>
        {kind === "counterOfferInput" ? (
          <CustomTextField
            {...field}
            isCentred
            weight={600}
            testID={`DudInputFieldWidget_CustomTextField_${hint}`}
          />
        ) : (
          <PredefinedStakeTextField
            {...field}
            testID={testID}
            predefinedStakes={props.predefinedStakes}
            prefix={symbolFirst ? symbol : blank}
            suffix={
              <>
                {factor}
                {symbolFirst ? !factor && blank : symbol}
              </>
            }
          />
        )}
      </View>
      {buttons}
    </View>
  );
}

function Mark({ text, color }: { readonly text: string; readonly color: ColorRole }) {
  return (
    <View style={styles.mark}>
      <AppText
        size="title"
        weight={600}
        color={color}
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
      >
        {text}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8 },
  field: { flex: 1 },
  // Symbols such as USDT are wider.
  mark: { minWidth: 40, paddingHorizontal: 8, alignItems: "center" },
});
