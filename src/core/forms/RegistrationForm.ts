import type { Json } from "@/core/backend/protocol";
import type { DynamicFormStep } from "./DynamicFormStep";
import type { FormFieldState } from "./FormFieldState";
import { linkPhoneNumbers } from "./linkPhoneNumbers";
import { onNewValue } from "./onNewValue";
import { findRegistrationFieldKey, type RegistrationFieldKey } from "./registrationFieldKeys";

/** A brand's form while it's filled in. What the player has typed lives as long as this does. */
export class RegistrationForm {
  /** Where several fields have a key, the last one speaks for it. */
  private readonly fieldsByKey: ReadonlyMap<RegistrationFieldKey, FormFieldState>;

  constructor(
    readonly steps: readonly DynamicFormStep[],
    /** Whether the player is asked before they leave it. */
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
        if (linked) onNewValue(linked, () => field.compareAnew());
      }
    }
    linkPhoneNumbers(fields, this.find("country_code"));
  }

  /** The field that holds this value, however its key is written. */
  readonly find = (key: string): FormFieldState | undefined => {
    const known = findRegistrationFieldKey(key);
    return known && this.fieldsByKey.get(known);
  };

  /** What the fields hold, by their keys, without those that a condition hides. */
  collectValues(): ReadonlyMap<RegistrationFieldKey, Json> {
    return new Map(
      [...this.fieldsByKey].flatMap(([key, field]) =>
        field.isSent && field.sentValue !== undefined ? [[key, field.sentValue] as const] : [],
      ),
    );
  }
}
