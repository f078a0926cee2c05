/*
 * Connects the state of a picked document to the generic file field, and turns the length of its
 * data URL into a readable size.
 */
import { translate } from "@/core/localization/translate";
import { FileField } from "./FileField";
import type { PickedDocument } from "./usePickedDocument";

interface Props {
  readonly label: string;
  readonly document: PickedDocument;
  readonly isEnabled?: boolean;
  readonly errorText?: string;
}

/** The field for a document from `usePickedDocument`. */
export function PickedDocumentField({ label, document, isEnabled = true, errorText }: Props) {
  // While the picker is open, the field is disabled, so a second tap can't open another one.
  const { file, isPicking, extensions, choose, remove } = document;
  return (
    <FileField
      label={label}
      fileName={file?.fileName}
      detail={file && sizeOf(file.dataUrl)}
      accepted={translate("COMPONENTS.FILE_PICKER.ACCEPTED", { types: extensions.join(", ") })}
      errorText={errorText}
      isEnabled={isEnabled && !isPicking}
      onChoose={choose}
      onRemove={remove}
      testID="CustomFilePicker_CustomButton_CHOOSE_FILE"
    />
  );
}

/** In Base64, four characters are three bytes. */
function sizeOf(dataUrl: string): string {
  // 1,400,000 characters are 1,050,000 bytes, shown as 1.0. The URL's short prefix is counted too,
  // which hardly matters at one decimal.
  const megabytes = (dataUrl.length * 3) / 4 / 1024 / 1024;
  // Without the lower limit, a file of a few kilobytes would be shown as 0.0.
  return translate("FILE_FIELD.SIZE", { megabytes: Math.max(megabytes, 0.1).toFixed(1) });
}
