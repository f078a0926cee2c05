/*
 * Lays out one withdrawal in three lines: the payment system and amount, the date and ID, then the
 * status with either a cancel button or the time of payment. A tap on the button goes to
 * `requests.cancel`, which sends the order and updates the list. The row keeps no state of its
 * own: it changes when the list hands it a new `request`, or when the cancellation of its ID
 * starts or ends.
 */
import { StyleSheet, View } from "react-native";
import { walletValues } from "@/core/brand/walletValues";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { formatAmount } from "@/core/formats/formatAmount";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { useHiddenText } from "@/page_frame/useHiddenText";
import { SmallButton } from "@/ui_kit/buttons/SmallButton";
import { StatusLabel } from "@/ui_kit/messages/StatusLabel";
import { AppText } from "@/ui_kit/text/AppText";
import { CopiedNumber } from "@/ui_kit/text/CopiedNumber";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { WithdrawalController } from "../WithdrawalController";
import type { WithdrawalRequest } from "../WithdrawalRequest";
import { paidStatus, withdrawalStatusLook } from "./withdrawalStatusLook";

/** One requested withdrawal, with a button to cancel it while it's pending. */
export function WithdrawalRequestRow({ request }: { readonly request: WithdrawalRequest }) {
  // `isCancelable` decides alone whether the button is there, whatever the status. After a
  // successful cancellation, the list sets it to false along with the cancelled status, so the
  // button goes and the label changes in the same render.
  const { id, status, amount, paymentSystemName, isCancelable, date, paidTime } = request;
  const { requests } = useController(WithdrawalController);
  // Asked by ID, so only the row being cancelled shows a loading button. `cancel` makes the same
  // check and ignores a second tap.
  const isBusy = useController(WithdrawalController, (it) => it.requests.isBusy(id));
  const { divider: borderColor } = useAppTheme();
  // Applied to the amount only: the ID, dates and status stay readable in incognito mode.
  const hide = useHiddenText();
  const leftToRight = useLeftToRight();
  const { kind, label } = withdrawalStatusLook(status);
  // A time of 0 gives an empty text, not a date in 1970. The empty text is still rendered beside
  // the ID, because "space-between" would move the ID to the start of the line if it were the only
  // child. The time of payment has a further condition: it shows only for a request with
  // `paidStatus` that can't be cancelled.
  const timeOf = (seconds: number) =>
    walletValues.showsWithdrawalDates && seconds > 0
      ? leftToRight(formatEpochSeconds(seconds))
      : "";
  return (
    <View style={[styles.row, { borderColor }]}>
      <View style={styles.line}>
        <AppText weight={500} numberOfLines={1} style={styles.name}>
          {translate("WALLET.WITHDRAWAL_REQUEST.PAYMENT_SYSTEM", { system: paymentSystemName })}
        </AppText>
        <AppText weight={600}>
          {hide(appendCurrencySymbol(formatAmount(amount, { truncate: false })))}
        </AppText>
      </View>
      <View style={styles.line}>
        <AppText size="small" color="textSecondary">
          {timeOf(date)}
        </AppText>
        <CopiedNumber
          value={id}
          text={leftToRight(`ID ${id}`)}
          label={translate("WALLET.WITHDRAWAL_REQUEST.COPY_ID", { id: String(id) })}
          copied={translate("WALLET.WITHDRAWAL_REQUEST.ID_IN_BUFFER")}
          hitSlop={{ top: 24, bottom: 4, left: 12, right: 12 }}
        />
      </View>
      <View style={[styles.line, styles.status]}>
        <StatusLabel kind={kind} text={translate(label)} />
        {isCancelable ? (
          <View style={styles.button}>
            <SmallButton
              text={translate("WALLET.WITHDRAWAL_REQUEST.TAKE_BACK")}
              isLoading={isBusy}
              onTap={() => requests.cancel(id)}
            />
          </View>
        ) : (
          <AppText size="small" color="textSecondary">
            {status === paidStatus && timeOf(paidTime)}
          </AppText>
        )}
      </View>
    </View>
  );
}

/**
 * `name` may shrink, so a long payment system is cut to one line and the amount beside it stays
 * whole. `status` has a minimum height, which keeps its line from collapsing to the height of the
 * text when there is no button.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: 16, paddingVertical: 8, borderBottomWidth: 1 },
  line: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 8 },
  name: { flexShrink: 1 },
  status: { minHeight: 40 },
  // Buttons are inset by 8, texts by 16.
  button: { marginEnd: -8 },
});
