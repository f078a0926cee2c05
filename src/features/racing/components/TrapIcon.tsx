/*
 * Draws a small jacket with the trap number on it, coloured by `trapColors`.
 */
import { StyleSheet, View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "@/ui_kit/text/AppText";
import { trapColors } from "./trapColors";

interface Props {
  /**
   * Counts from 1. Zero or less leaves the box without a number.
   */
  readonly trap: number;
  readonly regionId: number;
}

/** A greyhound's number in the colours of its jacket. Without a fill if these are unknown. */
export function TrapIcon({ trap, regionId }: Props) {
  const { mutedBorder: borderColor } = useAppTheme();
  // If `undefined`, the border stays and the number falls back to the default text colour.
  const colors = trapColors(trap, regionId);
  // The box is 24 wide with a border of 1, which leaves 22 inside, the size of the drawing.
  // Stripes 4 wide at x = 3 and x = 19 cover 1 to 5 and 17 to 21.
  return (
    <View style={[styles.jacket, { borderColor, backgroundColor: colors?.ground }]}>
      {colors?.stripes && (
        <Svg width={22} height={22} viewBox="0 0 22 22" style={StyleSheet.absoluteFill}>
          <Path d="M3 0v22M19 0v22" stroke={colors.stripes} strokeWidth={4} />
        </Svg>
      )}
      {trap > 0 && (
        <AppText
          size="small"
          weight={700}
          allowFontScaling={false}
          style={colors && { color: colors.number }}
        >
          {trap}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  jacket: {
    width: 24,
    height: 24,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 4,
    overflow: "hidden",
  },
});
