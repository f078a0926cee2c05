import type { PageProps } from "@/core/navigation/PageProps";
import { ProviderFrame } from "../providers/components/ProviderFrame";

/** Somebody at IDnow looks at the player and their identity card, by video. */
export const IdNowVerificationPage = ({
  arguments: { url },
  close,
}: PageProps<"IdNowVerificationPage">) => <ProviderFrame url={url} close={close} />;
