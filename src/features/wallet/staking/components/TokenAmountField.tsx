/*
 * Draws the amount field with its label, error text and a button that fills in the maximum. The
 * parent owns the text: typing and the button both report through `onChanged`, and the new value
 * comes back as a prop.
 */
import type { Decimal } from "decimal.js";
import { Keyboard, StyleSheet, View } from "react-native";
import { typedAmount } from "@/core/formats/typedAmount";
import { translate } from "@/core/localization/translate";
import { tokenCurrency } from "@/core/session/tokenCurrency";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { DudInputFieldWidget } from "@/ui_kit/fields/DudInputFieldWidget";
import { FieldLabel } from "@/ui_kit/fields/FieldLabel";
import { findBrokenBound } from "@/ui_kit/fields/findBrokenBound";

interface Props {
  readonly value: string;
  readonly onChanged: (text: string) => void;
  /**
   * Decided by the parent; it may be false for reasons that get no error text here.
   */
  readonly isValid: boolean;
  /** The amount that the button beside the field fills in. */
  readonly maximum: Decimal;
}

/** The field for the number of tokens to stake or unstake. */
export function TokenAmountField({ value, onChanged, isValid, maximum }: Props) {
  const label = translate("STAKE_AND_EARN.AMOUNT");
  // With a maximum of 50, "80" breaks the upper bound and gets the message about insufficient
  // funds. Other invalid texts only mark the field.
  const isTooMuch = findBrokenBound(value, { maximum }) === "maximum";
  const enterMaximum = () => {
    Keyboard.dismiss();
    // The field holds text, so the number is turned into text before it takes the same way as
    // typing.
    onChanged(typedAmount(maximum, tokenCurrency));
  };
  // An empty field isn't marked as wrong, whatever the parent says about its validity.
  return (
    <View style={styles.field}>
      <FieldLabel text={label} />
      <DudInputFieldWidget
        kind="payment"
        label={label}
        value={value}
        onChanged={onChanged}
        isValid={value === "" || isValid}
        errorText={isTooMuch ? translate("WALLET.TRANSFER.INSUFFICIENT_FUNDS") : undefined}
        buttons={
          <View style={styles.maximum}>
            <CustomButton
              style="grey"
              text={translate("STAKE_AND_EARN.MAX_DUD")}
              isEnabled={maximum.gt(0)}
              onTap={enterMaximum}
            />
          </View>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { paddingHorizontal: 8, paddingVertical: 8 },
  maximum: { width: 80 },
});
