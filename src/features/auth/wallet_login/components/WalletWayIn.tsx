import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { AppText } from "@/ui_kit/text/AppText";
import { WalletConnectBlock } from "./WalletConnectBlock";

interface Props {
  /** Shown once a wallet is connected. */
  readonly children: ReactNode;
}

/** A section below a form for those who use a crypto wallet, on sites that support it. */
export const WalletWayIn = ({ children }: Props) =>
  siteConfig().features.walletConnect.enabled ? (
    <View>
      <View style={styles.or}>
        <View style={styles.line}>
          <HairlineDivider />
        </View>
        <AppText size="small" color="textSecondary">
          {translate("WALLET_CONNECT.REGESTRATION.INFO.OR")}
        </AppText>
        <View style={styles.line}>
          <HairlineDivider />
        </View>
      </View>
      <WalletConnectBlock>{children}</WalletConnectBlock>
    </View>
  ) : null;

const styles = StyleSheet.create({
  or: { flexDirection: "row", alignItems: "center", gap: 12, marginVertical: 20 },
  line: { flex: 1 },
});
