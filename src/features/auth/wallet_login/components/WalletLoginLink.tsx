import { translate } from "@/core/localization/translate";
import { openLoginPage } from "@/core/navigation/loginPages";
import { PromptLine } from "../../components/PromptLine";
import { TextLink } from "../../components/TextLink";

/** For players on the registration page whose wallet already has an account. It stays connected. */
export const WalletLoginLink = () => (
  <PromptLine text={translate("WALLET_CONNECT.REGESTRATION.ALREADY_HAVE_AN_ACCOUNT")}>
    <TextLink
      text={translate("WALLET_CONNECT.REGESTRATION.LOGIN")}
      weight={600}
      onTap={() => openLoginPage()}
    />
  </PromptLine>
);
