import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useExclusion } from "@/core/feedback/useExclusion";
import { translate } from "@/core/localization/translate";
import { openLoginPage } from "@/core/navigation/loginPages";
import { mainTabs } from "@/core/navigation/MainTabsService";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { ChatWidgetController } from "../../ChatWidgetController";
import { findRoomOfTab } from "../findRoomOfTab";
import { SocialMessenger } from "./SocialMessenger";

/** The players' chat behind the floating button. Guests find the way in. */
export function PlayersTalk() {
  const player = useController(UserSessionController, () => currentUserId());
  return player ? <Room /> : <Invitation />;
}

/** It opens where players talk about the tab that the player comes from. */
function Room() {
  const isOpen = useController(ChatWidgetController, ({ current }) => current === "players");
  const [room, setRoom] = useState(() => findRoomOfTab(mainTabs.current));
  const wanted = isOpen ? findRoomOfTab(mainTabs.current) : undefined;
  // A talk that has begun elsewhere goes on, unless this tab has one of its own.
  if (wanted && wanted.link !== room?.link) setRoom(wanted);
  return <SocialMessenger initialPage={room} isOpen={isOpen} isTalk />;
}

function Invitation() {
  const exclusion = useExclusion();
  if (exclusion) return <EmptyStateView drawing="cone" {...exclusion} />;
  return (
    <View style={styles.page}>
      <EmptyStateView
        drawing="person"
        title={translate("CHAT.GUEST.TITLE")}
        text={translate("CHAT.GUEST.TEXT")}
      />
      <CustomButton
        style="secondary"
        text={translate("APP_BAR_BALANCE_BUTTON.LOGIN")}
        onTap={() => openLoginPage()}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, padding: 8 } });
