import type { PageProps } from "@/core/navigation/PageProps";
import { ProviderFrame } from "../providers/components/ProviderFrame";

/** IDnow's check by video call. */
export const IdNowVerificationPage = ({
  arguments: { url },
  close,
}: PageProps<"IdNowVerificationPage">) => <ProviderFrame url={url} close={close} />;
