/** What a form's field can hold; nothing until somebody fills it. */
export type FieldValue = string | boolean | undefined;

/** What is wrong with a value: a text's key, and what the text names. */
export interface FieldError {
  readonly key: string;
  readonly args?: Readonly<Record<string, string>>;
}

/** One rule of a field. */
export interface FieldValidator {
  /** Another field of the form, whose value the rule compares with. */
  readonly linkedKey?: string;
  /** What it asks for, where it looks at nothing but the value: forms may list it beforehand. */
  readonly demand?: FieldError;
  /** Nothing when the value is right. */
  check(value: string | boolean, linked: FieldValue): FieldError | undefined;
}
