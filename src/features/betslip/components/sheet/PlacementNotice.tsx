import { StyleSheet, View } from "react-native";
import { DudPlacementNotice } from "../stake/DudPlacementNotice";

/** A notice at the top of the slip if the player has to deposit or verify their identity first. */
export const PlacementNotice = () => (
  <View style={styles.frame}>
    {/* An empty view, so that the gap above the notice appears only together with the notice. */}
    <View />
    <DudPlacementNotice />
  </View>
);

const styles = StyleSheet.create({ frame: { gap: 8, paddingHorizontal: 8 } });
