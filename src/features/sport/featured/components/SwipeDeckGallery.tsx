/*
 * Demonstrates the swipe deck with plain team names in place of games. One controller lives as
 * long as the component; the stack and the buttons both act on it, and its notifications switch
 * the buttons on and off. Its swipe callback collects the teams that went to the end side, and the
 * section's title lists them.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { RoundButton } from "@/ui_kit/buttons/RoundButton";
import { GallerySection } from "@/ui_kit/gallery/GallerySection";
import { AppText } from "@/ui_kit/text/AppText";
import { SwipeDeckController } from "../swipe/SwipeDeckController";
import { SwipeDeck } from "./SwipeDeck";

/**
 * Each name is also its card's React key, so the names must differ.
 */
const teams = ["Kestrel Vale", "Lindholm Athletic", "Harbour City Kites", "Northgate", "Orrin 08"];

/** For the components page: a stack of cards with its buttons. */
export function SwipeDeckGallery() {
  const { surfaceVariant: backgroundColor } = useAppTheme();
  const [taken, setTaken] = useState<readonly string[]>([]);
  // The initializer runs on the first render only, so later renders keep the same deck and its
  // progress. Creating it in the component's body would start a new stack each time.
  const [deck] = useState(() => {
    const made = new SwipeDeckController<string>();
    // No mayGo is given, unlike in a deck that has to hold some cards back.
    made.start(teams, {
      onSwiped(team, direction) {
        // Only "end" counts as taken; a skipped team goes to "start". The updater form is needed
        // because this callback stays from the first render, where the list was still empty.
        if (direction === "end") setTaken((others) => [...others, team]);
      },
    });
    return made;
  });
  const canReturn = useNotifier(deck, (deck) => deck.canReturn);
  const isOver = useNotifier(deck, (deck) => deck.isEmpty);
  // A leaving card means that a flight is under way. Skip and Add are off until it ends, as well
  // as when no card is left.
  const isBusy = useNotifier(deck, (deck) => deck.leaving !== undefined);
  return (
    <GallerySection title={`Taken: ${taken.join(", ") || "none"}`}>
      <View style={styles.deck}>
        <SwipeDeck
          deck={deck}
          keyOf={(team) => team}
          renderCard={(team) => (
            <View style={[styles.card, { backgroundColor }]}>
              <AppText size="display" weight={700}>
                {team}
              </AppText>
            </View>
          )}
        />
      </View>
      <View style={styles.buttons}>
        <RoundButton
          icon="refresh"
          text="Back"
          isEnabled={canReturn}
          onTap={() => deck.returnCard()}
        />
        <RoundButton
          icon="close"
          text="Skip"
          style="grey"
          isEnabled={!isBusy && !isOver}
          onTap={() => deck.swipe("start")}
        />
        <RoundButton
          icon="check"
          text="Add"
          style="primary"
          isEnabled={!isBusy && !isOver}
          onTap={() => deck.swipe("end")}
        />
        <RoundButton icon="repeat" text="Again" onTap={() => deck.refill()} />
      </View>
    </GallerySection>
  );
}

/**
 * The stack inside fills its parent with flex, so the parent needs a definite height here.
 */
const styles = StyleSheet.create({
  deck: { height: 320 },
  card: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 5,
  },
  buttons: { flexDirection: "row", justifyContent: "center", gap: 16 },
});
