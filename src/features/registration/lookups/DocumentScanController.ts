/*
 * Sends one picture at a time for the form that is open, and writes what the backend has read into
 * that form. A form has to be set through open before scan does anything. Listeners learn through
 * isReading that a request is under way; a failed one ends in an alert and leaves the form
 * untouched.
 */
import type { Backend } from "@/core/backend/Backend";
import type { EncodedFile } from "@/core/feedback/pickDocument";
import { showAlert } from "@/core/feedback/showAlert";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";
import { translate } from "@/core/localization/translate";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { fillIn } from "../checks/fillIn";
import type { RegistrationCheck } from "../page/RegistrationCheck";

/**
 * The keys looked up in the answer, which are also the keys of the form's fields.
 */
const scannedKeys = ["first_name", "last_name", "birth_date", "gender", "birth_region"] as const;

/**
 * Sends a photo of an identity document to the backend, which reads it, and fills in the form with the
 * result.
 */
export class DocumentScanController extends ChangeNotifier implements RegistrationCheck {
  isReading = false;

  private form?: RegistrationForm;

  constructor(private readonly backend: Backend) {
    super();
  }

  open(form: RegistrationForm | undefined) {
    // A scan for the former form is dropped, so its answer can't reach the new one. Its callback
    // then no longer resets isReading, which is why that happens here.
    this.disposeOwned("scan");
    this.form = form;
    this.isReading = false;
    this.notify();
  }

  scan(documentType: string, file: EncodedFile) {
    const { form } = this;
    if (!form || documentType === "") return;
    this.isReading = true;
    const command = buildRecognizeImageRequest(documentType, file);
    this.own(
      this.backend.request(command, (outcome) => {
        // Reset for every outcome, but listeners are told only at the end, once the values or the
        // alert are in place.
        this.isReading = false;
        if (outcome.status === "answered") {
          const read = (key: string) => readJsonPath(outcome.answer, [key], "any");
          // A key missing from the answer becomes an empty string, so fillIn gets all the keys on
          // each scan. Numbers become text.
          const known = scannedKeys.map((key) => [key, String(read(key) ?? "")]);
          fillIn(form, Object.fromEntries(known));
        } else {
          // A lost request has no answer to read a text from. Its empty text, like an empty one
          // from the backend, leads to the general message.
          const text = outcome.status === "lost" ? "" : outcome.answer.errorText;
          showAlert(text || translate("CORVEX_CODES_ERRORS.NO_RESPONSE_FROM_DRONE"), {
            style: "destructive",
            isError: true,
          });
        }
        this.notify();
      }),
      "scan",
    );
    this.notify();
  }
}

/**
 * The format is whatever follows the last dot: "scan.final.jpeg" gives "jpeg". A name without a
 * dot is sent whole as the format.
 */
const buildRecognizeImageRequest = (documentType: string, { fileName, dataUrl }: EncodedFile) => ({
  command: "fast_reg_recognize_image",
  params: {
    document_type: documentType,
    image_data: dataUrl,
    file_format: fileName.split(".").at(-1) ?? "",
    file_name: fileName,
  },
  rid: "FAST_REG_RECOGNIZE_IMAGE",
});
