import { StyleSheet } from "react-native";

export const buttonHeight = 56;
export const buttonGap = 8;

/** The layout of several `ChapterButton`s. */
export const buttonStyles = StyleSheet.create({
  pairs: { flexDirection: "row", flexWrap: "wrap", columnGap: buttonGap, paddingHorizontal: 8 },
  // Two in a line; an odd last one fills its line.
  cell: { flexGrow: 1, flexBasis: "40%", marginTop: buttonGap },
});
