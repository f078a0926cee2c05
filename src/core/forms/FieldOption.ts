import type { FieldValidator } from "./FieldValidator";

/** One choice of a field. */
export interface FieldOption {
  readonly value: string;
  /** The key of its text, or the text itself. */
  readonly trCode: string;
  readonly phoneSettings?: PhoneSettings;
}

/** What a phone number looks like for who makes this choice. */
export interface PhoneSettings {
  readonly prefix: string;
  readonly mask: string;
  readonly hint: string;
  readonly validators: readonly FieldValidator[];
}
