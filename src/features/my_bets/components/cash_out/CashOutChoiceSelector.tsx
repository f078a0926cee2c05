/*
 * Offers two radio rows, for the whole bet or a part of it, and an amount field beneath the second
 * while it is chosen. The component keeps no state: the choice and the typed amount belong to the
 * parent, which gets changes through the callbacks and must pass them back for the view to follow.
 * The typed text can therefore outlast the field when the player switches rows.
 */
import type { Decimal } from "decimal.js";
import { Keyboard, StyleSheet, View } from "react-native";
import { smallestAmount } from "@/core/formats/currencyDecimals";
import { formatMoney } from "@/core/formats/formatMoney";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AmountField } from "@/ui_kit/fields/AmountField";
import { ChoiceRow } from "@/ui_kit/rows/ChoiceRow";

export type CashOutChoice = "all" | "part";

interface Props {
  /** The offer for the whole bet; `undefined` if there is none. */
  readonly offer: Decimal | undefined;
  readonly choice: CashOutChoice;
  readonly onChosen: (choice: CashOutChoice) => void;
  /** The amount to cash out in part, as typed. */
  readonly amount: string;
  readonly onAmountChanged: (amount: string) => void;
  readonly isEnabled: boolean;
}

/** The choice between cashing out the whole bet or a part of it. */
export function CashOutChoiceSelector(props: Props) {
  const { offer, choice, onChosen, amount, onAmountChanged, isEnabled } = props;
  const { divider: borderColor } = useAppTheme();
  const isPartial = choice === "part";
  // Collects the props that both rows share. The `testID` contains the translated title and the
  // chosen state, so a row's id changes once it is chosen.
  const row = (name: string, isChosen: boolean) => {
    const title = translate(`COUPON.CASH_OUT.${name}`);
    const testID = `CashOutSheet_${title}_(isSelected=${isChosen})`;
    return { title, isChosen, isEnabled, testID };
  };
  return (
    <View role="radiogroup">
      <ChoiceRow
        {...row("FULL_CASH_OUT", !isPartial)}
        value={offer ? formatMoney(offer) : translate("COUPON.CASH_OUT.NO_OFFER")}
        valueColor={offer ? undefined : "textSecondary"}
        onChoose={() => {
          // The amount field opens the keyboard through `autoFocus` and goes away when the parent
          // switches to "all", so the keyboard is closed first.
          Keyboard.dismiss();
          onChosen("all");
        }}
      />
      <ChoiceRow
        {...row("PARTIAL_CASH_OUT", isPartial)}
        isLast={isPartial}
        onChoose={() => onChosen("part")}
      />
      {isPartial && (
        <View style={[styles.field, { borderColor }]}>
          <AmountField
            autoFocus
            hidesLabel
            label={translate("COUPON.CASH_OUT.AMOUNT_HINT")}
            value={amount}
            onChanged={onAmountChanged}
            minimum={smallestAmount()}
            maximum={offer}
          />
        </View>
      )}
    </View>
  );
}

/**
 * While the field is shown, the partial row isn't the end of the group, and this block draws the
 * bottom border below the field.
 */
const styles = StyleSheet.create({
  field: { paddingHorizontal: 8, paddingBottom: 12, borderBottomWidth: 1 },
});
