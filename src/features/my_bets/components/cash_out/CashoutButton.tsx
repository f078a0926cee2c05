/*
 * Shows the ways to sell a bet from its card. The bet is looked up by ID, checked by isForSale,
 * and then passed to CashOutButtons, which does no such check itself. Taps only open a sheet or a
 * screen for the bet's ID; nothing is sold here. The betslip's edited notifier is shared state
 * that disables the offer's button while this bet is being changed.
 */
import { StyleSheet, View } from "react-native";
import type { DudRecord } from "@/core/bets/DudRecord";
import { formatMoney } from "@/core/formats/formatMoney";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { BetslipController } from "@/features/betslip/BetslipController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { openAutoCashoutScreen, openCashOutSheet } from "../../cash_out/cashOutPages";
import { useDud } from "../useDud";
import { CashOutHint } from "./CashOutHint";
import { cashOutText } from "./cashOutText";

interface Props {
  readonly dudId: number;
}

/** The cash-out button at the bottom of a bet's card. Renders nothing if the bet can't be sold. */
export function CashoutButton({ dudId }: Props) {
  const bet = useDud(dudId);
  // An unknown ID gives no bet, so this covers both a bet that has left the list and one that
  // can't be sold.
  if (!bet || !isForSale(bet)) return null;
  return (
    <View style={styles.area}>
      <CashOutButtons bet={bet} />
      <CashOutHint />
    </View>
  );
}

/**
 * An open bet needs either an offer or the permission for a custom cash-out, so a bet without an
 * offer can still pass. The offer is compared with undefined rather than tested for its size: any
 * defined offer counts.
 */
export const isForSale = ({ isOpen, cashOut, isCustomCashoutAllowed }: DudRecord): boolean =>
  isOpen && (cashOut !== undefined || isCustomCashoutAllowed);

/** The button with the offer, and one for auto cash-out. */
export function CashOutButtons({ bet }: { readonly bet: DudRecord }) {
  const { id, cashOut, autoCashOutAmount } = bet;
  const { greyButtonFill: backgroundColor } = useAppTheme();
  const { edited } = useController(BetslipController);
  // With bet 2 being edited, this is true for bet 2 and false for bet 3. Without an edit there's
  // no state, and no ID equals undefined, so the button is enabled.
  const isEdited = useNotifier(edited, ({ state }) => state?.dudId === id);
  return (
    <View style={styles.buttons}>
      <View style={styles.button}>
        <CustomButton
          style="cashout"
          text={cashOutText("DUD_CARD", formatMoney(cashOut))}
          isEnabled={!isEdited}
          onTap={() => openCashOutSheet(id)}
        />
      </View>
      {autoCashOutAmount && (
        <CustomTapArea
          testID="CashoutButton_AppIcons.rule"
          label={translate("AUTO_CASHOUT.AUTO_CASHOUT")}
          hitSlop={2}
          onTap={() => openAutoCashoutScreen(id)}
          style={[styles.rule, { backgroundColor }]}
        >
          <AppIcon name="stopwatch" color="greyButtonText" />
        </CustomTapArea>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { gap: 8, marginTop: 8 },
  buttons: { flexDirection: "row", gap: 8 },
  button: { flex: 1 },
  rule: {
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 5,
  },
});
