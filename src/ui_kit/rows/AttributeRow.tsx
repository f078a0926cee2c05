/*
 * Lays out one detail: a label, an optional explanation icon, the value and any trailing content,
 * with an optional divider below. While the value is loading, a skeleton takes its place;
 * afterwards `Value` draws it. If there's a message for copying, `Value` also wraps the text in a
 * tap area.
 */
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { textEnd } from "../fields/textEnd";
import { AppIcon } from "../pictures/AppIcon";
import { ValueSkeleton } from "../skeletons/moneySkeletons";
import { AppText } from "../text/AppText";
import { copyWithToast } from "../text/copyWithToast";
import { lineLimit } from "../text/lineLimit";
import { HairlineDivider } from "./HairlineDivider";
import { InfoMark } from "./InfoMark";

interface Props {
  readonly label: string;
  /**
   * Without a value there's no skeleton either, even while loading. An empty string is enough to
   * reserve the place.
   */
  readonly value?: string;
  /** An explanation, opened by an icon after the label. */
  readonly info?: string;
  /** Whether the value is loading. */
  readonly isLoading?: boolean;
  /** Makes a tap copy the value, and then shows this message. */
  readonly copied?: string;
  /**
   * Comes after the value, and stays visible while that is loading.
   */
  readonly trailing?: ReactNode;
  readonly showDivider?: boolean;
  /** For label and value. */
  readonly textStyle?: StyleProp<TextStyle>;
  /**
   * Applied after `textStyle`, so it wins where both set the same property.
   */
  readonly valueStyle?: StyleProp<TextStyle>;
  readonly style?: StyleProp<ViewStyle>;
}

/** A row of details: the label at the start, the value at the end. */
export function AttributeRow(props: Props) {
  const {
    label,
    value,
    info,
    isLoading = false,
    copied,
    trailing,
    showDivider = false,
    textStyle,
    valueStyle,
    style,
  } = props;
  return (
    <>
      <View style={[styles.row, style]}>
        <AppText
          size="small"
          color="textSecondary"
          numberOfLines={lineLimit()}
          style={[styles.label, textStyle]}
          testID={`AttributeRow_Text_${label}`}
        >
          {label}
        </AppText>
        {info !== undefined && (
          <View style={styles.info}>
            <InfoMark about={label} text={info} />
          </View>
        )}
        {value !== undefined && isLoading && <ValueSkeleton />}
        {value !== undefined && !isLoading && (
          <Value label={label} text={value} copied={copied} style={[textStyle, valueStyle]} />
        )}
        {trailing}
      </View>
      {showDivider && <HairlineDivider />}
    </>
  );
}

interface ValueProps extends Pick<Props, "label" | "copied"> {
  readonly text: string;
  readonly style: StyleProp<TextStyle>;
}

/**
 * Both forms use the same text element. The copyable one is announced with its label: "Id" and
 * "42" become "Id, 42".
 */
function Value({ label, text, copied, style }: ValueProps) {
  const value = (
    <AppText size="small" weight={600} numberOfLines={6} style={[styles.value, style]}>
      {text}
    </AppText>
  );
  // Only undefined turns copying off; an empty message doesn't.
  if (copied === undefined) return value;
  return (
    <CustomTapArea
      label={`${label}, ${text}`}
      hitSlop={{ top: 10, bottom: 10, left: 16, right: 16 }}
      onTap={() => copyWithToast(text, copied)}
      style={styles.copied}
    >
      {value}
      <AppIcon name="copy" size={16} color="iconSecondary" />
    </CustomTapArea>
  );
}

/**
 * With an explanation, the column gap of 22 and the margin of -14 leave 8 between label and icon.
 * The icon's view takes the spare width, which pushes the value to the end.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 24,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 22,
  },
  label: { flexShrink: 1 },
  // Keeps the icon beside the label.
  info: { flex: 1, alignItems: "flex-start", marginStart: -14 },
  value: { flexShrink: 1, ...textEnd },
  copied: { flexShrink: 1, flexDirection: "row", alignItems: "center", gap: 8 },
});
