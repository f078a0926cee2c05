/*
 * Sums up the slip in one line: the name of the current tab, followed by a detail or a warning
 * icon, never both. The first card supplies the detail, while the check for problems looks through
 * the whole list. The colour comes from the parent, so the line fits the bar it is placed on.
 */
import { StyleSheet, View } from "react-native";
import { useOddsFormatter } from "@/core/formats/useOddsFormatter";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useThrottledNotifier } from "@/ui_kit/lists/useThrottledNotifier";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { BetslipController } from "../../BetslipController";
import { couponTabTitles } from "../../cards/couponTabTitles";
import { awaitsOdds } from "../../cards/DudCard";
import { formatTotalOdds } from "../../cards/totalOdds";
import { describeSystem } from "./describeSystem";

interface Props {
  readonly color: ColorRole;
}

/**
 * "Multiple • 7.91": the kind of bet with its price or size, or a warning icon if the bet can't be made.
 */
export function CouponSummary({ color }: Props) {
  const { cards } = useController(BetslipController);
  const { tab } = useNotifier(cards, ({ tabState }) => tabState.selected);
  // The throttled notifier only tells when to read; the list itself comes from `cards`.
  const list = useNotifier(useThrottledNotifier(cards), () => cards.list);
  const odds = useOddsFormatter();
  const leftToRight = useLeftToRight();
  const [card] = list;
  // An empty list draws nothing. This return has to stay below the hooks, which must run in the
  // same order on every render.
  if (!card) return null;

  // Three singles have no common price, so their detail is empty and the separator is left out
  // too; one single shows its own price.
  const readDetail = () => {
    if (tab === "systemTab") return describeSystem(card.minSize, card.selections.length);
    const hasPrice = tab === "multipleTab" || (tab === "singleTab" && list.length === 1);
    return hasPrice ? formatTotalOdds(card, odds) : "";
  };
  const isOfOneKind = tab !== "complexTab" && tab !== "chainTab";
  // One card with a problem is enough for the warning, but cards that still await odds don't
  // count. On "complexTab" and "chainTab" the icon is never shown.
  const hasProblem =
    isOfOneKind && list.some((card) => card.selectionsProblem && !awaitsOdds(card));
  const detail = hasProblem ? "" : readDetail();
  return (
    <View style={styles.line}>
      <AppText size="small" color={color} numberOfLines={1} maxFontSizeMultiplier={1.2}>
        {translate(couponTabTitles[tab])}
        {detail !== "" && " • "}
        {detail !== "" && (
          <AppText size="small" weight={600} color={color}>
            {leftToRight(detail)}
          </AppText>
        )}
      </AppText>
      {hasProblem && <AppIcon name="warning" size={14} color={color} />}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 4 },
});
