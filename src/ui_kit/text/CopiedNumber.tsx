import { type Insets, StyleSheet } from "react-native";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { AppIcon } from "../pictures/AppIcon";
import { AppText } from "./AppText";
import { copyWithToast } from "./copyWithToast";

interface Props {
  readonly value: number | string;
  /** The number with its label. */
  readonly text: string;
  /** For screen readers: what a tap does. */
  readonly label?: string;
  /** The message after copying. */
  readonly copied: string;
  readonly hitSlop?: Insets;
  /** For numbers that few players ever need. */
  readonly isFaint?: boolean;
  readonly testID?: string;
  readonly iconTestID?: string;
}

/** Enlarges the touch target: the number's line is only about 20 high. */
const usualSlop = { top: 12, bottom: 12, left: 12, right: 12 };

/** A number that the player may have to tell the support. A tap copies it. */
export function CopiedNumber(props: Props) {
  const { value, text, label, copied, isFaint, hitSlop = usualSlop, testID, iconTestID } = props;
  return (
    <CustomTapArea
      label={label}
      hitSlop={hitSlop}
      onTap={() => copyWithToast(String(value), copied)}
      style={[styles.area, isFaint && styles.faint]}
    >
      <AppText
        size={isFaint ? "caption" : "small"}
        color={isFaint ? "faintText" : "textSecondary"}
        testID={testID}
      >
        {text}
      </AppText>
      <AppIcon
        name="copy"
        size={16}
        color={isFaint ? "faintText" : "iconSecondary"}
        testID={iconTestID}
      />
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  area: { flexDirection: "row", alignItems: "center", gap: 6 },
  faint: { minHeight: 20 },
});
