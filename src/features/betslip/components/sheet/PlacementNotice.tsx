import { StyleSheet, View } from "react-native";
import { DudPlacementNotice } from "../stake/DudPlacementNotice";

/** What players have to do before they can bet, at the top of the slip. */
export const PlacementNotice = () => (
  <View style={styles.frame}>
    {/* An empty view, so that the gap above the notice appears only together with the notice. */}
    <View />
    <DudPlacementNotice />
  </View>
);

const styles = StyleSheet.create({ frame: { gap: 8, paddingHorizontal: 8 } });
