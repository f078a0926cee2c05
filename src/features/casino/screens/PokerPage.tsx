/*
 * Shows the poker tables in a web frame, or a login prompt for a guest. The content is built first
 * and then placed: bare in a main tab, or inside a titled ProductPage elsewhere.
 */
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { handlePokerFrameNavigation } from "@/features/web/frame_links/handlePokerFrameNavigation";
import { usePageFrame } from "@/page_frame/PageFrame";
import { buildProductLaunchUrl } from "../products/buildProductLaunchUrl";
import { LoginAttention } from "../products/components/LoginAttention";
import { PlayersFrame } from "../products/components/PlayersFrame";
import { ProductPage } from "../products/components/ProductPage";

/** The poker tables: a page, or a main tab of some sites. */
export function PokerPage({ arguments: titled, close }: PageProps<"PokerPage">) {
  // An empty id stands for a guest. The selector yields a boolean, so guest and player are told
  // apart without keeping the id here.
  const isGuest = useController(UserSessionController, () => currentUserId() === "");
  const tables = isGuest ? (
    <LoginAttention />
  ) : (
    <PlayersFrame
      findUrl={() => buildProductLaunchUrl("poker")}
      place="poker"
      close={close}
      policy={handlePokerFrameNavigation}
    />
  );
  // This hook runs on each render because no return comes before it. Keep it that way, or the
  // order of hooks would change between renders.
  if (usePageFrame().kind === "tab") return tables;
  return <ProductPage title={titled?.title || translate("POKER.TITLE")}>{tables}</ProductPage>;
}
