import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { ExpandCollapse } from "../frames/ExpandCollapse";
import { AppText } from "../text/AppText";
import { RotatingChevron } from "./RotatingChevron";

interface Props {
  readonly title: string;
  /** Before the title. */
  readonly mark?: ReactNode;
  /** How much there is within. */
  readonly count?: number;
  readonly countTestID?: string;
  readonly isOpen: boolean;
  readonly onToggled: () => void;
  readonly children: ReactNode;
}

/** A row that opens downwards. */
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
      {/* A recycled row shows something else: that doesn't open, it is open. */}
      <ExpandCollapse key={title} isOpen={isOpen}>
        {children}
      </ExpandCollapse>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 48, flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 16 },
  title: { flex: 1 },
});
