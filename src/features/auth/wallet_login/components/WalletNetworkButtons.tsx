/*
 * Lets the player pick a network and then connect a wallet in it. Both buttons work on the
 * controller's `selectedChain`, which is the site's first network until the player picks another,
 * so connecting works without a choice.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { WalletConnectController } from "../WalletConnectController";
import { walletNetworks } from "../walletNetworks";

/** Two buttons: one selects the network, the other connects a wallet in it. */
export function WalletNetworkButtons() {
  const wallet = useController(WalletConnectController);
  // Undefined if the site lists no networks. Then the first button shows its prompt, and the
  // second is disabled.
  const network = useController(WalletConnectController, ({ selectedChain }) => selectedChain);
  // Locks the network as well: `connect()` has already passed the chains to the wallet, so a later
  // choice wouldn't reach it.
  const isConnecting = useController(WalletConnectController, ({ isConnecting }) => isConnecting);
  return (
    <View style={styles.row}>
      <View style={styles.button}>
        <CustomButton
          style="grey"
          text={network?.name || translate("WALLET_CONNECT.REGESTRATION.SELECT_NETWORK")}
          isEnabled={!isConnecting}
          onTap={() => openWalletNetworkPicker(wallet)}
        />
      </View>
      <View style={styles.button}>
        <CustomButton
          style="outline"
          text={translate("WALLET_CONNECT.REGESTRATION.WALLET_CONNECT")}
          isEnabled={network !== undefined}
          isLoading={isConnecting}
          onTap={() => wallet.connect()}
        />
      </View>
    </View>
  );
}

async function openWalletNetworkPicker(wallet: WalletConnectController) {
  // The same list provides the options and resolves the answer, so a position in the sheet fits
  // its network.
  const networks = walletNetworks();
  const selected = networks.findIndex(({ chainId }) => chainId === wallet.selectedChain?.chainId);
  const position = await openSheet("SelectPage", {
    title: translate("WALLET_CONNECT.REGESTRATION.SELECT_NETWORK"),
    options: networks.map(({ name }) => name),
    selected: selected < 0 ? undefined : selected,
  });
  // Compares with undefined because 0 is a valid position, the first network. Without a position,
  // the selection stays as it was.
  const network = position === undefined ? undefined : networks[position];
  if (network) wallet.selectChain(network);
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8 },
  button: { flex: 1 },
});
