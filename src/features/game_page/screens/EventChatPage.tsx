/*
 * Shows the messenger for one game and follows that game through a controller started with the
 * same id. As soon as the controller's status says that the game wasn't found, an effect closes
 * the page.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { MessengerFrame } from "@/features/chat/messenger/components/MessengerFrame";
import { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { PageHeader } from "@/page_frame/PageHeader";

/** The players' chat about a game. It closes when the game is gone. */
export function EventChatPage({ arguments: { gameId }, close }: PageProps<"EventChatPage">) {
  const page = usePageController(GameSubscriptionController, (page) => page.start(gameId));
  const isOver = useNotifier(page, ({ status }) => status === "gameNotFound");
  // biome-ignore lint/correctness/useExhaustiveDependencies: it closes once.
  useEffect(() => {
    // Closing is a side effect and mustn't happen during rendering. Since `isOver` is the sole
    // dependency, a new `close` function from the parent doesn't trigger it again.
    if (isOver) close();
  }, [isOver]);
  return (
    <View style={styles.page}>
      <PageHeader title={translate("CHAT.EVENT.TITLE")} />
      <MessengerFrame wish={{ gameId }} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
