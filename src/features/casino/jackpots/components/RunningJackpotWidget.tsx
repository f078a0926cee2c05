/*
 * Shows the winners in one endless moving line between a title and a divider. The widget builds
 * the entries once per render and passes them as children to SeenMarquee, which alone holds the
 * visibility state. The whole row therefore scrolls on without the entries being rebuilt when it
 * leaves or enters the screen.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { formatAmount } from "@/core/formats/formatAmount";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { AppIcon, type IconName } from "@/ui_kit/pictures/AppIcon";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { AppText } from "@/ui_kit/text/AppText";
import { Marquee } from "@/ui_kit/text/Marquee";
import { usePageDirection } from "@/ui_kit/text/usePageDirection";
import { useWhileVisible } from "../../components/useWhileVisible";
import type { JackpotHistoryEntry } from "../fetchPlayerJackpotHistory";

interface Props {
  /**
   * Entries are keyed by their index, so the same player and amount may occur twice.
   */
  readonly entries: readonly JackpotHistoryEntry[];
  readonly icon?: IconName;
  readonly title: string;
  /** Currency or unit of the amounts. */
  readonly unit: string;
}

/** A ticker with the latest jackpot winners. Without any it takes no space. */
export function RunningJackpotWidget({ entries, icon = "jackpot", title, unit }: Props) {
  // Both hooks stand above the early return, since React needs the same hooks in the same order on
  // each render, also when the list goes from empty to filled.
  const isRightToLeft = useIsRightToLeft();
  const inPageDirection = usePageDirection();
  if (entries.length === 0) return null;
  return (
    <View testID="RunningJackpotWidget_Column" style={styles.column}>
      <View style={styles.title} testID="RunningJackpotWidget_TopGradientRow">
        <Line />
        <AppText weight={600} testID={`RunningJackpotWidget_${title}`}>
          {title}
        </AppText>
        <Line />
      </View>
      <SeenMarquee>
        <View style={styles.entries} testID="RunningJackpotWidget_TickerText">
          {entries.map(({ playerId, amount }, index) => {
            // Amounts are shown without decimals. The unit follows the number, or precedes it in
            // right-to-left languages: 500 with the unit "points" reads "500 points" or "points
            // 500".
            const whole = formatAmount(amount, { decimals: 0, truncate: false, isGrouped: true });
            return (
              // biome-ignore lint/suspicious/noArrayIndexKey: an entry is its place.
              <View key={index} style={styles.entry}>
                <AppIcon
                  name={icon}
                  size={16}
                  color="accentIcon"
                  testID="RunningJackpotWidget_Icon"
                />
                <View style={styles.words}>
                  <AppText color="textSecondary" testID="RunningJackpotWidget_PlayerId">
                    {inPageDirection(`ID: ${playerId} -`)}
                  </AppText>
                  <AppText weight={600} testID="RunningJackpotWidget_Amount_Currency_Symbol">
                    {isRightToLeft ? `${unit} ${whole}` : `${whole} ${unit}`}
                  </AppText>
                </View>
              </View>
            );
          })}
        </View>
      </SeenMarquee>
      <HairlineDivider testID="RunningJackpotWidget_BottomGradientRow" />
    </View>
  );
}

/**
 * A marquee that pauses while it isn't visible. It's a separate component, so that a pause doesn't
 * re-render the entries.
 */
function SeenMarquee({ children }: { readonly children: ReactNode }) {
  // Starts as false, so the marquee stands still until it's first reported as visible.
  const [isSeen, setSeen] = useState(false);
  // The callback runs when the view becomes visible, and the function it returns undoes that when
  // the view is hidden.
  const ref = useWhileVisible(() => {
    setSeen(true);
    return () => setSeen(false);
  });
  // The ref sits on a plain View around the marquee, so what is observed is the frame and not the
  // moving content. The children come from the parent as the same element, so React can skip them
  // when only the pause changes.
  return (
    <View ref={ref}>
      <Marquee msPerPoint={20} isEndless isPaused={!isSeen}>
        {children}
      </Marquee>
    </View>
  );
}

/**
 * Two of these share the space beside the title equally, which keeps the title in the middle.
 */
const Line = () => (
  <View style={styles.line}>
    <HairlineDivider />
  </View>
);

/**
 * Each entry carries its own start padding of 16 instead of a gap in the row. A gap would separate
 * only neighbours, leaving no space between the last entry and the first one when the line
 * repeats.
 */
const styles = StyleSheet.create({
  column: { gap: 8, paddingTop: 16 },
  title: { flexDirection: "row", alignItems: "center", gap: 8 },
  line: { flex: 1 },
  entries: { flexDirection: "row" },
  entry: { flexDirection: "row", alignItems: "center", paddingStart: 16 },
  words: { flexDirection: "row", gap: 4, paddingStart: 8 },
});
