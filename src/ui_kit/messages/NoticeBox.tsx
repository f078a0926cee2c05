import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { AppIcon } from "../pictures/AppIcon";
import { AppText } from "../text/AppText";

interface Props {
  readonly text: string;
  /** For something that keeps the player from continuing. */
  readonly isWarning?: boolean;
  readonly link?: { readonly text: string; readonly onTap: () => void; readonly testID?: string };
}

/** A notice for the top of a page, to be read before using it. At most one per page. */
export function NoticeBox({ text, isWarning = false, link }: Props) {
  const { surface: backgroundColor } = useAppTheme();
  return (
    <View style={[styles.box, { backgroundColor }]}>
      <AppIcon
        name={isWarning ? "warning" : "info"}
        size={20}
        color={isWarning ? "warning" : "iconSecondary"}
      />
      <View style={styles.texts}>
        <AppText size="small">{text}</AppText>
        {link && (
          <CustomTapArea
            hitSlop={{ top: 12, bottom: 16 }}
            onTap={link.onTap}
            style={styles.link}
            testID={link.testID}
          >
            <AppText size="small" weight={600} color="accentLink">
              {link.text}
            </AppText>
          </CustomTapArea>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: "row", gap: 8, padding: 8, borderRadius: 5 },
  // Aligns the first line with the middle of the icon.
  texts: { flex: 1, gap: 4, paddingVertical: 2 },
  link: { alignSelf: "flex-start" },
});
