import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { FormFieldState } from "./FormFieldState";
import { isTypedField } from "./fieldEntries";

/** Fields shown side by side. */
type FieldGroup = readonly FormFieldState[];

/** One page of a form. Notifies its listeners when `isValid` changes. */
export class DynamicFormStep extends ChangeNotifier {
  isValid = true;

  constructor(
    readonly groups: readonly FieldGroup[],
    readonly isLastStep: boolean,
    readonly showBottomBanners: boolean,
  ) {
    super();
    for (const field of this.fields) field.addListener(() => this.judge());
  }

  get fields(): readonly FormFieldState[] {
    return this.groups.flat();
  }

  /** Validates all fields. Returns the first invalid one, to scroll to; `undefined` if all are valid. */
  validate(): FormFieldState | undefined {
    return this.fields.filter((field) => !field.validate())[0];
  }

  /**
   * The field that the keyboard's "next" key moves to; `undefined` if the next field isn't typed into.
   */
  fieldAfter(field: FormFieldState): FormFieldState | undefined {
    const fields = this.fields.filter(({ isShown, isEnabled }) => isShown && isEnabled);
    const next = fields[fields.indexOf(field) + 1];
    return next && isTypedField(next.definition.settings.type) ? next : undefined;
  }

  private judge() {
    const isValid = this.fields.every((field) => field.isValid);
    if (isValid === this.isValid) return;
    this.isValid = isValid;
    this.notify();
  }
}
