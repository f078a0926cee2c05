import type { PageProps } from "@/core/navigation/PageProps";
import { ProviderFrame } from "../providers/components/ProviderFrame";

/** The page on which the player tells a provider who they are. */
export const VerificationFormPage = ({
  arguments: { url },
  close,
}: PageProps<"VerificationFormPage">) => <ProviderFrame url={url} close={close} />;
