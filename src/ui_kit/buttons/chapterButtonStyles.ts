import { StyleSheet } from "react-native";

export const buttonHeight = 56;
export const buttonGap = 8;

/** How buttons stand beside each other. */
export const buttonStyles = StyleSheet.create({
  pairs: { flexDirection: "row", flexWrap: "wrap", columnGap: buttonGap, paddingHorizontal: 8 },
  // Two share a line; the last one has it for itself if need be.
  cell: { flexGrow: 1, flexBasis: "40%", marginTop: buttonGap },
});
