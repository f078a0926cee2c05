/*
 * Shows the price buttons of game cards and of markets, each in rows of three. The states come
 * from fixed props: a price move up or down, selected, loading, locked, blocked or boosted with
 * the former price. Tapping has no effect and selects nothing.
 */
import { StyleSheet, View } from "react-native";
import { CardOddsButton } from "../odds/CardOddsButton";
import { MarketOddsButton } from "../odds/MarketOddsButton";
import { GallerySection } from "./GallerySection";

/** Buttons with prices, for game cards and markets. */
export function OddsGallery() {
  // The event ids 1 to 3 repeat in each row, so they tell buttons apart only within it. The third
  // card row holds the extremes: a long name with a price of 1001.00, a boost from 1.80 to 2.00,
  // and an empty price.
  return (
    <>
      <GallerySection title="Prices on cards">
        <View style={styles.cards}>
          <CardOddsButton eventId={1} name="1" price="2.15" onTap={doNothing} />
          <CardOddsButton eventId={2} name="X" price="3.30" move={1} onTap={doNothing} />
          <CardOddsButton eventId={3} name="2" price="3.45" move={-1} onTap={doNothing} />
        </View>
        <View style={styles.cards}>
          <CardOddsButton eventId={1} name="1" price="2.15" selection="selected" />
          <CardOddsButton eventId={2} name="X" price="3.30" selection="loading" />
          <CardOddsButton eventId={3} name="2" price="3.45" isLocked />
        </View>
        <View style={styles.cards}>
          <CardOddsButton eventId={1} name="Sankt Orrin 08" price="1001.00" />
          <CardOddsButton eventId={2} name="X" price="2.00" isBoosted formerPrice="1.80" />
          <CardOddsButton eventId={3} name="SP" price="" />
        </View>
      </GallerySection>
      <GallerySection title="Prices in a market">
        <View style={styles.market}>
          <MarketOddsButton eventId={1} name="Over 2.5" price="1.80" move={1} />
          <MarketOddsButton eventId={2} name="Under 2.5" price="2.00" selection="selected" />
          <MarketOddsButton eventId={3} name="Exactly 3 goals" price="4.50" move={-1} isLast />
        </View>
        <View style={styles.market}>
          <MarketOddsButton eventId={1} name="Over 2.5" price="1.80" isLocked />
          <MarketOddsButton eventId={2} name="Under 2.5" price="2.00" isBlocked />
          <MarketOddsButton
            eventId={3}
            name="Exactly 3 goals"
            price="4.50"
            isBoosted
            formerPrice="3.80"
            isLast
          />
        </View>
      </GallerySection>
    </>
  );
}

/**
 * Can stand below the component that uses it, because it is read when the component renders, after
 * the whole module has been evaluated.
 */
const doNothing = () => undefined;

/**
 * Cards keep a gap of 4, while the buttons of a market touch. The last one in a market row
 * therefore has to be marked with isLast.
 */
const styles = StyleSheet.create({
  cards: { flexDirection: "row", gap: 4 },
  market: { flexDirection: "row" },
});
