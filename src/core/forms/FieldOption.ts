import type { FieldValidator } from "./FieldValidator";

/** One choice of a field. */
export interface FieldOption {
  readonly value: string;
  /** A text key, or the text itself. */
  readonly trCode: string;
  readonly phoneSettings?: PhoneSettings;
}

/** The format of phone numbers that comes with this choice, such as a country's. */
export interface PhoneSettings {
  readonly prefix: string;
  readonly mask: string;
  readonly hint: string;
  readonly validators: readonly FieldValidator[];
}
