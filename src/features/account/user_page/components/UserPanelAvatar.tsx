/*
 * Draws the avatar with a pencil badge on its corner. Picture and badge share one tap area, so a
 * tap on either opens the page for changing the avatar.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { UserAvatar } from "./UserAvatar";

/** The player's avatar, with a button to change it. */
export function UserPanelAvatar() {
  // The theme colours are renamed to style properties, so that they can go into the badge's style
  // by shorthand.
  const { accent: backgroundColor, pageBackground: borderColor } = useAppTheme();
  return (
    <CustomTapArea
      label={translate("USER.USER_CHANGE_AVATAR_PAGE.TITLE")}
      allowsRapidTaps={false}
      onTap={() => openPage("UserChangeAvatarPage")}
      style={styles.avatar}
    >
      <UserAvatar size={64} />
      <View style={[styles.badge, { backgroundColor, borderColor }]}>
        <AppIcon
          name="pencil"
          size={15}
          color="onAccent"
          testID="UserPanelAvatar_Icon_AppIcons.edit"
        />
      </View>
    </CustomTapArea>
  );
}

/**
 * The badge is placed relative to the tap area, which flex-start keeps as small as the avatar. It
 * reaches 4 beyond the corner, and a radius of 14 on a width of 28 makes it a circle.
 */
const styles = StyleSheet.create({
  avatar: { alignSelf: "flex-start" },
  badge: {
    position: "absolute",
    end: -4,
    bottom: -4,
    width: 28,
    height: 28,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 2,
    borderRadius: 14,
  },
});
