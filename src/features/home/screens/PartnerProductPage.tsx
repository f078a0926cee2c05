import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { WebPageView } from "@/features/web/components/WebPageView";
import { buildProductUrl } from "../buttons/buildProductUrl";

/** Another maker's product, inside the app. */
export function PartnerProductPage({
  arguments: { title, product },
  close,
}: PageProps<"PartnerProductPage">) {
  const url = useController(UserSessionController, ({ profile }) =>
    buildProductUrl(product, profile.personal),
  );
  return <WebPageView title={title} url={url} close={close} />;
}
