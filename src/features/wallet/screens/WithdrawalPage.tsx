/*
 * Puts the withdrawal view under an app bar with the account area. A tap on back is reported as
 * leaving the withdrawal's method list, with the same function that the deposit page calls with
 * "deposit".
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { trackMethodListBack } from "../payments/walletEvents";
import { WithdrawalView } from "../withdrawal/components/WithdrawalView";

export const WithdrawalPage = () => (
  <View style={styles.page}>
    <MainAppBar
      title={translate("WALLET.WITHDRAWAL.TITLE")}
      onBack={() => trackMethodListBack("withdrawal")}
      actions={<AppBarAccountArea kind="sport" />}
      // The segments below belong to the bar: no line between them.
      bottom={null}
    />
    <WithdrawalView />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
