/*
 * Wraps an icon in a tap area of fixed size, for the buttons of an app bar. It holds no state: the
 * caller passes `isPicked` and changes it in `onTap`.
 */
import { StyleSheet } from "react-native";
import { pickedState } from "@/core/platform/pickedState";
import type { ColorRole } from "@/core/theme/colorRoles";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon, type IconName } from "@/ui_kit/pictures/AppIcon";

interface Props {
  readonly icon: IconName;
  /** What a tap does, for screen readers. */
  readonly label: string;
  readonly onTap: () => void;
  readonly color?: ColorRole;
  /** For a switch: whether it's on. The icon is then filled. */
  readonly isPicked?: boolean;
  readonly testID?: string;
}

/**
 * Leaving out `isPicked` differs from `false`: without it, no picked state is set at all, while
 * `false` marks a switch that's off.
 */
export const AppBarIconButton = ({ icon, label, onTap, color, isPicked, testID }: Props) => (
  <CustomTapArea
    label={label}
    {...(isPicked !== undefined && pickedState(isPicked))}
    onTap={onTap}
    testID={testID}
    style={styles.button}
  >
    <AppIcon name={icon} color={color} isActive={isPicked} />
  </CustomTapArea>
);

/**
 * Fits the lowest toolbar of `MainAppBar`, which is 47 high: 48 less 1 for the edge.
 */
const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
});
