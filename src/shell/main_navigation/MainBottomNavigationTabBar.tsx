/*
 * Draws the row of main tabs at the bottom of the screen and reports taps on them. The bar reads
 * the list of tabs from `mainTabs`; each item reads for itself whether it's the current one, and
 * takes its icon and name from `mainTabRows`. A tap only calls `onTap`: the highlight moves once
 * `mainTabs` has a new `currentIndex`.
 */
import { memo, type ReactNode, useContext } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import type { MainTab } from "@/core/config/mainTabs";
import { translate } from "@/core/localization/translate";
import { mainTabs } from "@/core/navigation/MainTabsService";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { BetslipController } from "@/features/betslip/BetslipController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { useIsNarrowScreen } from "@/ui_kit/frames/useIsNarrowScreen";
import { CustomBadge } from "@/ui_kit/messages/CustomBadge";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { mainTabRows } from "./mainTabRows";

interface Props {
  /** Pass a stable function: a tap then re-renders only the two tabs that change. */
  readonly onTap: (tab: MainTab) => void;
}

export function MainBottomNavigationTabBar({ onTap }: Props) {
  const tabs = useNotifier(mainTabs, ({ tabs }) => tabs);
  const { surface: backgroundColor } = useAppTheme();
  // Read from the context itself, since `useSafeAreaInsets` throws where there's no provider. Here
  // the insets are null then, and the bar gets no padding.
  const insets = useContext(SafeAreaInsetsContext);
  return (
    <View role="tablist" style={[styles.bar, { backgroundColor, paddingBottom: insets?.bottom }]}>
      {tabs.map((tab, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a site may name a tab twice.
        <TabItem key={`${tab} ${index}`} tab={tab} index={index} onTap={onTap} />
      ))}
    </View>
  );
}

interface ItemProps extends Props {
  readonly tab: MainTab;
  readonly index: number;
}

/**
 * `memo` keeps an item from rendering along with the bar while its tab, its index and `onTap` stay
 * the same. Its own hooks can still render it.
 */
const TabItem = memo(function TabItem({ tab, index, onTap }: ItemProps) {
  // Compares positions, as a tab may be there twice: with `top, live, top` and index 2, only the
  // last one is highlighted. The selector returns a boolean, so a move from 0 to 2 changes the
  // result for those two items and leaves item 1 as it is.
  const isCurrent = useNotifier(mainTabs, ({ currentIndex }) => currentIndex === index);
  const isNarrow = useIsNarrowScreen();
  const row = mainTabRows[tab];
  const title = translate(row.title);
  // Only this tab mounts `TabIconWithBadge`, so the other items don't listen to the betslip.
  const hasBadge = tab === "coupon";
  const state = isCurrent ? "active" : "inactive";
  const icon = (
    <AppIcon
      name={row.icon}
      color={isCurrent ? "accentIcon" : "iconSecondary"}
      isActive={isCurrent}
      testID={
        hasBadge
          ? `TabIconWithBadge_${row.icon}`
          : `MainBottomNavigationTabBar_${state}Icon_${title}`
      }
    />
  );
  return (
    <CustomTapArea
      role="tab"
      aria-selected={isCurrent}
      label={title}
      onTap={() => onTap(tab)}
      style={[styles.item, !isNarrow && styles.wide]}
    >
      {hasBadge ? <TabIconWithBadge>{icon}</TabIconWithBadge> : icon}
      <AppText
        size="micro"
        weight={isCurrent ? 700 : 500}
        color={isCurrent ? "accentIcon" : "textSecondary"}
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
      >
        {title}
      </AppText>
    </CustomTapArea>
  );
});

/** The icon of the betslip's tab, with the number of picks on its corner. */
function TabIconWithBadge({ children }: { readonly children: ReactNode }) {
  // Compared with zero below, since `count && …` would give React Native a bare 0 to render
  // outside a text, which is an error.
  const count = useController(BetslipController, ({ selections }) => selections.length);
  return (
    <View>
      {children}
      {count > 0 && (
        <View style={styles.corner}>
          <CustomBadge count={count} isSmall />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row" },
  // The padding keeps the names of neighbouring tabs apart.
  item: {
    flex: 1,
    height: 56,
    alignItems: "center",
    justifyContent: "center",
    gap: 3,
    paddingHorizontal: 2,
  },
  wide: { flexDirection: "row", gap: 8 },
  corner: { position: "absolute", top: -4, start: 18 },
});
