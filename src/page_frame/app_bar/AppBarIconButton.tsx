import { StyleSheet } from "react-native";
import { pickedState } from "@/core/platform/pickedState";
import type { ColorRole } from "@/core/theme/colorRoles";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon, type IconName } from "@/ui_kit/pictures/AppIcon";

interface Props {
  readonly icon: IconName;
  /** What it does, for those who can't see the icon. */
  readonly label: string;
  readonly onTap: () => void;
  readonly color?: ColorRole;
  /** Of a switch: whether it's on. Then the icon is filled. */
  readonly isPicked?: boolean;
  readonly testID?: string;
}

/** One icon of an app bar. */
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

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
});
