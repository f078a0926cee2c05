import type { ReactNode } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useNotifier } from "@/core/state/useNotifier";
import type { SwipeDeckController } from "../swipe/SwipeDeckController";
import { DeckCard } from "./DeckCard";

interface Props<Card> {
  readonly deck: SwipeDeckController<Card>;
  readonly keyOf: (card: Card) => string | number;
  readonly renderCard: (card: Card) => ReactNode;
}

/** The number of mounted cards. Others would be hidden behind them. */
const visibleCards = 4;

/** A stack of cards. The top one follows the finger, and flies away when it's let go far enough out. */
export function SwipeDeck<Card>({ deck, keyOf, renderCard }: Props<Card>) {
  const cards = useNotifier(deck, ({ deck }) => deck);
  const leaving = useNotifier(deck, ({ leaving }) => leaving);
  const { width } = useWindowDimensions();
  const visible = cards.slice(0, visibleCards);
  return (
    <View style={styles.stack}>
      {visible
        .map((card, depth) => (
          <DeckCard
            key={keyOf(card)}
            depth={depth}
            width={width}
            leaving={depth === 0 ? leaving : undefined}
            comesBack={card === deck.returned}
            onSwipe={(direction) => deck.swipe(direction)}
            onGone={deck.onGone}
          >
            {renderCard(card)}
          </DeckCard>
        ))
        // Reversed, since what renders last lies on top.
        .reverse()}
    </View>
  );
}

const styles = StyleSheet.create({
  // Leaves space for three cards that stick out above the top one.
  stack: { flex: 1, marginTop: 32, marginHorizontal: 8 },
});
