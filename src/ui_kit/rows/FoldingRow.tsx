/*
 * Shows a header that folds and unfolds the content below it. It keeps no open state of its own: a
 * tap just calls `onToggled`, and the owner has to pass the new `isOpen`, which the chevron, the
 * count and the content all follow.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { ExpandCollapse } from "../frames/ExpandCollapse";
import { AppText } from "../text/AppText";
import { RotatingChevron } from "./RotatingChevron";

interface Props {
  /**
   * Also the key of the folding part, so a new title remounts the children and resets their state.
   */
  readonly title: string;
  /** Before the title. */
  readonly mark?: ReactNode;
  /** The number of items inside. */
  readonly count?: number;
  /**
   * Can't be found while the row is open, since the count is hidden then.
   */
  readonly countTestID?: string;
  readonly isOpen: boolean;
  readonly onToggled: () => void;
  readonly children: ReactNode;
}

/** An expandable row. */
export function FoldingRow(props: Props) {
  const { title, mark, count, countTestID, isOpen, onToggled, children } = props;
  return (
    <View>
      <CustomTapArea aria-expanded={isOpen} onTap={onToggled} style={styles.row}>
        {mark}
        <AppText weight={500} numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.title}>
          {title}
        </AppText>
        {count !== undefined && !isOpen && (
          <AppText
            testID={countTestID}
            size="small"
            color="textSecondary"
            maxFontSizeMultiplier={1.2}
          >
            {count}
          </AppText>
        )}
        <RotatingChevron isOpen={isOpen} />
      </CustomTapArea>
      {/* Remounts when the list recycles the row, so that another open row doesn't animate. */}
      <ExpandCollapse key={title} isOpen={isOpen}>
        {children}
      </ExpandCollapse>
    </View>
  );
}

/**
 * The row's height doesn't grow with its texts, so their font scaling is capped at 1.2.
 */
const styles = StyleSheet.create({
  row: { height: 48, flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 16 },
  title: { flex: 1 },
});
