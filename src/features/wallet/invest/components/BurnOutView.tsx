/*
 * Lets the player sell back all of an investment or a typed part of it. The view creates one
 * InvestmentBurnOutController and draws its mode, text and amount: the choice rows call setMode,
 * the field calls onAmountChanged, and both notify the view of the new values. The button calls
 * burnOut there, which passes the sale on to InvestBookController. While that one reports the
 * investment as busy, the choices and the field are disabled.
 */
import { useState } from "react";
import { Keyboard, ScrollView, StyleSheet, View } from "react-native";
import { decimalCommaToPointFormatter } from "@/core/formats/amountInputFormatters";
import { currencySymbol } from "@/core/formats/currencySymbol";
import { formatExactly } from "@/core/formats/formatExactly";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { PageHeader } from "@/page_frame/PageHeader";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { longestAmount, moneyInputFormatter } from "@/ui_kit/fields/stakeInputFormatter";
import { useKeyboardAwareScroll } from "@/ui_kit/fields/useKeyboardAwareScroll";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AmountRow } from "@/ui_kit/rows/AmountRow";
import { ChoiceRow } from "@/ui_kit/rows/ChoiceRow";
import { AppText } from "@/ui_kit/text/AppText";
import { InvestBookController } from "../InvestBookController";
import { InvestmentBurnOutController } from "../InvestmentBurnOutController";
import type { InvestmentItem } from "../InvestmentItem";
import { formatInvestment } from "./formatInvestment";

interface Props {
  /**
   * Should stay the same while the view is mounted, since the sale keeps the one it was created
   * with.
   */
  readonly investment: InvestmentItem;
  /** Called after the sale. */
  readonly onDone: () => void;
}

/**
 * The values fill in placeholders of the translation, such as the fee and the amount in FEE_NOTE.
 */
const textOf = (name: string, values?: Record<string, string>) =>
  translate(`INVEST_BOOK.BURN_OUT_BOTTOM_SHEET.${name}`, values);

/** Where the player sells an investment back, or a part of it. */
export function BurnOutView({ investment, onDone }: Props) {
  const investBook = useController(InvestBookController);
  const isBusy = useController(InvestBookController, (it) => it.isBurningOut(investment));
  // State keeps the first controller for as long as the view is mounted. Creating one on each
  // render would lose the chosen mode and the typed amount.
  const [sale] = useState(() => new InvestmentBurnOutController(investBook, investment));
  const mode = useNotifier(sale, (it) => it.mode);
  // The field shows this text, not the amount, so that typing isn't reformatted. The two change
  // together: with a total of 50, typing 80 sets the amount to 50 and replaces the text with the
  // written total, while typing 20 leaves the text as it is.
  const text = useNotifier(sale, (it) => it.text);
  // The net payout below has no subscription of its own. It is computed from this amount and the
  // fixed fee, so watching the amount is enough to keep it current. For 200 at a fee of 5 percent,
  // it is 200 - 200 × 5 / 100 = 190.
  const amount = useNotifier(sale, (it) => it.amount);
  const form = useKeyboardAwareScroll();
  const { total, currency, serviceFee } = investment;
  const format = (value: typeof total) => formatInvestment(value, currency);
  // The fee is a percentage, so it is written without the currency, unlike the sums around it.
  const fee = `${formatExactly(serviceFee)}%`;
  // In full mode the amount equals the total from the start, so the button can be used at once.
  // Switching to a part sets it to 0, which disables the button and hides the breakdown until an
  // amount above 0 is typed.
  const isPartial = mode === "partialBurnOut";
  const label = textOf("AMOUNT_INPUT_HINT");
  // The controller checks the amount again and does nothing unless it is above 0 and at most the
  // total, so onDone isn't passed on for an invalid sale.
  const sell = () => {
    Keyboard.dismiss();
    sale.burnOut(onDone);
  };
  return (
    <View style={styles.sheet}>
      <PageHeader title={textOf("TITLE")} />
      <ScrollView {...form} keyboardShouldPersistTaps="handled">
        <View role="radiogroup">
          <ChoiceRow
            title={textOf("FULL_BURN_OUT_MODE_TITLE")}
            value={format(total)}
            isChosen={!isPartial}
            isEnabled={!isBusy}
            onChoose={() => sale.setMode("fullBurnOut")}
          />
          <ChoiceRow
            isLast
            title={textOf("PARTIAL_BURN_OUT_MODE_TITLE")}
            isChosen={isPartial}
            isEnabled={!isBusy}
            onChoose={() => sale.setMode("partialBurnOut")}
          />
        </View>
        {!isPartial && serviceFee.gt(0) && (
          <AppText color="textSecondary" style={styles.note}>
            {textOf("FEE_NOTE", { fee, amount: format(sale.netPayout) })}
          </AppText>
        )}
        {isPartial && (
          <View style={styles.part}>
            <CustomTextField
              name={label}
              hint={label}
              isCentred
              weight={600}
              inputMode="decimal"
              maxLength={longestAmount(currency)}
              formatters={[decimalCommaToPointFormatter, moneyInputFormatter(currency)]}
              isEnabled={!isBusy}
              value={text}
              onChanged={sale.onAmountChanged}
              prefix={<View style={styles.mark} />}
              suffix={
                <View style={styles.mark}>
                  <AppText size="title" weight={600} color="textSecondary" numberOfLines={1}>
                    {currencySymbol(currency)}
                  </AppText>
                </View>
              }
            />
            {amount.gt(0) && (
              <View style={styles.lines}>
                <AmountRow label={textOf("BURN_AMOUNT_LABEL")} amount={format(amount)} />
                <AmountRow label={textOf("SERVICE_FEE_LABEL")} amount={fee} />
                <AmountRow
                  isTotal
                  label={textOf("NET_PAYOUT_LABEL")}
                  amount={format(sale.netPayout)}
                />
              </View>
            )}
          </View>
        )}
      </ScrollView>
      <PageFooter>
        <CustomButton
          style="secondary"
          text={
            isPartial
              ? textOf("BURN_OUT_BUTTON_SIMPLE")
              : textOf("BURN_OUT_BUTTON_WITH_AMOUNT", { amount: format(total), currencySymbol: "" })
          }
          isEnabled={amount.gt(0)}
          isLoading={isBusy}
          onTap={sell}
        />
      </PageFooter>
    </View>
  );
}

/**
 * Both sides of the field use the mark style. The empty prefix is as wide as the suffix with the
 * currency symbol, which keeps the centred text in the middle of the whole field.
 */
const styles = StyleSheet.create({
  sheet: { flexShrink: 1 },
  note: { paddingHorizontal: 16, paddingVertical: 12 },
  part: { gap: 8, paddingHorizontal: 8, paddingBottom: 12 },
  mark: { width: 48, alignItems: "center" },
  lines: { paddingHorizontal: 8 },
});
