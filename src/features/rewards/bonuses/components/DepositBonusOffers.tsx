/*
 * Shows the sport and casino bonuses that can be claimed or need a deposit as one row of cards
 * that scrolls sideways. Both lists come from the shared `BonusesController` and are asked for
 * again through `useReloadOnFocus`. Each bonus is paired with the place it is seen at, which its
 * card needs for the banner and the orders.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { useController } from "@/core/state/useController";
import { findLoadState } from "@/ui_kit/states/findLoadState";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import { BonusesController } from "../../BonusesController";
import { type Bonus, bonusKey } from "../Bonus";
import { bonusCardItem } from "../BonusCardItem";
import { CompactBonusCard } from "./CompactBonusCard";
import { useReloadOnFocus } from "./useReloadOnFocus";

/** Whether the player should know of the bonus before a deposit. */
function isOffered(bonus: Bonus): boolean {
  // A bonus that is over is left out even if it could still be claimed by its other fields.
  const { canClaim, needsDeposit } = bonusCardItem(bonus);
  return !bonus.isOver && (canClaim || needsDeposit);
}

/** The bonuses that a deposit may bring. Where there are none, they take no room. */
export function DepositBonusOffers() {
  const controller = useController(BonusesController);
  const sport = useController(BonusesController, ({ sportBonuses }) => sportBonuses.value);
  const casino = useController(BonusesController, ({ casinoBonuses }) => casinoBonuses.value);
  // True as long as at least one of the two lists is loading, even if the other already has
  // offers.
  const isWaiting = useController(BonusesController, ({ sportBonuses, casinoBonuses }) =>
    [sportBonuses, casinoBonuses].some(
      ({ status, value }) => findLoadState(status, value.length === 0) === "loading",
    ),
  );
  useSectionWait(isWaiting);
  const { width } = useWindowDimensions();
  useReloadOnFocus(() => {
    controller.sportBonuses.load();
    controller.casinoBonuses.load();
  });
  // Sport bonuses come first. The place is also part of the key below, so a sport and a casino
  // bonus with the same `bonusKey` don't clash.
  const offers = [
    ...sport.filter(isOffered).map((bonus) => ({ bonus, seen: seenAt.sport })),
    ...casino.filter(isOffered).map((bonus) => ({ bonus, seen: seenAt.casino })),
  ];
  // Must stay below the hooks: they have to run in the same order on each render, with or without
  // offers.
  if (offers.length === 0) return null;
  // Leaves room for the edge of the next card.
  const cardWidth = offers.length === 1 ? width - 16 : Math.min(width - 40, 360);
  // On a screen 390 wide, a single card gets 374 and several get 350 each. From 400 on, several
  // stay at 360.
  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.cards}
    >
      {offers.map(({ bonus, seen }) => (
        <View key={`${seen.place} ${bonusKey(bonus)}`} style={{ width: cardWidth }}>
          <CompactBonusCard bonus={bonus} seen={seen} />
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * Constants outside the component, so that `CompactBonusCard` gets the same object each time and
 * its `memo` can work.
 */
const seenAt = {
  sport: { place: "sport", location: "deposit" },
  casino: { place: "casino", location: "deposit" },
} as const;

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  cards: { gap: 8, padding: 8 },
});
