import type { PageProps } from "@/core/navigation/PageProps";
import { ProviderFrame } from "../providers/components/ProviderFrame";

/** A provider's form for the player's identity. */
export const VerificationFormPage = ({
  arguments: { url },
  close,
}: PageProps<"VerificationFormPage">) => <ProviderFrame url={url} close={close} />;
