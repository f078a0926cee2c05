/*
 * Shows the money history as a filtered list, with period chips, a button for the other filters
 * and a support link above it. BalanceHistoryController holds the filter and the entries. A tap on
 * a chip stores a new filter there, and this component and HistoryList both read it back from
 * there, so neither keeps a copy. Rows and the empty state are handed to HistoryList as functions
 * and translation keys.
 */
import { StyleSheet, View } from "react-native";
import { walletValues } from "@/core/brand/walletValues";
import { translate } from "@/core/localization/translate";
import { openPage, openSheet } from "@/core/navigation/openPage";
import { openHelpPage } from "@/core/navigation/pageOpeners";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { LinkedText } from "@/ui_kit/text/LinkedText";
import { BalanceHistoryController } from "../BalanceHistoryController";
import type { BalanceHistoryEntry } from "../BalanceHistoryEntry";
import { countNarrowChoices, isSameHistoryFilter, unfiltered } from "../BalanceHistoryFilterValue";
import { type HistoryPeriod, isUsualPeriod } from "../HistoryPeriod";
import { BalanceHistoryItem } from "./BalanceHistoryItem";
import { HistoryFilterBar } from "./HistoryFilterBar";
import { HistoryList } from "./HistoryList";

/** Every movement of the player's money. */
export function BalanceMovements() {
  const history = useController(BalanceHistoryController);
  // The controller stores undefined while nothing is filtered. The fallback gives the chips and
  // the count a full value to read.
  const filter = useController(BalanceHistoryController, (it) => it.filter) ?? unfiltered;
  const select = (period: HistoryPeriod) => {
    // Changes the period alone, so a category or document type chosen in the sheet survives a tap
    // on a chip.
    const next = { ...filter, period };
    // A filter equal to the default is stored as undefined, which keeps one form for "no filter".
    // useLatestMovements relies on it: it resets whatever filter is set.
    history.applyFilter(isSameHistoryFilter(next, unfiltered) ? undefined : next);
  };
  // The count on the button adds one for a period that has no chip, as no chip can show it: two
  // narrow choices and a period of chosen days give 3.
  return (
    <HistoryList
      type={BalanceHistoryController}
      top={
        <>
          <HistoryFilterBar
            period={filter.period}
            onPeriod={select}
            moreCount={countNarrowChoices(filter) + (isUsualPeriod(filter.period) ? 0 : 1)}
            onMore={() => openSheet("BalanceHistoryFilter")}
          />
          <SupportLine />
        </>
      }
      keyOf={keyOf}
      renderEntry={renderEntry}
      emptyTexts={emptyTexts}
      action={
        walletValues.offersDepositInHistory
          ? {
              text: translate("WALLET.BALANCE_HISTORY.EMPTY_STATE.DEPOSIT_BUTTON"),
              onTap: () => openPage("WalletPage", { tab: "deposit", balance: "sport" }),
            }
          : undefined
      }
      emptyTestID="BalanceHistoryEmptyState"
    />
  );
}

/**
 * Translation keys, not texts: HistoryList translates them when it renders.
 */
const emptyTexts = {
  title: "WALLET.BALANCE_HISTORY.EMPTY_STATE.TITLE",
  text: "WALLET.BALANCE_HISTORY.EMPTY_STATE.SUBTITLE",
};

// Several entries can have the same `documentId`.
const keyOf = ({ documentId, transactionId, created, balance }: BalanceHistoryEntry) =>
  [documentId, transactionId, created, balance].join();

/**
 * Defined outside the component, so the list gets the same function on each render.
 */
const renderEntry = (entry: BalanceHistoryEntry) => <BalanceHistoryItem entry={entry} />;

const textOf = (name: string) => translate(`WALLET.BALANCE_HISTORY.${name}`);

/** A link to the customer support, for players who miss a movement. */
function SupportLine() {
  const { divider: borderColor } = useAppTheme();
  return (
    <View style={[styles.support, { borderColor }]}>
      <LinkedText
        size="small"
        color="textSecondary"
        text={`${textOf("TEXT_INFO")} [${textOf("TEXT_SUPPORT")}]{support}`}
        onLink={openHelpPage}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  support: { paddingHorizontal: 16, paddingVertical: 10, borderBottomWidth: 1 },
});
