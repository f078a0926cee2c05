/*
 * Shows a label and, if there is an explanation, an icon that opens it as an alert. The icon's
 * name for screen readers contains the label, so that several such icons on a page can be told
 * apart.
 */
import { StyleSheet, View } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import type { ColorRole } from "@/core/theme/colorRoles";
import { AppIcon } from "./AppIcon";
import { AppText } from "./AppText";
import { CustomTapArea } from "./CustomTapArea";

interface Props {
  readonly text: string;
  readonly color?: ColorRole;
  /** The key of an explanation, behind an icon after the label. */
  readonly infoTextKey?: string;
  readonly testID?: string;
}

/** The name of a field, above it. */
export function FieldLabel({ text, color = "inputLabel", infoTextKey, testID }: Props) {
  return (
    <View style={styles.row}>
      <AppText size="small" color={color} numberOfLines={1} style={styles.text} testID={testID}>
        {text}
      </AppText>
      {infoTextKey !== undefined && (
        <CustomTapArea
          label={translate("FIELDS.MORE_INFORMATION", { field: text })}
          hitSlop={12}
          onTap={() => showAlert(translate(infoTextKey))}
        >
          <AppIcon name="info" size={20} color="iconSecondary" />
        </CustomTapArea>
      )}
    </View>
  );
}

/**
 * Since `text` may shrink, a long label is cut off and the icon keeps its place. With a `hitSlop`
 * of 12 on each side, the icon of 20 reacts on 44 by 44.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 8,
    marginBottom: 4,
  },
  text: { flexShrink: 1 },
});
