import type { Json } from "@/core/backend/protocol";
import type { DynamicFormStep } from "./DynamicFormStep";
import type { FormFieldState } from "./FormFieldState";
import { linkPhoneNumbers } from "./linkPhoneNumbers";
import { onNewValue } from "./onNewValue";
import { findRegistrationFieldKey, type RegistrationFieldKey } from "./registrationFieldKeys";

/** A brand's form and what the player has entered. */
export class RegistrationForm {
  /** If several fields have the same key, the last one counts. */
  private readonly fieldsByKey: ReadonlyMap<RegistrationFieldKey, FormFieldState>;

  constructor(
    readonly steps: readonly DynamicFormStep[],
    /** Whether players have to confirm that they want to leave the form. */
    readonly showExitDialog: boolean,
  ) {
    const fields = steps.flatMap((step) => step.fields);
    this.fieldsByKey = new Map(
      fields.flatMap((field) => field.definition.keys.map((key) => [key, field] as const)),
    );
    for (const field of fields) {
      const { visibleOn, enableOn } = field.definition;
      const keys = [...(visibleOn?.keys ?? []), ...(enableOn?.keys ?? [])];
      for (const other of new Set(keys.map((key) => this.find(key)))) {
        if (other !== field) other?.addListener(() => field.onOtherChanged());
      }
      for (const { linkedKey = "" } of field.validators) {
        const linked = this.find(linkedKey);
        if (linked) onNewValue(linked, () => field.revalidateComparison());
      }
    }
    linkPhoneNumbers(fields, this.find("country_code"));
  }

  /** Finds a field by its key, whatever the key's upper and lower case. */
  readonly find = (key: string): FormFieldState | undefined => {
    const known = findRegistrationFieldKey(key);
    return known && this.fieldsByKey.get(known);
  };

  /** The values to send, by key, without fields that a condition hides. */
  collectValues(): ReadonlyMap<RegistrationFieldKey, Json> {
    return new Map(
      [...this.fieldsByKey].flatMap(([key, field]) =>
        field.isSent && field.sentValue !== undefined ? [[key, field.sentValue] as const] : [],
      ),
    );
  }
}
