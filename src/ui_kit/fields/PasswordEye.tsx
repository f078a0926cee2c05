/*
 * Draws the button that shows or hides a password. It keeps no state: a tap reports the opposite
 * of `isObscured`, and the eye changes once the parent passes that value back.
 */
import { StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { AppIcon } from "../pictures/AppIcon";

interface Props {
  /**
   * The icon shows the present state, but the label names what a tap will do: a crossed-out eye
   * goes with "show".
   */
  readonly isObscured: boolean;
  readonly onChanged: (isObscured: boolean) => void;
}

/** Toggles the visibility of a typed password. */
export function PasswordEye({ isObscured, onChanged }: Props) {
  return (
    <CustomTapArea
      label={translate(isObscured ? "FIELDS.SHOW_PASSWORD" : "FIELDS.HIDE_PASSWORD")}
      testID={`CustomTextField_eye_${isObscured ? "inactive" : "active"}`}
      hitSlop={2}
      style={styles.area}
      onTap={() => onChanged(!isObscured)}
    >
      <AppIcon
        name={isObscured ? "eyeOff" : "eye"}
        color={isObscured ? "iconSecondary" : "inputText"}
      />
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({ area: { padding: 8 } });
