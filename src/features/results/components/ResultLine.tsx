/*
 * Shows a market's name as a bar that can be tapped, with its winning outcomes folded below. It
 * keeps no state of its own: the parent passes `isOpen` and has to change it in `onTap`, and the
 * chevron and the folding part both follow that value.
 */
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { ExpandCollapse } from "@/ui_kit/frames/ExpandCollapse";
import { RotatingChevron } from "@/ui_kit/rows/RotatingChevron";
import { AppText } from "@/ui_kit/text/AppText";
import type { EventResultLine } from "../parseEventResultLines";

interface Props {
  readonly line: EventResultLine;
  readonly isOpen: boolean;
  readonly onTap: () => void;
}

/** A market of a finished game, which opens to show its winning outcomes. */
export function ResultLine({ line, isOpen, onTap }: Props) {
  // Renamed to the style keys, so that they can go into the style objects by shorthand.
  const { surface: backgroundColor, divider: borderColor } = useAppTheme();
  // The bar is 36 high; with `hitSlop` 4 more above and below react, 44 in all. The line between
  // outcomes is drawn from the second one on, so none doubles the bar's own border.
  return (
    <View>
      <CustomTapArea
        aria-expanded={isOpen}
        hitSlop={{ top: 4, bottom: 4 }}
        onTap={onTap}
        style={[styles.header, { backgroundColor, borderColor }]}
      >
        <AppText weight={500} numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.name}>
          {line.lineName}
        </AppText>
        <RotatingChevron isOpen={isOpen} />
      </CustomTapArea>
      <ExpandCollapse isOpen={isOpen}>
        {line.events.map((event, index) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: two may be called the same.
            key={index}
            style={[styles.event, index > 0 && styles.divided, { borderColor }]}
          >
            <AppText>{event}</AppText>
          </View>
        ))}
      </ExpandCollapse>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    height: 36,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
  },
  name: { flex: 1 },
  event: { minHeight: 40, justifyContent: "center", marginHorizontal: 16, paddingVertical: 8 },
  divided: { borderTopWidth: 1 },
});
