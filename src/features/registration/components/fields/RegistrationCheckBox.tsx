/*
 * Draws a tick box beside a label with links, and keeps the player's answer in the form field as a
 * boolean. The box and the label's `onPress` share one `toggle`, which either writes the new value
 * or asks through an alert first. Tapping a link takes another path: it opens the information page
 * that `findPage` gives for the link's name.
 */
import { StyleSheet, View } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { CheckBoxMark } from "@/ui_kit/choices/CheckBoxMark";
import { FieldError } from "@/ui_kit/fields/FieldError";
import { TextWithLinks } from "@/ui_kit/text/TextWithLinks";
import type { FieldViewProps } from "./FieldViewProps";
import { readTermsLabel } from "./termsLabel";
import { useFormField } from "./useFormField";

/**
 * A checkbox for something that the player agrees to, such as the terms. The names of such texts in its
 * label are links to them.
 */
export function RegistrationCheckBox({ field }: FieldViewProps) {
  const { settings } = field.definition;
  const { value, isEnabled, errorText } = useFormField(field);
  // This return comes after the hooks, as React needs the same ones to run in each render. It also
  // narrows `settings` to the checkbox type for the lines below.
  if (settings.type !== "checkBox") return null;
  // Anything but `true`, such as a value that isn't set yet, counts as unticked.
  const isTicked = value === true;
  const { words, findPage, ...label } = readTermsLabel(translate(settings.text));
  const popup = settings.confirmationPopup;

  const toggle = () => {
    // Unticking needs no confirmation, so the popup matters only on the way from unticked to
    // ticked.
    if (isTicked || !popup) {
      field.setValue(!isTicked);
      return;
    }
    // The value is written only by the primary action. The cancel action has no handler, so the
    // box stays unticked.
    showAlert(translate(popup.info), {
      primaryAction: {
        label: translate(popup.okText),
        style: "destructive",
        onPressed: () => field.setValue(true),
      },
      lastAction: { label: translate(popup.cancelText), style: "ok" },
    });
  };

  return (
    <View>
      <View style={styles.row}>
        <CustomTapArea
          role="checkbox"
          aria-checked={isTicked}
          label={words}
          isEnabled={isEnabled}
          hitSlop={12}
          onTap={toggle}
        >
          <CheckBoxMark
            isSelected={isTicked}
            isEnabled={isEnabled}
            testID={`CustomCheckBox_(isSelected=${isTicked})`}
          />
        </CustomTapArea>
        <TextWithLinks
          {...label}
          onLink={(name) => openPage("InformationPage", findPage(name))}
          color={isEnabled ? "textPrimary" : "textSecondary"}
          onPress={isEnabled ? toggle : undefined}
          testID="RegistrationCheckBox_RichText"
          linkTestIdOf={(name) => `RegistrationCheckBox_TextSpan_${name}`}
          style={styles.label}
        />
      </View>
      <FieldError text={errorText} testID={`RegistrationCheckBox_ErrorText_${errorText}`} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8, paddingHorizontal: 8 },
  label: { flex: 1 },
});
