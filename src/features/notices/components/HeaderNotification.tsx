/*
 * Shows the current notice as a strip that opens the full text when tapped and can be dismissed.
 * The controller chooses the notice; dismissing one makes it choose again, so the next notice may
 * follow in the same strip. If the site has notices switched off, the inner component isn't
 * mounted and its hooks don't run.
 */
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { stripHtmlAndCollapseSpaces } from "@/core/localization/stripHtmlAndCollapseSpaces";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { CmsNotificationsController } from "../CmsNotificationsController";
import { useQuietEntry } from "./useQuietEntry";

/** The site's notice above the pages, if it uses notices. */
export const HeaderNotification = () => (siteConfig().cms.notifications ? <Notice /> : null);

function Notice() {
  // Needed for `dismiss`; the second call picks the notice to show.
  const notices = useController(CmsNotificationsController);
  const notice = useController(
    CmsNotificationsController,
    ({ headerNotification }) => headerNotification,
  );
  const { surface: backgroundColor } = useAppTheme();
  // Stays above the early return, as React needs the same hooks in each render. The strip appears
  // only when there is a notice and this hook lets it in.
  const isIn = useQuietEntry(notice !== undefined);
  if (!notice || !isIn) return null;
  const { id, title, content } = notice;
  // If nothing is left of the content without its markup, the title takes its place in the strip.
  // In the alert, the title is the heading with the text below; without a title, the text itself
  // becomes the heading.
  const text = stripHtmlAndCollapseSpaces(content) || title;
  // The strip only shows two lines.
  const showAll = () => showAlert(title || text, { subtitle: title ? text : undefined });
  // The two tap areas lie side by side, not nested, so closing the notice doesn't open the alert
  // as well.
  return (
    <View style={[styles.strip, { backgroundColor }]}>
      <CustomTapArea onTap={showAll} style={styles.notice}>
        <AppIcon name="info" size={20} color="iconSecondary" />
        <AppText size="small" numberOfLines={2} maxFontSizeMultiplier={1.2} style={styles.text}>
          {text}
        </AppText>
      </CustomTapArea>
      <CustomTapArea
        label={translate("MESSAGES.POPUP.CLOSE")}
        onTap={() => notices.dismiss(id)}
        style={styles.close}
      >
        <AppIcon name="close" size={16} color="iconSecondary" />
      </CustomTapArea>
    </View>
  );
}

/**
 * The strip's height is fixed, which is why its text is held to two lines and may grow with the
 * phone's font size only up to 1.2 times. The close button is as wide as the strip is high, 44
 * each way.
 */
const styles = StyleSheet.create({
  strip: { height: 44, flexDirection: "row" },
  notice: { flex: 1, flexDirection: "row", alignItems: "center", gap: 8, paddingStart: 16 },
  text: { flex: 1 },
  close: { width: 44, alignItems: "center", justifyContent: "center" },
});
