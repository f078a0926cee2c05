/*
 * Shows the message that was passed in the page's arguments, with its subject and date above and
 * its body as web content below. The message isn't looked up in the controller, which is used only
 * to mark it as read.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { EmbeddedWebContent } from "@/features/web/components/EmbeddedWebContent";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { MessagesController } from "../messages/MessagesController";

/** One message. Opening it marks it as read. */
export function MessageDetailsPage({ arguments: { message } }: PageProps<"MessageDetailsPage">) {
  // The whole message travels with the navigation, so the page can draw it at once.
  const { id, subject, body, date } = message;
  const messages = useController(MessagesController);
  // Renamed so that it can go straight into the style object below.
  const { divider: borderColor } = useAppTheme();
  const leftToRight = useLeftToRight();
  // Runs after the page is drawn, and again only if another message takes its place, not at each
  // render.
  useEffect(() => messages.markRead(id), [messages, id]);
  // An empty subject or body is replaced with a translated text, so neither part is left blank.
  return (
    <View style={styles.page}>
      <MainAppBar title={translate("MESSAGES.DETAILS.TITLE")} />
      <View style={[styles.head, { borderColor }]}>
        <AppText size="headline" weight={600} role="heading">
          {subject || translate("MESSAGES.NO_SUBJECT")}
        </AppText>
        <AppText size="small" color="textSecondary">
          {leftToRight(formatEpochSeconds(date))}
        </AppText>
      </View>
      <EmbeddedWebContent content={body || translate("MESSAGES.DETAILS.EMPTY")} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  head: { gap: 4, padding: 16, borderBottomWidth: 1 },
});
