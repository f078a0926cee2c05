/*
 * Offers a join button and a login link inside WalletWayIn. The button brings two controllers
 * together: RegistrationController supplies the form's values and decides whether the button is
 * enabled, while WalletConnectController takes the values over and reports progress.
 */
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { WalletLoginLink } from "@/features/auth/wallet_login/components/WalletLoginLink";
import { WalletWayIn } from "@/features/auth/wallet_login/components/WalletWayIn";
import { WalletConnectController } from "@/features/auth/wallet_login/WalletConnectController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { RegistrationController } from "../../page/RegistrationController";

/** Registration with a crypto wallet, below the form. */
export const WalletRegistration = () => (
  <WalletWayIn>
    <JoinButton />
    <WalletLoginLink />
  </WalletWayIn>
);

/**
 * Disabled while the registration is busy or blocked, and shown as loading while the wallet
 * controller works.
 */
function JoinButton() {
  const registration = useController(RegistrationController);
  const isBusy = useController(RegistrationController, ({ isBusy }) => isBusy);
  const isBlocked = useController(RegistrationController, ({ isBlocked }) => isBlocked);
  const wallet = useController(WalletConnectController);
  const isLoading = useController(WalletConnectController, ({ isLoading }) => isLoading);
  const submitWalletRegistration = () => {
    // Collected at the moment of the tap, so the latest input counts. If collect returns nothing,
    // the wallet part isn't started.
    const values = registration.collect();
    if (values) wallet.startWalletRegistration(values);
  };
  return (
    <CustomButton
      style="outline"
      text={translate("WALLET_CONNECT.REGESTRATION.JOIN_NOW")}
      isEnabled={!isBusy && !isBlocked}
      isLoading={isLoading}
      onTap={submitWalletRegistration}
    />
  );
}
