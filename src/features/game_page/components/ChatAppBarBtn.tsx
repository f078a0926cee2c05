/*
 * Shows a button that opens a game's chat in a tall sheet, on sites that have the chat.
 */
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { requireLogin } from "@/core/navigation/requireLogin";
import { AppBarIconButton } from "@/page_frame/app_bar/AppBarIconButton";

export function ChatAppBarBtn({ gameId }: { readonly gameId: number }) {
  if (!siteConfig().features.eventChat) return null;
  // Handed to requireLogin as a callback, because opening the sheet has to wait for its login
  // check.
  const open = () => openSheet("EventChatPage", { gameId }, { isTall: true });
  return (
    <AppBarIconButton
      icon="chat"
      label={translate("CHAT.EVENT.TITLE")}
      onTap={() => requireLogin(open, "gameView_ChatAppBarBtn")}
    />
  );
}
