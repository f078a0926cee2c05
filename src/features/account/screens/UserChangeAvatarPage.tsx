/*
 * Shows the avatars in a grid where a tap selects one at once, with no button to confirm.
 * AvatarController owns the list of paths and the selection, and the page follows the selection so
 * that the mark moves when it changes.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { useIsNarrowScreen } from "@/ui_kit/frames/useIsNarrowScreen";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AvatarController } from "../user_page/AvatarController";
import { AvatarPicture } from "../user_page/components/AvatarPicture";

/** The avatars that players can choose from. */
export function UserChangeAvatarPage() {
  const avatars = useController(AvatarController);
  const selected = useController(AvatarController, ({ selectedAvatar }) => selectedAvatar);
  // The path identifies an avatar throughout: as the key, in the test id and when comparing with
  // the selection, so paths must be unique. The label counts from 1, so the first picture is
  // number 1.
  return (
    <View style={styles.page}>
      <MainAppBar title={translate("USER.USER_CHANGE_AVATAR_PAGE.TITLE")} />
      <ScrollView>
        <View role="radiogroup" style={styles.grid}>
          {avatars.avatarPaths.map((path, index) => (
            <CustomTapArea
              key={path}
              role="radio"
              aria-checked={path === selected}
              label={translate("USER.USER_CHANGE_AVATAR_PAGE.PICTURE", {
                number: String(index + 1),
              })}
              onTap={() => avatars.select(path)}
              style={styles.cell}
              testID={`UserChangeAvatarPage_${path}`}
            >
              <AvatarPicture path={path} />
              {path === selected && <SelectionMark />}
            </CustomTapArea>
          ))}
        </View>
      </ScrollView>
    </View>
  );
}

function SelectionMark() {
  // The colours are renamed to style properties, so that they can go into the style objects by
  // shorthand.
  const { accent: backgroundColor, accentText: borderColor } = useAppTheme();
  const isNarrow = useIsNarrowScreen();
  // The badge is a circle because its radius is half its side: 20 gives 10 on a narrow screen, and
  // 40 gives 20 elsewhere.
  const side = isNarrow ? 20 : 40;
  // The badge comes after the ring, so it is drawn on top where they overlap.
  return (
    <>
      <View style={[styles.ring, { borderColor, borderWidth: isNarrow ? 2 : 3 }]} />
      <View
        style={[
          styles.badge,
          { width: side, height: side, borderRadius: side / 2, backgroundColor },
        ]}
      >
        <AppIcon name="check" size={isNarrow ? 15 : 30} color="onAccent" />
      </View>
    </>
  );
}

/**
 * A quarter of the width per cell puts four in a row. The ring sits 4 from the cell's edge and the
 * picture 8, so the ring surrounds the picture. The square cell makes the ring round, and start
 * and end mirror with the writing direction.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  grid: { flexDirection: "row", flexWrap: "wrap", padding: 8 },
  cell: { width: "25%", aspectRatio: 1, padding: 8 },
  ring: { position: "absolute", top: 4, bottom: 4, start: 4, end: 4, borderRadius: 999 },
  badge: {
    position: "absolute",
    end: 4,
    bottom: 4,
    alignItems: "center",
    justifyContent: "center",
  },
});
