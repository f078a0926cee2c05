/*
 * Puts the view of the saved wallets under an app bar with a title; the wallet can show the same
 * view as a tab.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { WalletsView } from "../saved_wallets/components/WalletsView";

export const WalletsPage = () => (
  <View style={styles.page}>
    <MainAppBar title={translate("WALLET.MY_WALLETS.TITLE")} />
    <WalletsView />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
