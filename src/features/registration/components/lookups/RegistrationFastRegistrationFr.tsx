/*
 * Draws a heading, a drop-down and a file picker, and links the picker to DocumentScanController.
 * When a file is confirmed, the field's current value goes to scan as the document type; a field
 * without a value passes an empty string, for which scan returns without sending anything. The
 * controller's isReading flag comes back as the picker's loading state.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { CustomFilePicker } from "@/ui_kit/fields/CustomFilePicker";
import { AppText } from "@/ui_kit/text/AppText";
import { DocumentScanController } from "../../lookups/DocumentScanController";
import type { FieldViewProps } from "../fields/FieldViewProps";
import { RegistrationDropDown } from "../fields/RegistrationDropDown";

/** Lets the player photograph an identity document, which fills in the form. */
export function RegistrationFastRegistrationFr(props: FieldViewProps) {
  const { field } = props;
  const { settings } = field.definition;
  const scanner = useController(DocumentScanController);
  const isReading = useController(DocumentScanController, ({ isReading }) => isReading);
  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // on each render. It also narrows the settings to the one type whose title is read below.
  if (settings.type !== "fastRegistrationFr") return null;
  const title = translate(settings.title);
  return (
    <View style={styles.column}>
      <AppText
        role="heading"
        size="title"
        weight={600}
        style={styles.title}
        testID={`RegistrationFastRegistrationFr_WidgetTitle_${title}`}
      >
        {title}
      </AppText>
      <RegistrationDropDown {...props} label={translate("REGISTRATION.PAPER.KIND")} />
      <CustomFilePicker
        label={translate("REGISTRATION.PAPER.PICTURE")}
        isLoading={isReading}
        onConfirm={(file) => scanner.scan(String(field.value ?? ""), file)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 12 },
  title: { paddingHorizontal: 8 },
});
