/*
 * Collects a minimum offer and, if wanted, a part to sell, and hands both to
 * AutoCashOutController. The fields keep their text as typed; limits and validity are worked out
 * again on each render, so no separate state can fall out of step with the text. The part's
 * section opens once the minimum is valid, and the button needs a current offer as well as valid
 * amounts. While the controller is changing this bet's rule, the button shows that it's loading.
 */
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import type { DudRecord } from "@/core/bets/DudRecord";
import { smallestAmount } from "@/core/formats/currencyDecimals";
import { readAmount } from "@/core/formats/readAmount";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomCheckBox } from "@/ui_kit/choices/CustomCheckBox";
import { AmountField } from "@/ui_kit/fields/AmountField";
import { findBrokenBound } from "@/ui_kit/fields/findBrokenBound";
import { useKeyboardAwareScroll } from "@/ui_kit/fields/useKeyboardAwareScroll";
import { ExpandCollapse } from "@/ui_kit/frames/ExpandCollapse";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AutoCashOutController } from "../../cash_out/AutoCashOutController";
import { ruleBounds } from "../../cash_out/ruleBounds";
import { CashOutHint } from "./CashOutHint";

interface Props {
  readonly bet: DudRecord;
}

/** The form for an auto cash-out rule: the minimum offer, and the part to sell. */
export function RuleForm({ bet }: Props) {
  const rules = useController(AutoCashOutController);
  const isBusy = useController(AutoCashOutController, (it) => it.isChanging(bet.id));
  const form = useKeyboardAwareScroll();
  const [minimum, setMinimum] = useState("");
  const [isPartial, setPartial] = useState(false);
  const [part, setPart] = useState("");
  const bounds = ruleBounds(bet);
  // The part can't exceed the typed minimum. With a minimum of 20 in a currency with two decimals,
  // 0.01 to 20 is valid and 20.01 isn't. Changing the minimum therefore checks the part again,
  // without the part being touched.
  const partBounds = { minimum: smallestAmount(), maximum: readAmount(minimum) };
  const broken = findBrokenBound(minimum, bounds);
  // If the minimum becomes invalid, the section below collapses, but the checkbox and the part
  // keep their values and come back with a valid minimum.
  const isMinimumValid = !broken;
  // Without a current offer, the player might set a minimum below the next offer, and the rule would
  // sell the bet at once.
  const hasOffer = bet.cashOut?.gt(0) === true;
  // Shown in place of the usual text about the minimum, and as the error if the typed amount is
  // too low. A missing offer and an offer of zero are treated alike. An amount above the maximum
  // doesn't get this error.
  const noOffer = hasOffer ? undefined : translate("COUPON.CASH_OUT.NO_OFFER");
  // The part counts only while the checkbox is ticked; otherwise its text can't block the button.
  const isPartValid = !isPartial || !findBrokenBound(part, partBounds);
  // Reads the amounts from the current text. Without the checkbox the part is passed as undefined,
  // which makes it a rule without a partial amount.
  const create = () =>
    rules.setAutoCashOut(bet.id, {
      minAmount: readAmount(minimum),
      partialAmount: isPartial ? readAmount(part) : undefined,
    });
  return (
    <>
      <ScrollView
        {...form}
        style={styles.page}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <AmountField
          label={translate("AUTO_CASHOUT.FULL_CASHOUT")}
          value={minimum}
          onChanged={setMinimum}
          {...bounds}
          minimumText={noOffer}
          errorText={broken === "minimum" ? noOffer : undefined}
          minimumTestID="AutoCashoutScreen_FullCashOut_MinAmountValue"
        />
        <ExpandCollapse isOpen={isMinimumValid}>
          <View style={styles.part}>
            <View style={styles.choice}>
              <CustomCheckBox
                label={translate("AUTO_CASHOUT.PARTIAL_CASHOUT")}
                isSelected={isPartial}
                onChanged={(isPartial) => {
                  // Ticking or unticking puts the part back to its initial value, so an amount
                  // typed earlier doesn't return when the box is ticked again.
                  setPart("");
                  setPartial(isPartial);
                }}
                testID="AutoCashoutScreen_CustomCheckBox"
                labelTestID={`AutoCashoutScreen_PARTIAL_CASHOUT_(isEnabled=${isPartial})`}
              />
            </View>
            {isPartial && (
              <AmountField
                autoFocus
                label={translate("AUTO_CASHOUT.PARTIAL_CASHOUT_HINT")}
                value={part}
                onChanged={setPart}
                {...partBounds}
                minimumTestID="AutoCashoutScreen_PartialCashOut_MinAmountValue"
              />
            )}
          </View>
        </ExpandCollapse>
      </ScrollView>
      <PageFooter caption={<CashOutHint />}>
        <CustomButton
          style="secondary"
          text={translate("AUTO_CASHOUT.CREATE_RULE")}
          isEnabled={hasOffer && isMinimumValid && isPartValid}
          isLoading={isBusy}
          onTap={create}
        />
      </PageFooter>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingHorizontal: 8, paddingTop: 16, paddingBottom: 12 },
  part: { gap: 20, paddingTop: 20 },
  choice: { paddingHorizontal: 8 },
});
