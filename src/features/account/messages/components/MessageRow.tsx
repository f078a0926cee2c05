/*
 * Draws one message of the inbox as a row that opens its details on a tap. If the message may be
 * deleted, the row is wrapped for swiping, and a swipe leads through a confirming alert to the
 * controller's `deleteMessage`. The row is memoized by the values of its message, since a reload
 * brings new objects with mostly the same content.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { hasSameValues } from "@/core/state/hasSameValues";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { SwipeToDelete } from "@/ui_kit/rows/SwipeToDelete";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { MessagesController } from "../MessagesController";
import { previewOf, type UserMessage } from "../UserMessage";

/**
 * `isSameRow` compares only `message`. A property added here must be compared there too, or a
 * change to it won't re-render the row.
 */
interface Props {
  readonly message: UserMessage;
}

/** Each visit reloads the messages: unchanged ones must not re-render. */
const isSameRow = (one: Props, other: Props) => hasSameValues(one.message, other.message);

/** A message's subject, date and first words. A swipe deletes it, if allowed. */
export const MessageRow = memo(function MessageRow({ message }: Props) {
  const { id, date, isRead, isDeletable } = message;
  const subject = message.subject || translate("MESSAGES.NO_SUBJECT");
  const messages = useController(MessagesController);
  const { divider: borderColor } = useAppTheme();
  // For a read message the first entry of the label is `false`, and `filter(Boolean)` drops it,
  // leaving the subject and the time. The details page receives the message as this row holds it.
  const row = (
    <View style={[styles.row, { borderColor }]}>
      <CustomTapArea
        label={[!isRead && translate("MESSAGES.UNREAD"), subject, formatWhen(date)]
          .filter(Boolean)
          .join(", ")}
        onTap={() => openPage("MessageDetailsPage", { message })}
        style={styles.content}
      >
        <MessageSummary message={message} />
      </CustomTapArea>
    </View>
  );
  if (!isDeletable) return row;
  // The swipe only opens the question; the message goes once the player confirms.
  return (
    <SwipeToDelete
      id={id}
      label={`${translate("MESSAGES.DELETE_ALERT.OK_BUTTON")} ${subject}`}
      onDelete={() => askToDelete(() => messages.deleteMessage(id))}
    >
      {row}
    </SwipeToDelete>
  );
}, isSameRow);

function MessageSummary({ message }: { readonly message: UserMessage }) {
  const { subject, body, date, isRead } = message;
  const { accentIcon: backgroundColor } = useAppTheme();
  const leftToRight = useLeftToRight();
  const preview = previewOf(body);
  // An empty preview renders no text at all, so that no blank line or gap is left under the
  // subject.
  return (
    <>
      {!isRead && <View style={[styles.mark, { backgroundColor }]} />}
      <View style={styles.head}>
        <AppText weight={isRead ? 500 : 600} numberOfLines={1} style={styles.subject}>
          {subject || translate("MESSAGES.NO_SUBJECT")}
        </AppText>
        <AppText size="small" color="textSecondary">
          {leftToRight(formatWhen(date))}
        </AppText>
      </View>
      {preview !== "" && (
        <AppText size="small" color="textSecondary" numberOfLines={6}>
          {preview}
        </AppText>
      )}
    </>
  );
}

/** The time if it was today, the date otherwise. */
function formatWhen(seconds: number): string {
  // Compares calendar days in the device's time zone, not a span of 24 hours: at 00:10, a message
  // from 23:50 already shows its date. `Date` counts in milliseconds, hence the factor of 1000.
  const isToday = new Date(seconds * 1000).toDateString() === new Date().toDateString();
  return formatEpochSeconds(seconds, isToday ? "time" : "dateWithoutTime");
}

/**
 * Only the primary action carries a handler, so cancelling leaves the message as it is.
 */
function askToDelete(onDelete: () => void) {
  showAlert(translate("MESSAGES.DELETE_ALERT.TITLE"), {
    subtitle: translate("MESSAGES.DELETE_ALERT.SUB_TITLE"),
    primaryAction: {
      label: translate("MESSAGES.DELETE_ALERT.OK_BUTTON"),
      style: "destructive",
      onPressed: onDelete,
    },
    lastAction: { label: translate("MESSAGES.DELETE_ALERT.CANCEL_BUTTON"), style: "cancel" },
  });
}

/**
 * The unread mark is positioned absolutely, so the text doesn't move when it disappears. It spans
 * 5 to 11 from the start edge, inside the padding of 16.
 */
const styles = StyleSheet.create({
  row: { borderBottomWidth: 1 },
  content: { paddingHorizontal: 16, paddingVertical: 12, gap: 2 },
  mark: { position: "absolute", start: 5, top: 19, width: 6, height: 6, borderRadius: 3 },
  head: { flexDirection: "row", alignItems: "center", gap: 12 },
  subject: { flex: 1 },
});
