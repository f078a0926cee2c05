/*
 * Shows the connected wallet in two read-only fields, its network and its masked address, each
 * with an icon button. The values come from the controller through selectors. Disconnecting
 * empties `currentAddress`, whereupon `WalletConnectBlock` shows the network buttons instead of
 * these fields.
 */
import { StyleSheet, View } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { copyText } from "@/core/platform/copyText";
import { useController } from "@/core/state/useController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { AppIcon, type IconName } from "@/ui_kit/pictures/AppIcon";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { maskWalletAddress } from "../maskWalletAddress";
import { WalletConnectController } from "../WalletConnectController";

/**
 * Takes only the last part of a key: "NETWORK" stands for "WALLET_CONNECT.REGESTRATION.NETWORK".
 */
const textOf = (key: string) => translate(`WALLET_CONNECT.REGESTRATION.${key}`);

/** The connected wallet, with buttons to disconnect it and to copy its address. */
export function ConnectedWallet() {
  const wallet = useController(WalletConnectController);
  const address = useController(WalletConnectController, ({ currentAddress }) => currentAddress);
  // Undefined if the wallet is on a chain that the site doesn't list. The field is empty then.
  const network = useController(WalletConnectController, ({ selectedChain }) => selectedChain);
  const leftToRight = useLeftToRight();
  // Copies the full address, although the field shows the masked one. The alert waits for the
  // copying, so it doesn't appear if that fails.
  const copy = async () => {
    await copyText(address);
    showAlert(textOf("ADDRESS_COPIES_TO_CLIPBOARD"));
  };
  return (
    <View style={styles.fields}>
      <CustomTextField
        isEnabled={false}
        label={textOf("NETWORK")}
        value={network?.name ?? ""}
        suffix={
          <FieldAction
            icon="logOut"
            label={textOf("DISCONNECT")}
            onTap={() => wallet.disconnect()}
          />
        }
      />
      <CustomTextField
        isEnabled={false}
        label={textOf("ADDRESS")}
        value={leftToRight(maskWalletAddress(address))}
        suffix={<FieldAction icon="copy" label={textOf("COPY_ADDRESS")} onTap={copy} />}
      />
    </View>
  );
}

interface FieldActionProps {
  readonly icon: IconName;
  readonly label: string;
  readonly onTap: () => void;
}

/**
 * The icon has no text of its own, so the tap area gets the label.
 */
const FieldAction = ({ icon, label, onTap }: FieldActionProps) => (
  <CustomTapArea label={label} onTap={onTap} hitSlop={2} style={styles.action}>
    <AppIcon name={icon} size={20} color="iconSecondary" />
  </CustomTapArea>
);

/**
 * An action measures 40 by 40 around a centred icon of 20, which leaves 10 on each side.
 */
const styles = StyleSheet.create({
  fields: { gap: 12 },
  action: { width: 40, height: 40, alignItems: "center", justifyContent: "center" },
});
