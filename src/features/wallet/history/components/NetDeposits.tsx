/*
 * Shows deposits and withdrawals for a period, with three sums above them.
 * NetBalanceHistoryController is the shared state: the chips and the calendar write its filter,
 * while the totals and HistoryList read what it has loaded. The filter here is just a period, so
 * the button beside the chips opens a calendar and no sheet.
 */
import type { Decimal } from "decimal.js";
import { StyleSheet, View } from "react-native";
import { formatRoundedAmount } from "@/core/formats/formatRoundedAmount";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { useHiddenText } from "@/page_frame/useHiddenText";
import { AmountRow } from "@/ui_kit/rows/AmountRow";
import { isUsualPeriod } from "../HistoryPeriod";
import type { NetBalanceEntry } from "../NetBalanceEntry";
import { NetBalanceHistoryController } from "../NetBalanceHistoryController";
import { HistoryFilterBar } from "./HistoryFilterBar";
import { HistoryList } from "./HistoryList";
import { NetBalanceItem } from "./NetBalanceItem";

/** The player's deposits and withdrawals, with their totals and the difference. */
export function NetDeposits() {
  const history = useController(NetBalanceHistoryController);
  const period = useController(NetBalanceHistoryController, (it) => it.filter);
  // Only a period of chosen days has a `start`. For a usual period the calendar opens without a
  // selection. The first check is needed because `in` throws on undefined.
  const chosen = period && "start" in period ? period : undefined;
  const chooseDays = async () => {
    const title = translate("WALLET.BALANCE_HISTORY.NET_DEPOSIT_FILTER.DATES");
    const days = await openPage("CustomRoundedCalendar", { title, period: chosen });
    // No days come back if the player leaves the calendar without choosing, and the current filter
    // then stays.
    if (days) history.applyFilter(days);
  };
  // The button counts 1 for chosen days, which have no chip of their own, and 0 for a usual
  // period.
  return (
    <HistoryList
      type={NetBalanceHistoryController}
      top={
        <>
          <HistoryFilterBar
            period={period}
            onPeriod={(next) => history.applyFilter(next)}
            icon="calendar"
            moreCount={isUsualPeriod(period) ? 0 : 1}
            onMore={chooseDays}
          />
          <Totals />
        </>
      }
      keyOf={keyOf}
      renderEntry={renderEntry}
      emptyTexts={emptyTexts}
    />
  );
}

/**
 * Subscribes to the totals by itself, apart from the filter that the page reads.
 */
function Totals() {
  const totals = useController(NetBalanceHistoryController, (it) => it.totals);
  const { divider: borderColor } = useAppTheme();
  const hide = useHiddenText();
  // Totals are missing while a new filter loads, or if the answer has none. Zeros would look like
  // a real result, so nothing is drawn.
  if (!totals) return null;
  // The difference comes ready from the controller and isn't calculated here. With 450 paid in and
  // 150 paid out it is 300, shown as a net deposit. If it were -300, the row would show 300 too,
  // under the label of a net withdrawal.
  const { inAmount, outAmount, netDeposit } = totals;
  const labelOf = (name: string) => translate(`WALLET.BALANCE_HISTORY.NET_DEPOSIT_INFO.${name}`);
  return (
    <View style={[styles.totals, { borderColor }]}>
      <AmountRow label={labelOf("TOTAL_DEPOSITS")} amount={hide(formatRoundedAmount(inAmount))} />
      <AmountRow
        label={labelOf("TOTAL_WITHDRAWALS")}
        amount={hide(formatRoundedAmount(outAmount))}
      />
      <AmountRow
        isTotal
        label={labelOf(nameNet(netDeposit))}
        amount={hide(formatRoundedAmount(netDeposit.abs()))}
      />
    </View>
  );
}

/** The amount has no sign: "+300.00 €" would read as a profit. */
function nameNet(netDeposit: Decimal) {
  // Zero has a label of its own, as it is neither a deposit nor a withdrawal.
  if (netDeposit.gt(0)) return "NET_DEPOSIT";
  return netDeposit.lt(0) ? "NET_WITHDRAWAL" : "NO_DIFFERENCE";
}

const emptyTexts = {
  title: "WALLET.BALANCE_HISTORY.NET_DEPOSIT.EMPTY_STATE.TITLE",
  text: "WALLET.BALANCE_HISTORY.NET_DEPOSIT.EMPTY_STATE.SUB_TITLE",
};

/**
 * The date keeps two entries of one document apart: document 7 at date 1 gives "7,1".
 */
const keyOf = ({ documentId, date }: NetBalanceEntry) => `${documentId},${date}`;

const renderEntry = (entry: NetBalanceEntry) => <NetBalanceItem entry={entry} />;

const styles = StyleSheet.create({
  totals: { paddingHorizontal: 16, paddingVertical: 8, borderBottomWidth: 1 },
});
