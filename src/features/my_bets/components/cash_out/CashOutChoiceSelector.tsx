import type { Decimal } from "decimal.js";
import { Keyboard, StyleSheet, View } from "react-native";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AmountField } from "@/ui_kit/fields/AmountField";
import { ChoiceRow } from "@/ui_kit/rows/ChoiceRow";
import { smallestAmount } from "../../cash_out/ruleBounds";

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
  return (
    <View role="radiogroup">
      <ChoiceRow
        title={translate("COUPON.CASH_OUT.FULL_CASH_OUT")}
        value={
          offer ? appendCurrencySymbol(formatAmount(offer)) : translate("COUPON.CASH_OUT.NO_OFFER")
        }
        valueColor={offer ? undefined : "textSecondary"}
        isChosen={!isPartial}
        isEnabled={isEnabled}
        onChoose={() => {
          Keyboard.dismiss();
          onChosen("all");
        }}
      />
      <ChoiceRow
        title={translate("COUPON.CASH_OUT.PARTIAL_CASH_OUT")}
        isChosen={isPartial}
        isEnabled={isEnabled}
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
            minimum={smallestAmount}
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
