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
  /** What the whole bet brings; nothing while nobody buys it. */
  readonly offer: Decimal | undefined;
  readonly choice: CashOutChoice;
  readonly onChosen: (choice: CashOutChoice) => void;
  /** The part, as it's typed. */
  readonly amount: string;
  readonly onAmountChanged: (amount: string) => void;
  readonly isEnabled: boolean;
}

/** How much of a bet the player sells. */
export function CashOutChoiceSelector(props: Props) {
  const { offer, choice, onChosen, amount, onAmountChanged, isEnabled } = props;
  const { divider: borderColor } = useAppTheme();
  const isPartial = choice === "part";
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

const styles = StyleSheet.create({
  field: { paddingHorizontal: 8, paddingBottom: 12, borderBottomWidth: 1 },
});
