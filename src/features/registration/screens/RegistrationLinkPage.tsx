/*
 * Shows the bank's page for the given token, after telling the shared controller that a
 * registration has begun.
 */
import { useEffect } from "react";
import { webPlaces } from "@/core/config/webPlaces";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { BankPage } from "../components/web/BankPage";
import { BankRegistrationController } from "../web/BankRegistrationController";
import { buildBankPageUrl } from "../web/buildBankPageUrl";

/** Registration by a login at the player's bank. */
export function RegistrationLinkPage({
  arguments: { token },
  close,
}: PageProps<"RegistrationLinkPage">) {
  const bank = useController(BankRegistrationController);
  // Has to happen before the player comes back: a return without a registration begun leads to the
  // login page instead of logging them in.
  useEffect(() => bank.begin(), [bank]);
  return (
    <BankPage
      url={buildBankPageUrl(token)}
      outside={webPlaces.bankRegistrationOutside}
      close={close}
    />
  );
}
