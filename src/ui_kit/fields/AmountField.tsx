import { useState } from "react";
import { View } from "react-native";
import type { Amount } from "@/core/formats/readAmount";
import { AmountBoundsRow, type AmountBoundTexts } from "./AmountBoundsRow";
import { DudInputFieldWidget } from "./DudInputFieldWidget";
import { FieldLabel } from "./FieldLabel";
import { type AmountBounds, findBrokenBound } from "./findBrokenBound";
import { QuickAmounts } from "./QuickAmounts";

interface Props extends AmountBounds, AmountBoundTexts {
  readonly label: string;
  /** Only screen readers get the label, since the page already shows it above. */
  readonly hidesLabel?: boolean;
  readonly autoFocus?: boolean;
  readonly value: string;
  readonly onChanged: (text: string) => void;
  /** Buttons that set the amount. */
  readonly quickAmounts?: readonly Amount[];
  /** Bounds for the quick amounts: those outside are paler, since they'd fail. */
  readonly quickBounds?: AmountBounds;
  /**
   * Called with an amount set by a button, or "" when cleared, for forms that treat it differently from
   * a typed one.
   */
  readonly onQuickAmount?: (text: string) => void;
  /** Adds a button that clears the field. */
  readonly hasClearButton?: boolean;
}

/**
 * The input for a payment's amount, with its bounds below. A broken bound turns red, or `errorText`
 * replaces it. The form itself calls `findBrokenBound` to check whether the amount can be sent.
 */
export function AmountField(props: Props) {
  const { label, value, onChanged, minimum, maximum, quickAmounts = [], hasClearButton } = props;
  const [isTyping, setTyping] = useState(false);
  const broken = value === "" ? undefined : findBrokenBound(value, { minimum, maximum });
  // No error for an amount too low while typing: on the way to 50, it's 5 first.
  const shown = broken === "minimum" && isTyping ? undefined : broken;
  return (
    <View>
      {!props.hidesLabel && <FieldLabel text={label} />}
      <DudInputFieldWidget
        kind="payment"
        label={label}
        autoFocus={props.autoFocus}
        value={value}
        onChanged={onChanged}
        isValid={!shown}
        onFocus={() => setTyping(true)}
        onBlur={() => setTyping(false)}
      />
      <AmountBoundsRow
        {...{ minimum, maximum }}
        broken={shown}
        errorText={props.errorText}
        minimumText={props.minimumText}
        maximumText={props.maximumText}
        minimumTestID={props.minimumTestID}
        maximumTestID={props.maximumTestID}
      />
      {quickAmounts.length > 0 && (
        <QuickAmounts
          amounts={quickAmounts}
          value={value}
          bounds={props.quickBounds}
          onChosen={props.onQuickAmount ?? onChanged}
          hasClearButton={hasClearButton}
        />
      )}
    </View>
  );
}
