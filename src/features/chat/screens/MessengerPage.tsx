/*
 * Frames the messenger between the app bar and a spacer, for logged-in players only. The page's
 * optional arguments become the messenger's wish: `contactId` picks a chat, `listType` a view.
 */
import { useContext } from "react";
import { View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { MessengerFrame } from "../messenger/components/MessengerFrame";

/** The messenger with the player's private chats. */
export function MessengerPage({ arguments: wanted }: PageProps<"MessengerPage">) {
  // Without a provider of insets this is null, and the spacer below gets no height.
  const insets = useContext(SafeAreaInsetsContext);
  return (
    <>
      <MainAppBar title={translate("CHAT.MESSENGER.TITLE")} />
      <PlayersOnly>
        <MessengerFrame wish={{ chatId: wanted?.contactId, defaultView: wanted?.listType }} />
      </PlayersOnly>
      <View style={{ height: insets?.bottom }} />
    </>
  );
}
