/*
 * Lays out a sheet's header as one row: a close button, the title and, if given, a text button.
 * The title takes the room that the other two leave. Both buttons only pass taps on to the
 * callbacks from the props, so the header keeps no state.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { AppIcon } from "../pictures/AppIcon";
import { AppText } from "../text/AppText";
import { SheetTitle } from "./SheetTitle";

/**
 * The text is cut off after one line, so keep it short.
 */
export interface HeaderAction {
  readonly text: string;
  readonly onTap: () => void;
  readonly testID?: string;
}

interface Props {
  readonly title: string;
  /** The page's own `close`. */
  readonly onClose: () => void;
  /** A button with one word, such as "Reset". */
  readonly action?: HeaderAction;
  /** For the title. */
  readonly testID?: string;
  readonly closeTestID?: string;
}

/** The header of a page on a bottom sheet, below its handle. */
export function SheetHeader({ title, onClose, action, testID, closeTestID }: Props) {
  const { divider: borderColor } = useAppTheme();
  return (
    <View style={[styles.bar, { borderColor }]}>
      <CustomTapArea
        label={translate("SHEET.CLOSE")}
        onTap={onClose}
        testID={closeTestID}
        style={styles.close}
      >
        <AppIcon name="close" />
      </CustomTapArea>
      <SheetTitle text={title} testID={testID} style={[styles.title, !action && styles.end]} />
      {action && (
        <CustomTapArea testID={action.testID} onTap={action.onTap} style={styles.action}>
          <AppText
            size="title"
            weight={600}
            color="accentLink"
            numberOfLines={1}
            maxFontSizeMultiplier={1.2}
          >
            {action.text}
          </AppText>
        </CustomTapArea>
      )}
    </View>
  );
}

/**
 * The bar's height is fixed, which is why the action's font may grow only by a factor of 1.2. On a
 * sheet 390 wide the action takes at most 195 and the close button 44, so the title keeps at least
 * 151. Without an action, the title's end margin of 16 stands in for the action's padding.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", height: 48, borderBottomWidth: 1 },
  close: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
  title: { flex: 1 },
  end: { marginEnd: 16 },
  action: { height: 44, justifyContent: "center", paddingHorizontal: 16, maxWidth: "50%" },
});
