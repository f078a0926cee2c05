/*
 * Puts a login button into the wallet section, which shows it only once a wallet is connected. A
 * tap starts the controller's chain of nonce, signature and login.
 */
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { WalletConnectController } from "../WalletConnectController";
import { WalletWayIn } from "./WalletWayIn";

/** Login with a crypto wallet, below the login form. */
export const WalletLogin = () => (
  <WalletWayIn>
    <WalletLoginButton />
  </WalletWayIn>
);

/**
 * `isLoading` lasts from the tap until the login succeeds, fails or is cancelled. The controller
 * ignores further taps meanwhile.
 */
function WalletLoginButton() {
  const wallet = useController(WalletConnectController);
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
