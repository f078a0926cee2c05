import { useState } from "react";
import type { PageProps } from "@/core/navigation/PageProps";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { WebPageView } from "@/features/web/components/WebPageView";
import { buildProductUrl } from "../buttons/buildProductUrl";

type Props = PageProps<"PartnerProductPage">;

/** A third-party product, inside the app. It only reloads for another player. */
export function PartnerProductPage(props: Props) {
  // The product's URL contains the player's name, so it's built again once the profile has loaded.
  const player = useController(UserSessionController, ({ isProfileLoaded }) =>
    isProfileLoaded ? currentUserId() : "",
  );
  return <PlayersProduct key={player} {...props} />;
}

function PlayersProduct({ arguments: { title, product }, close }: Props) {
  const { profile } = useController(UserSessionController);
  // Built once: a reconnect may bring a new auth token, and must not reload the product.
  const [url] = useState(() => buildProductUrl(product, profile.personal));
  return <WebPageView title={title} url={url} close={close} />;
}
