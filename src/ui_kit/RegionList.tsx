/*
 * Lists regions as rows that open and close on their own. The list passes the caller's render
 * functions through to each row, and the row keeps whether it's open and tells the caller about
 * each change. Flags and competitions stay with the caller, so `R` may carry more than the three
 * fields needed here.
 */
import { type ReactNode, useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "./AppText";
import { CustomTapArea } from "./CustomTapArea";
import { ExpandCollapse } from "./ExpandCollapse";
import { RotatingChevron } from "./RotatingChevron";

interface Region {
  readonly id: number;
  readonly name: string;
  readonly matchCount: number;
}

interface Props<R> {
  readonly regions: readonly R[];
  /** 20 by 20. */
  readonly renderFlag: (region: R) => ReactNode;
  /** What a region opens to. */
  readonly renderCompetitions: (region: R) => ReactNode;
  readonly onToggled?: (region: R, isOpen: boolean) => void;
}

/** The regions of a sport; each opens to its competitions. */
export function RegionList<R extends Region>({ regions, ...rest }: Props<R>) {
  return (
    <FlatList
      data={regions}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item, index }) => (
        <RegionRow
          region={item}
          isFirst={index === 0}
          isLast={index === regions.length - 1}
          {...rest}
        />
      )}
    />
  );
}

interface RowProps<R> extends Omit<Props<R>, "regions"> {
  readonly region: R;
  readonly isFirst: boolean;
  readonly isLast: boolean;
}

function RegionRow<R extends Region>(props: RowProps<R>) {
  const { region, isFirst, isLast, renderFlag, renderCompetitions, onToggled } = props;
  const { divider: borderColor } = useAppTheme();
  // Held by the row, so several regions can be open at once. The key is the region's id, so the
  // state follows a region that changes its place, but it lasts only while the row is mounted.
  const [isOpen, setOpen] = useState(false);
  const toggle = () => {
    setOpen(!isOpen);
    // `isOpen` still has the old value here, as `setOpen` takes effect with the next render; so
    // the new one is passed as `!isOpen`.
    onToggled?.(region, !isOpen);
  };
  // Each row but the first draws the line above it, and the last also the one below. Three regions
  // thus get three lines, and none is doubled between two rows.
  return (
    <View style={[!isFirst && styles.divided, isLast && styles.last, { borderColor }]}>
      <CustomTapArea aria-expanded={isOpen} onTap={toggle} style={styles.header}>
        {renderFlag(region)}
        <AppText size="title" numberOfLines={1} style={styles.name}>
          {region.name}
        </AppText>
        {!isOpen && (
          <AppText
            size="small"
            color="sectionHeaderText"
            testID="RegionList_CountOfMatchesInRegion"
          >
            {region.matchCount}
          </AppText>
        )}
        <RotatingChevron isOpen={isOpen} />
      </CustomTapArea>
      <ExpandCollapse isOpen={isOpen}>{renderCompetitions(region)}</ExpandCollapse>
    </View>
  );
}

const styles = StyleSheet.create({
  divided: { borderTopWidth: 1 },
  last: { borderBottomWidth: 1 },
  header: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingVertical: 14,
    paddingHorizontal: 16,
  },
  name: { flex: 1 },
});
