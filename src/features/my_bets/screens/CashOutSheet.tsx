/*
 * Sells a placed bet back at its current offer, in whole or in part. The sheet looks the bet up on
 * each render and shows a notice in place of the form once it's no longer open. In the form, the
 * choice, the typed amount and the bet's offer make up an order; pressing the button stores that
 * order, and the tap sends the stored one. The sheet closes through a callback handed over with
 * the order, so it stays open with the typed amount after a refusal.
 */
import { Decimal } from "decimal.js";
import { useEffect, useState } from "react";
import { Keyboard, ScrollView, StyleSheet, View } from "react-native";
import type { DudRecord } from "@/core/bets/DudRecord";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import { formatMoney } from "@/core/formats/formatMoney";
import { formatTypedAmount } from "@/core/formats/formatTypedAmount";
import { readAmount } from "@/core/formats/readAmount";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { changeModes, UserSettingsController } from "@/features/settings/UserSettingsController";
import { PageHeader } from "@/page_frame/PageHeader";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { usePressInValue } from "@/ui_kit/buttons/usePressInValue";
import { type SpokenPrice, usePriceAnnouncements } from "@/ui_kit/buttons/usePriceAnnouncements";
import { useKeyboardAwareScroll } from "@/ui_kit/fields/useKeyboardAwareScroll";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { LinkRow } from "@/ui_kit/rows/LinkRow";
import { logCashoutScreenView } from "../cash_out/cashOutEvents";
import { openAutoCashoutScreen } from "../cash_out/cashOutPages";
import { type CashOutOrder, canCashOut } from "../cash_out/DudCashOut";
import {
  type CashOutChoice,
  CashOutChoiceSelector,
} from "../components/cash_out/CashOutChoiceSelector";
import { CashOutHint } from "../components/cash_out/CashOutHint";
import { cashOutText } from "../components/cash_out/cashOutText";
import { SoldBetNotice } from "../components/cash_out/SoldBetNotice";
import { useDud } from "../components/useDud";
import { MyBetsController } from "../MyBetsController";

/** The sheet for cashing out a placed bet, in whole or in part. */
export function CashOutSheet({ arguments: { dudId }, close }: PageProps<"CashOutSheet">) {
  // Page arguments carry the number as text, so "7" has to become 7 for the lookup.
  const bet = useDud(Number(dudId));
  // The empty dependency list logs the view once per opening, however often the offer changes.
  useEffect(logCashoutScreenView, []);
  return (
    <>
      <PageHeader
        title={translate("COUPON.CASH_OUT.TITLE")}
        testIDs={{ close: "CashOutSheet_CANCEL_BUTTON" }}
      />
      {bet?.isOpen ? <Sale bet={bet} onSold={close} /> : <SoldBetNotice />}
    </>
  );
}

interface SaleProps {
  readonly bet: DudRecord;
  readonly onSold: () => void;
}

/**
 * Stands in for a missing offer and for an unreadable amount. It can be shared because a `Decimal`
 * is immutable.
 */
const nothing = new Decimal(0);

/** Sells at the offer as rendered when the finger came down, since it may change during the tap. */
function Sale({ bet, onSold }: SaleProps) {
  const { cashOut } = useController(MyBetsController);
  const userSettings = useController(UserSettingsController);
  // Asks about this bet only, so the sale of another one doesn't block the form.
  const isBusy = useNotifier(cashOut, (it) => it.isCashingOut(bet.id));
  const [choice, setChoice] = useState<CashOutChoice>("all");
  // Kept apart from `choice`, so the typed amount is still there after switching to the whole bet
  // and back.
  const [amount, setAmount] = useState("");
  const isPartial = choice === "part";
  // Built anew on each render from the current offer. `price` is the whole offer even for a
  // partial sale: with an offer of 9.5 and "4" typed, it's 9.5 and `partialPrice` is 4. An
  // undefined `partialPrice` means the whole bet, so an empty or unreadable amount must become
  // zero instead, or it would turn into a sale of everything.
  const order: CashOutOrder = {
    dudId: bet.id,
    price: bet.cashOut ?? nothing,
    partialPrice: isPartial ? (readAmount(amount) ?? nothing) : undefined,
  };
  // `take` runs when the press begins and `read` when the tap completes, so an offer that arrives
  // in between changes the button but not the order.
  const pressed = usePressInValue(order);
  const ensurePricesAnnounced = usePriceAnnouncements(() =>
    spokenOffer(order, userSettings.settings.cashOutMode),
  );
  const form = useKeyboardAwareScroll();
  // A typed part is shown much as typed, "9.5" staying "9.5", while the whole offer gets its fixed
  // decimals: 9.50.
  const price = isPartial ? formatTypedAmount(amount) : formatAmount(bet.cashOut);
  // The announcement check comes first, since a false result must stop the tap before anything is
  // sent. `onSold` goes along with the order instead of being called here, because the outcome is
  // only known once the backend has answered.
  const sell = () => {
    if (!ensurePricesAnnounced()) return;
    Keyboard.dismiss();
    cashOut.sendCashOut(pressed.read(), userSettings.settings.cashOutMode, onSold);
  };
  return (
    <View style={styles.sale}>
      <ScrollView {...form} keyboardShouldPersistTaps="handled">
        <CashOutChoiceSelector
          offer={bet.cashOut}
          choice={choice}
          onChosen={setChoice}
          amount={amount}
          onAmountChanged={setAmount}
          isEnabled={!isBusy}
        />
        <LinkRow
          isLast
          testID="CashOutSheet_AUTO_CASHOUT"
          icon="stopwatch"
          title={translate("AUTO_CASHOUT.AUTO_CASHOUT")}
          value={
            bet.autoCashOutAmount
              ? formatMoney(bet.autoCashOutAmount)
              : translate("AUTO_CASHOUT.OFF")
          }
          isEnabled={!isBusy}
          onTap={() => openAutoCashoutScreen(bet.id)}
        />
      </ScrollView>
      <PageFooter caption={<CashOutHint />}>
        <CustomButton
          style="cashout"
          text={cashOutText("CASH_OUT", appendCurrencySymbol(price))}
          isEnabled={canCashOut(order)}
          isLoading={isBusy}
          // The second tap of two quick ones would accept what the answer to the first has changed.
          allowsRapidTaps={false}
          onPressIn={pressed.take}
          onTap={sell}
        />
      </PageFooter>
    </View>
  );
}

/** The offer for screen readers. Empty if the player accepts any change. */
const spokenOffer = ({ dudId: id, price }: CashOutOrder, mode: number): readonly SpokenPrice[] => {
  // With this mode, the price doesn't affect whether the sale goes through, so there is nothing to
  // announce.
  if (mode === changeModes.acceptAny) return [];
  // Speaks of the whole offer even when a part is being sold. Zero, which also stands for a
  // missing offer, is read out as "no offer" instead of as an amount.
  const offer = () => (price.gt(0) ? formatMoney(price) : translate("COUPON.CASH_OUT.NO_OFFER"));
  const text = () => `${translate("COUPON.CASH_OUT.FULL_CASH_OUT")} ${offer()}`;
  return [{ id, price, text }];
};

/**
 * Lets the form shrink to the height of the sheet, so that the options scroll and the footer stays
 * in view.
 */
const styles = StyleSheet.create({ sale: { flexShrink: 1 } });
