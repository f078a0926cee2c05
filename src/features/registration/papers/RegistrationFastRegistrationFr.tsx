/*
 * Lets the player choose the kind of paper and then pick a picture of it. The kind is kept as the
 * form field's value, and `PaperReadingController` gets it along with the file. While that
 * controller is reading, the file picker shows that it's loading.
 */
import { StyleSheet, View } from "react-native";
import { cleanText, translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { CustomFilePicker } from "@/ui_kit/fields/CustomFilePicker";
import { CustomOptionField } from "@/ui_kit/fields/CustomOptionField";
import { AppText } from "@/ui_kit/text/AppText";
import type { FieldViewProps } from "../fields/FieldViewProps";
import { useFormField } from "../fields/useFormField";
import { PaperReadingController } from "./PaperReadingController";

/** A picture of a paper in place of much typing. */
export function RegistrationFastRegistrationFr({ field, onNext }: FieldViewProps) {
  const { settings } = field.definition;
  const { value, isEnabled, errorText } = useFormField(field);
  const papers = useController(PaperReadingController);
  const isReading = useController(PaperReadingController, ({ isReading }) => isReading);
  // Stands after the hooks, which React needs in the same order on each render. It also narrows
  // the type, so that the settings below exist.
  if (settings.type !== "fastRegistrationFr") return null;
  // With fewer than two options there's nothing to choose, and the option field is disabled. The
  // file picker doesn't wait for a choice: without a value, `readPaper` gets "" as the kind.
  const { title, pageTitle, hintText, options } = settings;
  return (
    <View style={styles.column}>
      <AppText
        role="heading"
        size="title"
        weight={600}
        style={styles.title}
        testID={`RegistrationFastRegistrationFr_WidgetTitle_${translate(title)}`}
      >
        {translate(title)}
      </AppText>
      <CustomOptionField
        label={translate("REGISTRATION.PAPER.KIND")}
        pageTitle={translate(pageTitle) || undefined}
        hint={translate(hintText)}
        options={options}
        value={options.find((option) => option.value === value)}
        labelOf={({ trCode }) => cleanText(trCode)}
        isEnabled={isEnabled && options.length > 1}
        errorText={errorText}
        onChanged={(option) => {
          // Stored first, so that `onNext` already finds the new value in the field.
          field.setValue(option.value);
          onNext();
        }}
      />
      <CustomFilePicker
        label={translate("REGISTRATION.PAPER.PICTURE")}
        isLoading={isReading}
        onConfirm={(file) => papers.readPaper(String(value ?? ""), file)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 12 },
  title: { paddingHorizontal: 8 },
});
