/** A field's value; `undefined` until it's filled in. */
export type FieldValue = string | boolean | undefined;

/** A validation error: a text key, with the arguments for its text. */
export interface FieldError {
  readonly key: string;
  readonly args?: Readonly<Record<string, string>>;
}

/** One validation rule of a field. */
export interface FieldValidator {
  /** Key of another field, whose value the rule compares with. */
  readonly linkedKey?: string;
  /**
   * The rule's error, for forms that list their requirements in advance. Only for rules that depend on
   * nothing but the value.
   */
  readonly demand?: FieldError;
  /** Returns `undefined` if the value is valid. */
  check(value: string | boolean, linked: FieldValue): FieldError | undefined;
}
