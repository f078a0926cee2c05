import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { ExpandCollapse } from "@/ui_kit/frames/ExpandCollapse";
import { RotatingChevron } from "@/ui_kit/rows/RotatingChevron";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  readonly title: string;
  /** Before the title. */
  readonly mark?: ReactNode;
  /** How much there is within. */
  readonly count?: number;
  readonly isOpen: boolean;
  readonly onToggled: () => void;
  readonly children: ReactNode;
}

/** A row that opens downwards. */
export function FoldingRow({ title, mark, count, isOpen, onToggled, children }: Props) {
  return (
    <View>
      <CustomTapArea aria-expanded={isOpen} onTap={onToggled} style={styles.row}>
        {mark}
        <AppText weight={500} numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.title}>
          {title}
        </AppText>
        {count !== undefined && !isOpen && (
          <AppText size="small" color="textSecondary" maxFontSizeMultiplier={1.2}>
            {count}
          </AppText>
        )}
        <RotatingChevron isOpen={isOpen} />
      </CustomTapArea>
      <ExpandCollapse isOpen={isOpen}>{children}</ExpandCollapse>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 48, flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 16 },
  title: { flex: 1 },
});
