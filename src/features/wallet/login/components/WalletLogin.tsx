/*
 * Adds a wallet login below a form: a divider with a word in its middle, then the button inside
 * `WalletConnectBlock`. All of it depends on the site's feature switch; without that, nothing is
 * rendered. The button starts the login through `WalletConnectController` and shows the
 * controller's loading state.
 */
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { AppText } from "@/ui_kit/text/AppText";
import { WalletConnectController } from "../WalletConnectController";
import { WalletConnectBlock } from "./WalletConnectBlock";

/** Below a login form: the way in without a password, where the site has it. */
export const WalletLogin = () =>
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
      <WalletConnectBlock>
        <WalletLoginButton />
      </WalletConnectBlock>
    </View>
  ) : null;

/**
 * A component of its own, so that its hooks run only where the wallet login is rendered.
 */
function WalletLoginButton() {
  const wallet = useController(WalletConnectController);
  // Selected separately, as this is the one value that the button displays; `wallet` above is
  // there for its method.
  const isLoading = useController(WalletConnectController, ({ isLoading }) => isLoading);
  return (
    <CustomButton
      style="secondary"
      text={translate("WALLET_CONNECT.REGESTRATION.LOGIN_VIA_CONNECTED_WALLET")}
      isLoading={isLoading}
      onTap={() => wallet.requestLoginNonce()}
    />
  );
}

/**
 * `flex: 1` on both lines splits the width beside the word equally, which keeps the word centred.
 */
const styles = StyleSheet.create({
  or: { flexDirection: "row", alignItems: "center", gap: 12, marginVertical: 20 },
  line: { flex: 1 },
});
