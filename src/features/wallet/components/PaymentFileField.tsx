/*
 * Lets the player attach a picture from the gallery, which is stored in the form as a data URL.
 * The field is disabled while the file is being read.
 */
import { useState } from "react";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { pickImage } from "@/core/platform/pickImage";
import { readFileAsDataUrl } from "@/core/platform/readFileAsDataUrl";
import { FileField } from "@/ui_kit/fields/FileField";
import type { PaymentFieldProps } from "./PaymentField";

/** A picture that goes with the payment, such as that of a receipt. */
export function PaymentFileField({ entry: { field, value }, onChanged }: PaymentFieldProps) {
  const [isReading, setReading] = useState(false);
  const choose = async () => {
    // Without an address there's nothing to read, and the earlier value stays.
    const address = await pickImage("gallery");
    if (!address) return;
    setReading(true);
    try {
      // The form changes only after the file has been read: if that fails, the earlier picture is
      // kept and a toast appears.
      onChanged(field, await readFileAsDataUrl(address));
    } catch {
      showToast(translate("WALLET.PAYMENT_FORM.FILE_ERROR"), { type: "error" });
    } finally {
      setReading(false);
    }
  };
  return (
    <FileField
      label={translate(field.label)}
      fileName={value ? translate("WALLET.PAYMENT_FORM.FILE") : undefined}
      isEnabled={!isReading && !field.isLocked}
      onChoose={choose}
      onRemove={() => onChanged(field, undefined)}
    />
  );
}
