import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { AppBarAccountArea } from "@/shell/app_bar/AppBarAccountArea";
import { MainAppBar } from "@/shell/app_bar/MainAppBar";
import { BalanceHistoryView } from "../history/components/BalanceHistoryView";

export const BalanceHistoryPage = () => (
  <View style={styles.page}>
    <MainAppBar
      title={translate("WALLET.BALANCE_HISTORY.TITLE")}
      actions={<AppBarAccountArea kind="sport" />}
    />
    <BalanceHistoryView />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
