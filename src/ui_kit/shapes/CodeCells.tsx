import { StyleSheet, View } from "react-native";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "../text/AppText";

/** A code of six characters, each in a box. Missing ones are empty boxes. */
export function CodeCells({ text }: { readonly text: string }) {
  const { inputBorder, inactiveBorder, inputFill, surface } = useAppTheme();
  // Codes are written from left to right in every language.
  const flexDirection = useIsRightToLeft() ? "row-reverse" : "row";
  // Splits by character, since one may consist of two UTF-16 units.
  const characters = [...text];
  return (
    <View accessible role="img" aria-label={text} style={[styles.cells, { flexDirection }]}>
      {Array.from({ length: 6 }, (_, index) => {
        const isFilled = index < characters.length;
        const look = {
          borderColor: isFilled ? inputBorder : inactiveBorder,
          backgroundColor: isFilled ? inputFill : surface,
        };
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: the boxes stay where they are.
          <View key={index} aria-hidden style={[styles.cell, look]}>
            <AppText size="title" weight={600}>
              {characters[index]}
            </AppText>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  cells: { gap: 18 },
  cell: {
    flex: 1,
    height: 48,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 8,
  },
});
