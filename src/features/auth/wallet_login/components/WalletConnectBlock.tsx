/*
 * Switches between two states of the wallet section: buttons to choose a network and connect, or
 * the connected wallet followed by the children. The controller's address decides which one is
 * shown, so a wallet that disconnects by itself also brings the buttons back. A line for
 * downloading a wallet app follows in both states.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { openUrl } from "@/core/links/openUrl";
import { translate } from "@/core/localization/translate";
import { runningPlatform } from "@/core/platform/runningPlatform";
import { useController } from "@/core/state/useController";
import { PromptLine } from "../../components/PromptLine";
import { TextLink } from "../../components/TextLink";
import { WalletConnectController } from "../WalletConnectController";
import { ConnectedWallet } from "./ConnectedWallet";
import { WalletNetworkButtons } from "./WalletNetworkButtons";

interface Props {
  /** Shown once a wallet is connected. */
  readonly children: ReactNode;
}

/** Connects the player's crypto wallet. */
export function WalletConnectBlock({ children }: Props) {
  // Selects a boolean rather than the address, as only the change between empty and not empty
  // matters here.
  const isConnected = useController(
    WalletConnectController,
    ({ currentAddress }) => currentAddress !== "",
  );
  return (
    <View style={styles.block}>
      {isConnected ? (
        <>
          <ConnectedWallet />
          {children}
        </>
      ) : (
        <WalletNetworkButtons />
      )}
      <WalletDownload />
    </View>
  );
}

function WalletDownload() {
  const { tessaroWalletAppIosUrl, tessaroWalletAppAndroidUrl } =
    siteConfig().features.walletConnect;
  // Any platform but iOS gets the Android link. If the site has no link for the platform, the
  // whole line is left out.
  const url = runningPlatform === "ios" ? tessaroWalletAppIosUrl : tessaroWalletAppAndroidUrl;
  if (!url) return null;
  return (
    <PromptLine text={translate("WALLET_CONNECT.REGESTRATION.DONT_HAVE_WALLET")}>
      <TextLink
        text={translate("WALLET_CONNECT.REGESTRATION.USE_TESSARO_WALLET")}
        onTap={() => openUrl(url)}
      />
    </PromptLine>
  );
}

const styles = StyleSheet.create({ block: { gap: 16 } });
