import { useEffect } from "react";
import { webPlaces } from "@/core/config/webPlaces";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { BankPage } from "../components/web/BankPage";
import { BankRegistrationController } from "../web/BankRegistrationController";
import { buildBankPageUrl } from "../web/buildBankPageUrl";

/** Where newcomers open an account by showing their bank who they are. */
export function RegistrationLinkPage({
  arguments: { token },
  close,
}: PageProps<"RegistrationLinkPage">) {
  const bank = useController(BankRegistrationController);
  useEffect(() => bank.begin(), [bank]);
  return (
    <BankPage
      url={buildBankPageUrl(token)}
      outside={webPlaces.bankRegistrationOutside}
      close={close}
    />
  );
}
