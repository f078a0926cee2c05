import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import { type Amount, readAmount } from "@/core/formats/readAmount";
import { translate } from "@/core/localization/translate";
import { AppText } from "../text/AppText";
import { DudInputFieldWidget } from "./DudInputFieldWidget";
import { FieldLabel } from "./FieldLabel";
import { type AmountBounds, findBrokenBound } from "./findBrokenBound";
import { QuickAmounts } from "./QuickAmounts";

interface Props extends AmountBounds {
  readonly label: string;
  /** What stands above says it already: only screen readers hear it. */
  readonly hidesLabel?: boolean;
  readonly autoFocus?: boolean;
  readonly value: string;
  readonly onChanged: (text: string) => void;
  /** Why a bound is where it is: said in the place of the broken one. */
  readonly errorText?: string;
  /** Each sets the amount. */
  readonly quickAmounts?: readonly Amount[];
  /** Gets what is set so, and "" when it's cleared, where the form tells it from what is typed. */
  readonly onQuickAmount?: (text: string) => void;
  /** One more button empties the field. */
  readonly hasClearButton?: boolean;
  readonly minimumTestID?: string;
  readonly maximumTestID?: string;
}

/**
 * The amount of a payment, with its bounds below. A broken one turns red: no other error appears.
 * `findBrokenBound` tells the form whether the amount can be sent.
 */
export function AmountField(props: Props) {
  const { label, value, onChanged, minimum, maximum, quickAmounts = [], hasClearButton } = props;
  const { errorText } = props;
  const [isTyping, setTyping] = useState(false);
  const broken = value === "" ? undefined : findBrokenBound(value, { minimum, maximum });
  // Whoever types 50 is at 5 first.
  const shown = broken === "minimum" && isTyping ? undefined : broken;
  // "Min. 10, Max. 0": where nothing can be paid, the most says nothing until someone tries.
  const isPayable = !readAmount(maximum)?.lt(readAmount(minimum) ?? 0);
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
      <View style={styles.bounds}>
        <Bound
          kind="minimum"
          amount={minimum}
          isBroken={shown === "minimum"}
          errorText={errorText}
          testID={props.minimumTestID}
        />
        <Bound
          kind="maximum"
          amount={isPayable || shown === "maximum" ? maximum : undefined}
          isBroken={shown === "maximum"}
          errorText={errorText}
          testID={props.maximumTestID}
        />
      </View>
      {quickAmounts.length > 0 && (
        <QuickAmounts
          amounts={quickAmounts}
          value={value}
          onChosen={props.onQuickAmount ?? onChanged}
          hasClearButton={hasClearButton}
        />
      )}
    </View>
  );
}

interface BoundProps {
  readonly kind: keyof AmountBounds;
  readonly amount: Amount | undefined;
  readonly isBroken: boolean;
  readonly errorText: string | undefined;
  readonly testID?: string;
}

const boundTexts = { minimum: "AMOUNT.MINIMUM", maximum: "AMOUNT.MAXIMUM" };

function Bound({ kind, amount, isBroken, errorText, testID }: BoundProps) {
  // An empty one holds the place of the other.
  if (amount === undefined) return <View />;
  return (
    <AppText
      // Screen readers tell of an alert when it comes.
      key={String(isBroken)}
      role={isBroken ? "alert" : undefined}
      size="caption"
      color={isBroken ? "fieldErrorText" : "textSecondary"}
      testID={testID}
    >
      {(isBroken && errorText) ||
        translate(boundTexts[kind], { amount: appendCurrencySymbol(formatAmount(amount)) })}
    </AppText>
  );
}

const styles = StyleSheet.create({
  bounds: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    columnGap: 8,
    marginTop: 4,
    paddingHorizontal: 8,
  },
});
