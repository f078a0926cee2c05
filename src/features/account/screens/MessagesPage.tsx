/*
 * Lists the player's messages below a filter bar. The inner component loads them when it mounts
 * and removes the filter when it unmounts. List, status and filter all come from the shared
 * `MessagesController`, which the filter page changes as well, so a filter applied there shows
 * here.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { FilteredList } from "@/ui_kit/lists/FilteredList";
import { MessageRow } from "../messages/components/MessageRow";
import { MessagesFilterBar } from "../messages/components/MessagesFilterBar";
import { MessagesSkeleton } from "../messages/components/MessagesSkeleton";
import { MessagesController } from "../messages/MessagesController";
import type { UserMessage } from "../messages/UserMessage";

/** The operator's messages to the player. */
export const MessagesPage = () => (
  <View style={styles.page}>
    <MainAppBar title={translate("MESSAGES.TITLE")} />
    <PlayersOnly>
      <Messages />
    </PlayersOnly>
  </View>
);

/**
 * A component of its own inside `PlayersOnly`, so that its loading effect runs only when it's
 * rendered there.
 */
function Messages() {
  // Used for the methods; the next three lines select the values that the list shows.
  const controller = useController(MessagesController);
  const messages = useController(MessagesController, (it) => it.messages);
  const status = useController(MessagesController, (it) => it.status);
  const filter = useController(MessagesController, (it) => it.filter);
  // The menu loads the messages, too, but a link may skip it.
  useEffect(() => {
    // The effect depends on the controller alone, so a new filter or status doesn't start it
    // again.
    controller.loadMessages();
    // Otherwise it might hide the message that the player comes for next time.
    return () => controller.applyFilter();
  }, [controller]);
  // With a filter, an empty list says that nothing matches, not that there are no messages.
  // `loadMessages` is passed without its object for refreshing, so it must work when called on its
  // own.
  return (
    <FilteredList
      top={<MessagesFilterBar />}
      filter={filter}
      status={status}
      items={messages}
      keyOf={({ id }) => `${id}`}
      renderItem={renderMessage}
      skeleton={<MessagesSkeleton />}
      empty={{
        drawing: "envelope",
        title: translate(filter ? "MESSAGES.EMPTY_PAGE.FILTERED" : "MESSAGES.EMPTY_PAGE.TITLE"),
        text: translate("MESSAGES.EMPTY_PAGE.SUB_TITLE"),
        testID: "MessagesEmptyState_EMPTY_PAGE.TITLE",
      }}
      errorTitle={translate("MESSAGES.ERROR")}
      onRefresh={controller.loadMessages}
    />
  );
}

/**
 * Defined outside the component, so the list gets the same function at each render and has no
 * reason to draw its rows again because of it.
 */
const renderMessage = ({ item }: { readonly item: UserMessage }) => <MessageRow message={item} />;

const styles = StyleSheet.create({ page: { flex: 1 } });
