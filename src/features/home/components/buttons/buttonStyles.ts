import { StyleSheet } from "react-native";

/** How buttons stand beside each other. */
export const buttonStyles = StyleSheet.create({
  pairs: { flexDirection: "row", flexWrap: "wrap", columnGap: 8, paddingHorizontal: 8 },
  // Two share a line; the last one has it for itself if need be.
  cell: { flexGrow: 1, flexBasis: "40%", marginTop: 8 },
});
