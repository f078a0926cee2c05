import { StyleSheet, View } from "react-native";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { RtlMirror } from "@/ui_kit/frames/RtlMirror";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  /** Must end with a space, since the link follows directly. */
  readonly description: string;
  readonly link: string;
  readonly onTap: () => void;
}

/** A hint below the sums, with a link to the setting or rules that it's about. */
export const OddsSettingMenu = ({ description, link, onTap }: Props) => (
  <CustomTapArea allowsRapidTaps={false} onTap={onTap} style={styles.line}>
    <AppIcon name="info" size={16} color="iconSecondary" />
    <AppText size="caption" color="textSecondary" style={styles.text}>
      {description}
      <AppText size="caption" color="accentLink">
        {link}
      </AppText>
      {"\u00a0"}
      <RtlMirror>
        <View
          style={styles.forward}
          testID="OddsSettingMenu_CustomAdaptWidgetRLT_rotated_AppIcons.double_down"
        >
          <AppIcon name="doubleChevronDown" size={12} color="accentIcon" />
        </View>
      </RtlMirror>
    </AppText>
  </CustomTapArea>
);

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "flex-start", gap: 8 },
  text: { flex: 1 },
  // Aligns the icon with the text.
  forward: { transform: [{ translateY: 2 }, { rotate: "-90deg" }] },
});
