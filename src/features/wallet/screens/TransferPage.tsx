/*
 * Puts the transfer view under an app bar with a title; the wallet shows the same view as a tab,
 * without this bar.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { TransferView } from "../transfer/components/TransferView";

export const TransferPage = () => (
  <View style={styles.page}>
    <MainAppBar title={translate("WALLET.TRANSFER.TITLE")} />
    <TransferView />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
