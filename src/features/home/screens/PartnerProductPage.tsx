import { useState } from "react";
import type { PageProps } from "@/core/navigation/PageProps";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { WebPageView } from "@/features/web/components/WebPageView";
import { buildProductUrl } from "../buttons/buildProductUrl";

type Props = PageProps<"PartnerProductPage">;

/** Another maker's product, inside the app. It begins anew for another player alone. */
export function PartnerProductPage(props: Props) {
  // Before the profile is there, nobody can tell the product the player's name.
  const player = useController(UserSessionController, ({ isProfileLoaded }) =>
    isProfileLoaded ? currentUserId() : "",
  );
  return <PlayersProduct key={player} {...props} />;
}

function PlayersProduct({ arguments: { title, product }, close }: Props) {
  const { profile } = useController(UserSessionController);
  // A break of the connection may bring the player another token.
  const [url] = useState(() => buildProductUrl(product, profile.personal));
  return <WebPageView title={title} url={url} close={close} />;
}
