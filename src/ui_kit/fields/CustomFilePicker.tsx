import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { registrationValues } from "@/core/brand/registrationValues";
import { type EncodedFile, pickDocument } from "@/core/feedback/pickDocument";
import { translate } from "@/core/localization/translate";
import { CustomButton } from "../buttons/CustomButton";
import { FileField } from "./FileField";

interface Props {
  readonly label: string;
  /** Endings in small letters, without the point. The brand's own unless they're given. */
  readonly extensions?: readonly string[];
  readonly isEnabled?: boolean;
  /** The file that was confirmed is on its way. */
  readonly isLoading?: boolean;
  /** Whether the page has all else that it needs. */
  readonly canConfirm?: boolean;
  readonly errorText?: string;
  /** The file isn't kept here any longer. */
  readonly onConfirm: (file: EncodedFile) => void;
}

/** Takes one document, photographed or chosen, and hands it over once the player says so. */
export function CustomFilePicker(props: Props) {
  const { label, isEnabled = true, isLoading = false, canConfirm = true, errorText } = props;
  const { extensions = registrationValues.paperExtensions, onConfirm } = props;
  const [file, setFile] = useState<EncodedFile>();
  const [isPicking, setPicking] = useState(false);

  const choose = async () => {
    setPicking(true);
    const picked = await pickDocument(extensions);
    setPicking(false);
    if (picked) setFile(picked);
  };
  const confirm = () => {
    if (!file) return;
    setFile(undefined);
    onConfirm(file);
  };
  return (
    <View style={styles.column}>
      <FileField
        label={label}
        fileName={file?.fileName}
        accepted={translate("COMPONENTS.FILE_PICKER.ACCEPTED", {
          types: extensions.join(", ").toUpperCase(),
        })}
        errorText={errorText}
        isEnabled={isEnabled && !isLoading && !isPicking}
        onChoose={choose}
        onRemove={() => setFile(undefined)}
      />
      <CustomButton
        style="grey"
        text={translate("COMPONENTS.FILE_PICKER.CONFIRM_BUTTON")}
        isEnabled={isEnabled && canConfirm && file !== undefined}
        isLoading={isLoading}
        onTap={confirm}
      />
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: 12 } });
