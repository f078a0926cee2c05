import type { PageProps } from "@/core/navigation/PageProps";
import { BankPage } from "../components/web/BankPage";

/** Continues a registration after the player's return from their bank. */
export const RegistrationContinuePage = ({
  arguments: { url },
  close,
}: PageProps<"RegistrationContinuePage">) => <BankPage url={url} close={close} />;
