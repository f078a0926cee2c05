import { StyleSheet, View } from "react-native";
import type { EncodedFile } from "@/core/feedback/pickDocument";
import { translate } from "@/core/localization/translate";
import { CustomButton } from "../buttons/CustomButton";
import { PickedDocumentField } from "./PickedDocumentField";
import { usePickedDocument } from "./usePickedDocument";

interface Props {
  readonly label: string;
  /** Whether the confirmed file is being uploaded. */
  readonly isLoading?: boolean;
  /** Gets the file, and removes it from the field. */
  readonly onConfirm: (file: EncodedFile) => void;
}

/** A field for one document, photographed or picked, with a button to confirm it. */
export function CustomFilePicker({ label, isLoading = false, onConfirm }: Props) {
  const document = usePickedDocument();
  const { file, remove } = document;
  const confirm = () => {
    if (!file) return;
    remove();
    onConfirm(file);
  };
  return (
    <View style={styles.column}>
      <PickedDocumentField label={label} document={document} isEnabled={!isLoading} />
      <CustomButton
        style="grey"
        text={translate("COMPONENTS.FILE_PICKER.CONFIRM_BUTTON")}
        isEnabled={file !== undefined}
        isLoading={isLoading}
        onTap={confirm}
      />
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: 12 } });
