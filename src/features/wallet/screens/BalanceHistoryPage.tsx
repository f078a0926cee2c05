/*
 * Frames the balance history with an app bar that carries the account area, and tells the history
 * whether to show the latest movements.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { BalanceHistoryView } from "../history/components/BalanceHistoryView";
import { useLatestMovements } from "../history/components/useLatestMovements";

export function BalanceHistoryPage({ arguments: options }: PageProps<"BalanceHistoryPage">) {
  // The page can be opened without arguments, which counts as `false`. The flag is passed in
  // rather than wrapped around the call, because hooks must run in the same order on every render.
  useLatestMovements(options?.showsLatest ?? false);
  return (
    <View style={styles.page}>
      <MainAppBar
        title={translate("WALLET.BALANCE_HISTORY.TITLE")}
        actions={<AppBarAccountArea kind="sport" />}
      />
      <BalanceHistoryView />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
