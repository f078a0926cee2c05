import type { PageProps } from "@/core/navigation/PageProps";
import { BankPage } from "../components/web/BankPage";

/** Goes on with a registration whose player the bank has sent back to the app. */
export const RegistrationContinuePage = ({
  arguments: { url },
  close,
}: PageProps<"RegistrationContinuePage">) => <BankPage url={url} close={close} />;
