import type { FieldValidator } from "./FieldValidator";

/** One choice of a field. */
export interface FieldOption {
  readonly value: string;
  /** A text key, or the text itself. */
  readonly trCode: string;
  readonly phoneSettings?: PhoneSettings;
}

/**
 * A format of phone numbers. Choosing an option that has one, such as a country, can set it for the
 * form's phone field.
 */
export interface PhoneSettings {
  readonly prefix: string;
  readonly mask: string;
  readonly hint: string;
  readonly validators: readonly FieldValidator[];
}
