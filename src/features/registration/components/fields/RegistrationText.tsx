/*
 * Shows a translated text from the form's configuration in small secondary type. It takes no input
 * and doesn't subscribe to the field, as it uses only the definition.
 */
import { StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { AppText } from "@/ui_kit/text/AppText";
import type { FieldViewProps } from "./FieldViewProps";

export function RegistrationText({ field }: FieldViewProps) {
  const { settings } = field.definition;
  if (settings.type !== "text") return null;
  return (
    <AppText size="small" color="textSecondary" style={styles.text}>
      {translate(settings.text)}
    </AppText>
  );
}

const styles = StyleSheet.create({ text: { paddingHorizontal: 8 } });
