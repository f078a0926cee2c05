/*
 * Joins the checkbox square and a label in one tappable row, so that both act as a single control.
 * A tap reports the opposite of the current value, and the square changes only when the parent
 * passes that value back.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { AppText } from "../text/AppText";
import { CheckBoxMark } from "./CheckBoxMark";

interface Props {
  readonly isSelected: boolean;
  readonly isEnabled?: boolean;
  /**
   * Gets the new value, unlike the callback of `CheckBoxIndicator`, which gets the current one.
   */
  readonly onChanged: (isSelected: boolean) => void;
  /**
   * A string is shown as text that changes colour when disabled. Other content is rendered as it
   * is and must handle its own disabled look.
   */
  readonly label: ReactNode;
  /** Where the square is aligned if the label has several lines. */
  readonly align?: "center" | "flex-start";
  readonly testID?: string;
  /**
   * Has an effect only if `label` is a string.
   */
  readonly labelTestID?: string;
}

/** A checkbox with its label; the whole row can be tapped. Controlled: the parent holds the value. */
export function CustomCheckBox(props: Props) {
  const { isSelected, isEnabled = true, onChanged, label, align = "center", testID } = props;
  return (
    <CustomTapArea
      role="checkbox"
      aria-checked={isSelected}
      isEnabled={isEnabled}
      hitSlop={{ top: 12, bottom: 12 }}
      onTap={() => onChanged(!isSelected)}
      style={[styles.row, { alignItems: align }]}
      testID={testID}
    >
      <CheckBoxMark
        isSelected={isSelected}
        isEnabled={isEnabled}
        testID={`CustomCheckBox_(isSelected=${isSelected})`}
      />
      <View style={styles.label}>
        {typeof label === "string" ? (
          <AppText color={isEnabled ? "textPrimary" : "textSecondary"} testID={props.labelTestID}>
            {label}
          </AppText>
        ) : (
          label
        )}
      </View>
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8 },
  label: { flexShrink: 1 },
});
