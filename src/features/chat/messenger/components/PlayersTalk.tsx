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

/** Opens the room for the main tab that the player comes from. */
function Room() {
  const isOpen = useController(ChatWidgetController, ({ current }) => current === "players");
  const [room, setRoom] = useState(() => findRoomOfTab(mainTabs.current));
  const wanted = isOpen ? findRoomOfTab(mainTabs.current) : undefined;
  // A conversation that has begun elsewhere goes on, unless this tab has a room of its own.
  if (wanted && wanted.link !== room?.link) setRoom(wanted);
  return <SocialMessenger initialPage={room} isOpen={isOpen} isTalk />;
}
