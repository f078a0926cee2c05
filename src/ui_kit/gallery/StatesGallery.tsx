/*
 * Shows an empty state, an error state and below them each drawing of the app's set. The drawings
 * are listed from their own table, so a new one appears without a change here.
 */
import { StyleSheet, View } from "react-native";
import { type DrawingName, drawings } from "@/ui_kit/drawings/drawings";
import { StateDrawing } from "@/ui_kit/drawings/StateDrawing";
import { EmptyStateView } from "../states/EmptyStateView";
import { GallerySection } from "./GallerySection";

/**
 * Object.keys loses the exact key type, and the cast brings it back for StateDrawing.
 */
const names = Object.keys(drawings) as DrawingName[];

/** Empty and error states of pages. */
export function StatesGallery() {
  // Only the error has an action. Its "5 seconds" is plain text, with no timer behind it.
  return (
    <>
      <GallerySection title="Empty">
        <EmptyStateView
          drawing="receipt"
          title="Your betslip is empty"
          text="Tap a price to add it here."
        />
      </GallerySection>
      <GallerySection title="Error">
        <EmptyStateView
          drawing="plug"
          title="No connection"
          text="Prices are paused. We will try again in 5 seconds."
          action={{ text: "Try again", onTap: () => undefined }}
        />
      </GallerySection>
      <GallerySection title="Drawings">
        <View style={styles.drawings}>
          {names.map((name) => (
            <StateDrawing key={name} name={name} />
          ))}
        </View>
      </GallerySection>
    </>
  );
}

const styles = StyleSheet.create({
  drawings: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center" },
});
