import type { ReactNode } from "react";
import { Animated, ScrollView, StyleSheet, View } from "react-native";
import type { CmsBadge } from "@/core/content/CmsBadge";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { DeferredItems } from "../lists/DeferredItems";
import { CustomBadge } from "../messages/CustomBadge";
import { useMotion } from "../motion/useMotion";
import { GameBadgeRow } from "../odds/GameBadgeRow";
import { useTabStrip } from "./useTabStrip";

export interface TabBarProps {
  readonly selectedIndex: number;
  readonly onTap: (index: number) => void;
  /** One number for each tab; 0 shows none. */
  readonly counters?: readonly number[];
  /** Lets the tabs scroll. If false, they share the width. */
  readonly isScrollable?: boolean;
  /** The badges above each tab. */
  readonly gameBadges?: readonly (readonly CmsBadge[])[];
  readonly testID?: string;
}

interface Props extends TabBarProps {
  readonly tabs: readonly { readonly key: string; readonly content: ReactNode }[];
}

/** The number of tabs visible on a phone, if they have more than one word. */
const seenTabs = 3;

/** Tabs with an underline for the selected one. */
export function TabBarButton(props: Props) {
  const { tabs, selectedIndex, onTap, counters, isScrollable, gameBadges, testID } = props;
  const colors = useAppTheme();
  // 0: the tabs may not move closer together, or an icon would seem to belong to the name before it.
  const strip = useTabStrip(selectedIndex, 0);
  const items = tabs.map(({ key, content }, index) => (
    <View key={key} {...(isScrollable ? strip.item(index) : { style: styles.share })}>
      <CustomTapArea
        role="tab"
        aria-selected={index === selectedIndex}
        onTap={() => onTap(index)}
        style={[styles.tab, !counters && !isScrollable && styles.centred]}
      >
        <Tab isSelected={index === selectedIndex} badges={gameBadges?.[index]}>
          {content}
        </Tab>
        <Counter count={counters?.[index]} />
      </CustomTapArea>
    </View>
  ));
  const ground = { backgroundColor: colors.pageBackground, borderColor: colors.divider };
  if (!isScrollable) {
    return (
      <View role="tablist" testID={testID} style={[styles.bar, styles.row, ground]}>
        {items}
      </View>
    );
  }
  return (
    <ScrollView
      {...strip.list}
      horizontal
      keyboardShouldPersistTaps="handled"
      role="tablist"
      testID={testID}
      showsHorizontalScrollIndicator={false}
      style={[styles.bar, ground]}
      contentContainerStyle={styles.content}
    >
      <DeferredItems items={items} first={selectedIndex + seenTabs} step={seenTabs} />
    </ScrollView>
  );
}

interface TabProps {
  readonly isSelected: boolean;
  readonly badges?: readonly CmsBadge[];
  readonly children: ReactNode;
}

function Tab({ isSelected, badges = [], children }: TabProps) {
  const colors = useAppTheme();
  const line = useMotion(isSelected ? 1 : 0);
  return (
    <View style={styles.column}>
      {badges.length > 0 && (
        <View style={styles.badges}>
          <GameBadgeRow badges={badges} size="tabBar" isAtEnd />
        </View>
      )}
      {children}
      <Animated.View
        style={[
          styles.line,
          { backgroundColor: colors.storyText, opacity: line, transform: [{ scaleX: line }] },
        ]}
      />
    </View>
  );
}

function Counter({ count = 0 }: { readonly count?: number }) {
  if (count <= 0) return null;
  return <CustomBadge count={count} testID={`TabBarButton_CustomBadge_${count}`} />;
}

const styles = StyleSheet.create({
  // `flexShrink: 0`, or a long page below would shrink the bar and hide the underline.
  bar: { flexGrow: 0, flexShrink: 0, borderBottomWidth: 1 },
  row: { flexDirection: "row" },
  content: { paddingHorizontal: 8 },
  share: { flex: 1 },
  tab: { minWidth: 44, height: 56, flexDirection: "row", alignItems: "center" },
  centred: { justifyContent: "center" },
  column: { height: "100%", flexShrink: 1, justifyContent: "center", marginHorizontal: 8 },
  badges: { position: "absolute", top: 2, start: -8, end: 0 },
  line: { position: "absolute", start: 0, end: 0, bottom: 0, height: 2 },
});
