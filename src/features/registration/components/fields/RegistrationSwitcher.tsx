import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { FieldError } from "@/ui_kit/fields/FieldError";
import { SwitchRow } from "@/ui_kit/rows/SwitchRow";
import type { FieldViewProps } from "./FieldViewProps";
import { useFormField } from "./useFormField";

/** A switch for something optional, such as news by e-mail. */
export function RegistrationSwitcher({ field }: FieldViewProps) {
  const { settings } = field.definition;
  const { value, isEnabled, errorText } = useFormField(field);
  if (settings.type !== "switcher") return null;
  return (
    <View>
      <View style={styles.row}>
        <SwitchRow
          title={translate(settings.text)}
          isOn={value === true}
          isEnabled={isEnabled}
          onChanged={field.setValue}
        />
      </View>
      <FieldError text={errorText} />
    </View>
  );
}

const styles = StyleSheet.create({
  // Undoes the form's padding: rows go from edge to edge.
  row: { marginHorizontal: -8 },
});
