import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { MainAppBar } from "@/shell/app_bar/MainAppBar";
import { trackMethodListBack } from "../payments/walletEvents";
import { WithdrawalView } from "../withdrawal/components/WithdrawalView";

export const WithdrawalPage = () => (
  <View style={styles.page}>
    <MainAppBar
      title={translate("WALLET.WITHDRAWAL.TITLE")}
      onBack={() => trackMethodListBack("withdrawal")}
    />
    <WithdrawalView />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
