/*
 * Draws a bordered box whose fill and border fade between the selected and the unselected look.
 * While loading, a running outline is laid over it, without affecting the size of the box or
 * catching touches.
 */
import type { ReactNode } from "react";
import { Animated, StyleSheet, View } from "react-native";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { colorFade, useFadingColor } from "../motion/useFadingColor";
import { RunningOutline } from "./RunningOutline";

interface Props {
  readonly isLoading?: boolean;
  readonly isFilled?: boolean;
  readonly radius?: number;
  readonly thickness?: number;
  readonly borderColor?: ColorRole;
  readonly children?: ReactNode;
}

/** A selectable box, with an animated outline while the choice is loading. */
export function AnimatedOutlineBox(props: Props) {
  const { isLoading = false, isFilled = false, radius = 5, thickness = 1 } = props;
  const { borderColor = "divider", children } = props;
  const colors = useAppTheme();
  // Unfilled means the page's colour with an alpha of 00, not `transparent`, which is a black
  // without alpha and could darken the colours in between. The theme's page colour therefore has
  // to have the form #rrggbb.
  const fill = useFadingColor(isFilled ? colors.positiveTintFill : `${colors.pageBackground}00`);
  // A filled box ignores the `borderColor` it was given.
  const border = useFadingColor(colors[isFilled ? "positiveProgress" : borderColor]);
  // The outline is a sibling of the bordered box, since an absolutely placed child would start
  // inside the border instead of covering it.
  return (
    <View>
      <Animated.View
        style={[
          colorFade,
          { borderRadius: radius, borderWidth: thickness },
          { borderColor: border, backgroundColor: fill },
        ]}
      >
        {children}
      </Animated.View>
      {isLoading && (
        <View style={styles.outline}>
          <RunningOutline radius={radius} thickness={thickness} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  outline: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
});
