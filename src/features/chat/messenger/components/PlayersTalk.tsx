import { useState } from "react";
import { translate } from "@/core/localization/translate";
import { mainTabs } from "@/core/navigation/MainTabsService";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { LoginNotice } from "@/features/auth/components/LoginNotice";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { ChatWidgetController } from "../../ChatWidgetController";
import { findRoomOfTab } from "../findRoomOfTab";
import { SocialMessenger } from "./SocialMessenger";

/** The players' chat behind the floating button. Guests are asked to log in. */
export function PlayersTalk() {
  const player = useController(UserSessionController, () => currentUserId());
  return player ? (
    <Room />
  ) : (
    <LoginNotice title={translate("CHAT.GUEST.TITLE")} text={translate("CHAT.GUEST.TEXT")} />
  );
}

/** The players' chat, in the room for the main tab on which the player has opened it. */
function Room() {
  const isOpen = useController(ChatWidgetController, ({ current }) => current === "players");
  const [room, setRoom] = useState(() => findRoomOfTab(mainTabs.current));
  const wanted = isOpen ? findRoomOfTab(mainTabs.current) : undefined;
  // If the current tab has no room, the player stays in the last one.
  if (wanted && wanted.link !== room?.link) setRoom(wanted);
  return <SocialMessenger initialPage={room} isOpen={isOpen} isTalk />;
}
