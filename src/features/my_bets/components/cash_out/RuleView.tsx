/*
 * Loads the rule of one bet through AutoCashOutController and shows its amounts, with a retry if
 * loading fails. The controller holds a single current rule rather than one per bet, so this view
 * requests it on mounting and resets it on leaving. Cancelling goes through a question first; once
 * confirmed, the controller gets the bet's ID and the onCancelled callback.
 */
import { useEffect } from "react";
import { ScrollView, StyleSheet } from "react-native";
import type { DudRecord } from "@/core/bets/DudRecord";
import { showAlert } from "@/core/feedback/showAlert";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import type { Amount } from "@/core/formats/readAmount";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { ListRow } from "@/ui_kit/rows/ListRow";
import { RowValue } from "@/ui_kit/rows/RowValue";
import { AutoCashoutSkeleton } from "@/ui_kit/skeletons/bettingSkeletons";
import { SectionContent } from "@/ui_kit/states/SectionContent";
import { AutoCashOutController, type AutoCashOutRule } from "../../cash_out/AutoCashOutController";
import { CashOutHint } from "./CashOutHint";

interface Props {
  /**
   * Only the bet's ID is used here. The amounts shown come from the loaded rule, not from this
   * record.
   */
  readonly bet: DudRecord;
  readonly onCancelled: () => void;
}

/** The bet's auto cash-out rule, with a button to cancel it. */
export function RuleView({ bet, onCancelled }: Props) {
  const rules = useController(AutoCashOutController);
  // Status and value are selected separately: the status drives the loading and error states,
  // while a missing value makes the section count as empty.
  const status = useController(AutoCashOutController, ({ rule }) => rule.status);
  const rule = useController(AutoCashOutController, ({ rule }) => rule.value);
  const isBusy = useController(AutoCashOutController, (it) => it.isChanging(bet.id));
  useEffect(() => {
    rules.getAutoCashOut(bet.id);
    // React runs this before the effect for another bet, and on unmounting. Without it, the rule
    // of the previous bet would still be in the controller when the next view opens.
    return () => rules.resetAutoCashOut();
  }, [rules, bet.id]);
  return (
    <>
      <ScrollView style={styles.page}>
        <SectionContent
          status={status}
          isEmpty={!rule}
          skeleton={<AutoCashoutSkeleton />}
          errorText={translate("AUTO_CASHOUT.NOT_LOADED")}
          onRetry={() => rules.getAutoCashOut(bet.id)}
        >
          <ListRow title={translate("AUTO_CASHOUT.FULL_CASHOUT")}>
            <RowValue
              isStrong
              text={describe(rule?.minAmount)}
              testID={`AutoCashoutScreen_FULL_CASHOUT_${describe(rule?.minAmount)}`}
            />
          </ListRow>
          {rule?.partialAmount && (
            <ListRow title={translate("AUTO_CASHOUT.PARTIAL_CASHOUT")}>
              <RowValue
                isStrong
                text={describe(rule.partialAmount)}
                testID={`AutoCashoutScreen_PARTIAL_CASHOUT_${describe(rule.partialAmount)}`}
              />
            </ListRow>
          )}
        </SectionContent>
      </ScrollView>
      <PageFooter caption={<CashOutHint />}>
        <CustomButton
          style="grey"
          text={translate("AUTO_CASHOUT.CANCEL_RULE")}
          isLoading={isBusy}
          onTap={() => ask(rule, () => rules.cancelAutoCashOut(bet.id, onCancelled))}
        />
      </PageFooter>
    </>
  );
}

/**
 * An undefined amount skips formatAmount but still goes through appendCurrencySymbol. This matters
 * because the rows' texts are built before the rule has loaded.
 */
const describe = (amount: Amount | undefined) =>
  appendCurrencySymbol(amount === undefined ? undefined : formatAmount(amount));

/**
 * The default lets this be called while no rule is loaded; the amounts are then undefined.
 */
function ask({ minAmount, partialAmount }: AutoCashOutRule = {}, onPressed: () => void) {
  // The amounts already carry their currency symbol from describe. For a rule without a part, the
  // second entry is undefined and is filtered out below, so the subtitle has one line instead of
  // two.
  const texts = [
    translate("AUTO_CASHOUT.CANCEL_FULL_DIALOG_BODY", {
      cashout: describe(minAmount),
      currencySymbol: "",
    }),
    partialAmount &&
      translate("AUTO_CASHOUT.CANCEL_PARTIAL_DIALOG_BODY", {
        partialCashout: describe(partialAmount),
        currencySymbol: "",
      }),
  ];
  // Only the destructive action has a callback. Closing the question leaves the rule as it is.
  showAlert(translate("AUTO_CASHOUT.CANCEL_QUESTION"), {
    subtitle: texts.filter(Boolean).join("\n"),
    primaryAction: {
      label: translate("AUTO_CASHOUT.CANCEL_RULE"),
      style: "destructive",
      onPressed,
    },
    lastAction: { label: translate("AUTO_CASHOUT.CLOSE"), style: "cancel" },
  });
}

const styles = StyleSheet.create({ page: { flex: 1 } });
