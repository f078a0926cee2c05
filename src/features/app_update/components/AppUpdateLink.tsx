/*
 * Shows a link to the update page while AppUpdateChecker has an update to offer, and nothing
 * otherwise. As it listens to the checker, it also appears when the store answers only after the
 * start has stopped waiting.
 */
import { StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { AppUpdateChecker } from "../AppUpdateChecker";

/** Links to the newer version, if there is one. */
export function AppUpdateLink() {
  // Selects a boolean, as a recommended and a required update are offered in the same way.
  const isOffered = useController(AppUpdateChecker, ({ status }) => status !== "notNeedUpdate");
  if (!isOffered) return null;
  return (
    <CustomTapArea
      onTap={() => openPage("AppUpdatePage", { isOverApp: true })}
      hitSlop={6}
      style={styles.link}
    >
      <AppText size="small" color="accentLink">
        {translate("LEFT_DRAWER.UPDATE_TEXT")}
      </AppText>
      <AppIcon name="refresh" size={16} color="accentIcon" />
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  link: { flexDirection: "row", alignItems: "center", gap: 4, padding: 8 },
});
