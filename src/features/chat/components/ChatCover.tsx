/*
 * Fills the area over a chat's page with the page's background and, on it, a skeleton or a message
 * with a retry button. It keeps no state: its parent decides how long it stays, when the chat
 * counts as silent and what a retry does.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { ChatSkeleton } from "./ChatSkeleton";

interface Props {
  /** The chat hasn't answered in time. */
  readonly isSilent: boolean;
  readonly onRetry: () => void;
}

/** Covers a chat's page until there's something to see. */
export function ChatCover({ isSilent, onRetry }: Props) {
  const { pageBackground: backgroundColor } = useAppTheme();
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor }]}>
      {isSilent ? (
        <EmptyStateView
          drawing="plug"
          title={translate("CHAT.SILENT.TITLE")}
          text={translate("CHAT.SILENT.TEXT")}
          action={{ text: translate("LOADING.TRY_AGAIN"), onTap: onRetry }}
        />
      ) : (
        <ChatSkeleton />
      )}
    </View>
  );
}
