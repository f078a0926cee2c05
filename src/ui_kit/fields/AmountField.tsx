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
  /** What stands above says it already: only screen readers hear it. */
  readonly hidesLabel?: boolean;
  readonly autoFocus?: boolean;
  readonly value: string;
  readonly onChanged: (text: string) => void;
  /** Each sets the amount. */
  readonly quickAmounts?: readonly Amount[];
  /** Of these, what lies beyond can only fail. */
  readonly quickBounds?: AmountBounds;
  /** Gets what is set so, and "" when it's cleared, where the form tells it from what is typed. */
  readonly onQuickAmount?: (text: string) => void;
  /** One more button empties the field. */
  readonly hasClearButton?: boolean;
}

/**
 * The amount of a payment, with its bounds below. A broken one turns red: no other error appears.
 * `findBrokenBound` tells the form whether the amount can be sent.
 */
export function AmountField(props: Props) {
  const { label, value, onChanged, minimum, maximum, quickAmounts = [], hasClearButton } = props;
  const [isTyping, setTyping] = useState(false);
  const broken = value === "" ? undefined : findBrokenBound(value, { minimum, maximum });
  // Whoever types 50 is at 5 first.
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
