/*
 * Lays out the transfer form: a tile for each of the two balances with a swap button between them,
 * the amount field, and the send button in the footer. The parts pass no values to each other.
 * They read TransferController and call its methods, so typing in the field updates the button
 * through the controller. The form is mounted anew when the currency changes and clears the amount
 * when it goes away.
 */
import { useEffect } from "react";
import { Keyboard, ScrollView, StyleSheet, View } from "react-native";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { DudInputFieldWidget } from "@/ui_kit/fields/DudInputFieldWidget";
import { FieldLabel } from "@/ui_kit/fields/FieldLabel";
import { useKeyboardAwareScroll } from "@/ui_kit/fields/useKeyboardAwareScroll";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { TransferController } from "../TransferController";
import { TransferWalletTypeButton } from "./TransferWalletTypeButton";

/**
 * textOf("SWAP") looks up "WALLET.TRANSFER.SWAP".
 */
const textOf = (name: string) => translate(`WALLET.TRANSFER.${name}`);

/** Moves money between the player's two balances. */
export function TransferView() {
  // The key resets the amount when the currency changes: 100 of one aren't 100 of another.
  const currency = useController(UserSessionController, ({ profile }) => profile.balance.currency);
  return (
    <PlayersOnly>
      <Form key={currency} />
    </PlayersOnly>
  );
}

function Form() {
  const transfer = useController(TransferController);
  const form = useKeyboardAwareScroll();
  // The effect consists of its cleanup alone. The amount lives in the controller and not in the
  // form, so it has to be cleared when the form unmounts, which a new currency key also causes.
  useEffect(() => () => transfer.setAmount(""), [transfer]);
  // "handled" lets the first tap on a button such as the one for the maximum take effect while the
  // keyboard is open. Otherwise that tap would only close the keyboard.
  return (
    <>
      <ScrollView {...form} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <AppText
          size="title"
          weight={600}
          style={styles.title}
          testID="Transfer_TRANSFER_BETWEEN_ACCOUNTS"
        >
          {textOf("TRANSFER_BETWEEN_ACCOUNTS")}
        </AppText>
        <View style={styles.tiles}>
          <TransferWalletTypeButton direction="from" />
          <TransferWalletTypeButton direction="to" />
          <SwapButton />
        </View>
        <Amount />
      </ScrollView>
      <PageFooter>
        <TransferButton />
      </PageFooter>
    </>
  );
}

/**
 * Lies over both tiles, centred on the gap between them. It comes after the tiles so that it's
 * drawn on top, and its border in the page's colour makes it look cut out of them.
 */
function SwapButton() {
  const { swap } = useController(TransferController);
  const { pageBackground: borderColor, greyButtonFill: backgroundColor } = useAppTheme();
  return (
    <View style={styles.middle}>
      <CustomTapArea
        label={textOf("SWAP")}
        hitSlop={4}
        onTap={swap}
        testID="Transfer_AppIcons.transfer"
        style={[styles.swap, { borderColor, backgroundColor }]}
      >
        <AppIcon name="transfer" size={20} color="greyButtonText" />
      </CustomTapArea>
    </View>
  );
}

function Amount() {
  const { setAmount, setMaximum } = useController(TransferController);
  const text = useController(TransferController, (it) => it.amountText);
  // Marks the field as invalid only if the amount exceeds the balance. Unreadable text counts as
  // 0, so it shows no error here but disables the send button.
  const isTooMuch = useController(TransferController, (it) => it.isTooMuch);
  return (
    <View>
      <FieldLabel text={textOf("AMOUNT")} />
      <DudInputFieldWidget
        kind="payment"
        label={textOf("AMOUNT")}
        value={text}
        onChanged={setAmount}
        isValid={!isTooMuch}
        errorText={isTooMuch ? textOf("INSUFFICIENT_FUNDS") : undefined}
        testID="Transfer_CustomTextField_Amount"
        buttons={
          <View style={styles.maximum}>
            <CustomButton
              style="grey"
              text={textOf("MAX")}
              onTap={() => {
                // Filling in the maximum ends the typing, so the keyboard makes way for the send
                // button.
                Keyboard.dismiss();
                setMaximum();
              }}
            />
          </View>
        }
      />
    </View>
  );
}

function TransferButton() {
  const { transfer } = useController(TransferController);
  // Selects a text rather than the Decimal, because texts compare by value while the Decimal may
  // be a new object at each read. Empty input gives "".
  const amount = useController(
    TransferController,
    (it) => it.amountText && formatAmount(it.amount),
  );
  const isLoading = useController(TransferController, (it) => it.isLoading);
  const canTransfer = useController(TransferController, (it) => it.canTransfer);
  // The amount appears on the button only while it can be sent, so "0" or too large an amount
  // leaves the plain label. Loading is passed separately, as the text stays in place until the
  // order is accepted.
  return (
    <CustomButton
      style="primary"
      text={textOf("TRANSFER_BUTTON")}
      amount={canTransfer ? appendCurrencySymbol(amount) : undefined}
      isEnabled={canTransfer}
      isLoading={isLoading}
      onTap={transfer}
    />
  );
}

/**
 * `middle` covers the whole row of tiles, but "box-none" lets touches outside the swap button
 * reach what is below. The button is a circle, since its radius of 20 is half its size.
 */
const styles = StyleSheet.create({
  form: { gap: 16, paddingHorizontal: 8, paddingVertical: 16 },
  title: { paddingHorizontal: 8 },
  tiles: { flexDirection: "row", gap: 8 },
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "box-none",
  },
  swap: {
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 2,
    borderRadius: 20,
  },
  maximum: { width: 80 },
});
