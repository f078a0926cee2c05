/*
 * Draws an icon on a coloured disc, both picked from a table by the outcome of an action.
 */
import { StyleSheet, View } from "react-native";
import type { AlertResult } from "@/core/feedback/showAlert";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon, type IconName } from "../pictures/AppIcon";

interface Look {
  readonly icon: IconName;
  readonly color: ColorRole;
  readonly fill: ColorRole;
}

/**
 * Must have a look for each outcome to compile, so the lookup below finds one for every value of
 * the type.
 */
const looks: Readonly<Record<AlertResult["outcome"], Look>> = {
  done: { icon: "check", color: "onPositiveIcon", fill: "successFill" },
  pending: { icon: "clock", color: "greyButtonText", fill: "greyButtonFill" },
  refused: { icon: "close", color: "errorIcon", fill: "toastErrorFill" },
};

/** An icon for the outcome of an action. */
export function ResultMark({ outcome }: Pick<AlertResult, "outcome">) {
  const { icon, color, fill } = looks[outcome];
  // Needed only for the disc: `AppIcon` takes the colour role itself.
  const colors = useAppTheme();
  return (
    <View style={[styles.disc, { backgroundColor: colors[fill] }]}>
      <AppIcon name={icon} size={28} color={color} />
    </View>
  );
}

/**
 * The radius is half of the side of 50, which makes the square a circle.
 */
const styles = StyleSheet.create({
  disc: {
    width: 50,
    height: 50,
    alignItems: "center",
    justifyContent: "center",
    marginBottom: 8,
    borderRadius: 25,
  },
});
