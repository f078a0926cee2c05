/*
 * Shows the title of one news item in a row with two tap areas. The wide one opens the details
 * page, the narrow one asks WhatsNewController to hide the item. The card has no state of its own,
 * so it disappears when its parent stops rendering it.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import type { CmsNotificationItem } from "../CmsNotificationItem";
import { WhatsNewController } from "../WhatsNewController";

interface Props {
  readonly item: CmsNotificationItem;
}

/** One note on what is new. A tap opens it, the cross dismisses it. */
export function WhatsNewCard({ item }: Props) {
  // The id serves for hiding only. The details page gets the title and the content themselves as
  // parameters.
  const { id, title, content } = item;
  const whatsNew = useController(WhatsNewController);
  // The colour depends on the theme, so it is merged in at each render and isn't part of the fixed
  // styles below.
  const { divider: borderColor } = useAppTheme();
  return (
    <View style={[styles.row, { borderColor }]}>
      <CustomTapArea
        onTap={() => openPage("WhatsNewDetailsPage", { title, content })}
        style={styles.texts}
      >
        <AppText weight={500}>{title}</AppText>
        <AppText size="small" weight={600} color="accentLink">
          {translate("WHATS_NEW_NOTIFICATIONS.SHOW_MORE")}
        </AppText>
      </CustomTapArea>
      <CustomTapArea
        label={translate("WHATS_NEW_NOTIFICATIONS.HIDE", { title })}
        onTap={() => whatsNew.hideWhatsNewItem(id)}
        style={styles.close}
      >
        <AppIcon name="close" size={20} color="iconSecondary" />
      </CustomTapArea>
    </View>
  );
}

/**
 * The texts take the width that the cross leaves. The cross can be tapped on 52 by 44, though its
 * icon measures just 20.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", borderBottomWidth: 1 },
  texts: { flex: 1, gap: 4, paddingVertical: 12, paddingStart: 16 },
  close: { width: 52, height: 44, alignItems: "center", justifyContent: "center" },
});
