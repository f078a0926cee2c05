/*
 * Lists the achievements as a scrolling grid under a header with the counter. The controller's
 * sorted list is cut into rows of three, and the list component handles whole rows, not single
 * cards. Each row then places its cards in cells of equal width.
 */
import { FlashList, type ListRenderItemInfo } from "@shopify/flash-list";
import { useMemo } from "react";
import { type ScrollViewProps, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { ListCell } from "@/ui_kit/lists/ListCell";
import { ThrottledScrollView } from "@/ui_kit/lists/ThrottledScrollView";
import { useInitialRenderProps } from "@/ui_kit/lists/useInitialRenderProps";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import type { Achievement } from "../Achievement";
import { AchievementsController } from "../AchievementsController";
import { AchievementCard } from "./AchievementCard";
import { AchievementsCounter } from "./AchievementsCounter";

/**
 * Its length sets how many achievements go into a row, and its values serve as cell indexes and
 * keys. Both `toRows` and `renderRow` depend on it, so they can't disagree on the number of
 * columns.
 */
const columns = [0, 1, 2];

type Row = readonly Achievement[];

/** All achievements, three in a row. */
export function AchievementsGrid() {
  const achievements = useController(AchievementsController, (it) => it.achievements);
  const { bottom } = useSafeAreaInsets();
  const initialRenderProps = useInitialRenderProps();
  // The rows are new arrays, so they're only rebuilt when the controller has a new list.
  const rows = useMemo(() => toRows(achievements), [achievements]);
  return (
    <FlashList
      {...initialRenderProps}
      data={rows}
      keyExtractor={(_, index) => `${index}`}
      renderItem={renderRow}
      ListHeaderComponent={<AchievementsHeader />}
      CellRendererComponent={ListCell}
      renderScrollComponent={renderScroll}
      contentContainerStyle={{ paddingBottom: bottom + 8 }}
    />
  );
}

/**
 * Rounds up so that a last, partly filled row isn't lost: seven achievements give three rows of 3,
 * 3 and 1. An empty list gives no rows.
 */
const toRows = (achievements: readonly Achievement[]): readonly Row[] =>
  Array.from({ length: Math.ceil(achievements.length / columns.length) }, (_, row) =>
    achievements.slice(row * columns.length, (row + 1) * columns.length),
  );

/**
 * Defined outside the component to stay the same function between renders. A new one each time
 * could make the list treat its scroll view as changed.
 */
const renderScroll = (props: ScrollViewProps) => <ThrottledScrollView {...props} />;

/**
 * Renders a cell even where the last row has no achievement. Without the empty ones, a single card
 * would stretch over the full width.
 */
const renderRow = ({ item }: ListRenderItemInfo<Row>) => (
  <View style={styles.row}>
    {columns.map((column) => (
      <View key={column} style={styles.cell}>
        {item[column] && <AchievementCard achievement={item[column]} />}
      </View>
    ))}
  </View>
);

const AchievementsHeader = () => (
  <View style={styles.header}>
    <AchievementsCounter />
    <AppText size="title" weight={600} numberOfLines={1} style={styles.words}>
      {translate("ACHIEVEMENTS.UNLOCKED")}
    </AppText>
    <CustomTapArea
      label={translate("ACHIEVEMENTS.ABOUT")}
      hitSlop={12}
      onTap={() => openPage("AchievementsInfoPage")}
    >
      <AppIcon name="info" size={20} color="iconSecondary" />
    </CustomTapArea>
  </View>
);

/**
 * `words` takes the free width of the header, which pushes the info icon to the far edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", paddingHorizontal: 4, paddingTop: 8 },
  cell: { flex: 1 },
  header: { height: 44, flexDirection: "row", alignItems: "center", gap: 6, paddingHorizontal: 16 },
  words: { flex: 1 },
});
