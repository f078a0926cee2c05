import { StyleSheet, View } from "react-native";
import type { EncodedFile } from "@/core/feedback/pickDocument";
import { translate } from "@/core/localization/translate";
import { CustomButton } from "../buttons/CustomButton";
import { PickedDocumentField } from "./PickedDocumentField";
import { usePickedDocument } from "./usePickedDocument";

interface Props {
  readonly label: string;
  /** The file that was confirmed is on its way. */
  readonly isLoading?: boolean;
  /** The file isn't kept here any longer. */
  readonly onConfirm: (file: EncodedFile) => void;
}

/** Takes one document, photographed or chosen, and hands it over once the player says so. */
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
