/*
 * Puts the deposit view under an app bar and passes on the balance from the page's arguments. A
 * tap on back is reported as leaving the deposit's method list.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { DepositView } from "../deposit/components/DepositView";
import { trackMethodListBack } from "../payments/walletEvents";

/**
 * `balance` is destructured without a fallback, so the page needs an arguments object when it is
 * opened.
 */
export const DepositPage = ({ arguments: { balance } }: PageProps<"DepositPage">) => (
  <View style={styles.page}>
    <MainAppBar
      title={translate("WALLET.DEPOSIT.TITLE")}
      onBack={() => trackMethodListBack("deposit")}
    />
    <DepositView balance={balance} />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
