/*
 * Builds the title line of a card: the name of the bet type, then one detail chosen by type and
 * count. A system shows its size through `SystemSize`, which can also open the chooser; other
 * types show the number of bets or the total price. Everything is derived from the card on each
 * render, and nothing is stored here.
 */
import { StyleSheet, View } from "react-native";
import { dudTypes } from "@/core/bets/dudTypes";
import { useOddsFormatter } from "@/core/formats/useOddsFormatter";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { BetslipController } from "../../BetslipController";
import type { DudCard } from "../../cards/DudCard";
import { formatTotalOdds, hasOnePrice } from "../../cards/totalOdds";
import { describeSystem } from "./describeSystem";
import { openSystemChooser } from "./openSystemChooser";

/** The kind of bet, with its total price or the number of combinations. */
export function BetTitle({ card }: { readonly card: DudCard }) {
  const { type, minSize, betCount } = card;
  const odds = useOddsFormatter();
  const leftToRight = useLeftToRight();
  // Empty when the card has no single price, which also switches the text below to the "body"
  // size. The count goes first: a `betCount` of 3 shows "x3", and the price appears for a count of
  // 1.
  const price = hasOnePrice(card) ? formatTotalOdds(card, odds) : "";
  return (
    <View style={styles.line}>
      <AppText weight={600} numberOfLines={1} style={styles.name}>
        {translate(dudTypes[type].title, { size: `${minSize}` })}
      </AppText>
      {type === "system" ? (
        <SystemSize card={card} />
      ) : (
        <AppText size={price ? "price" : "body"} weight={600}>
          {leftToRight(betCount > 1 ? `x${betCount}` : price)}
        </AppText>
      )}
    </View>
  );
}

/**
 * Needs the controller's `cards` besides the card, because the chooser is opened with both.
 */
function SystemSize({ card }: { readonly card: DudCard }) {
  const { cards } = useController(BetslipController);
  const leftToRight = useLeftToRight();
  const { minSize, selections } = card;
  // The size can't be chosen for three outcomes: there is only one possible system.
  const isOpen = selections.length > 3;
  // The tap handler and the chevron depend on the same flag, so the arrow never promises a choice
  // that a tap doesn't give. With 3 outcomes both are absent, with 4 both are there.
  return (
    <CustomTapArea
      onTap={isOpen ? () => openSystemChooser(cards, card) : undefined}
      hitSlop={12}
      style={styles.size}
    >
      <AppText weight={600}>{leftToRight(describeSystem(minSize, selections.length))}</AppText>
      {isOpen && <AppIcon name="chevronDown" size={12} color="iconSecondary" />}
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  line: {
    minHeight: 24,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 16,
  },
  name: { flex: 1 },
  size: { flexDirection: "row", alignItems: "center", gap: 8 },
});
