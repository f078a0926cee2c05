import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { MainAppBar } from "@/shell/app_bar/MainAppBar";
import { MessengerFrame } from "../messenger/components/MessengerFrame";

/** The player's own chats. */
export const MessengerPage = ({ arguments: wanted }: PageProps<"MessengerPage">) => (
  <>
    <MainAppBar title={translate("CHAT.MESSENGER.TITLE")} />
    <MessengerFrame wish={{ chatId: wanted?.contactId, defaultView: wanted?.listType }} />
  </>
);
