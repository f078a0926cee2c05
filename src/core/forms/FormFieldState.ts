import type { Json } from "@/core/backend/protocol";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { FieldOption } from "./FieldOption";
import type { FieldError, FieldValidator, FieldValue } from "./FieldValidator";
import type { FieldCondition } from "./fieldConditions";
import type { AnyFieldSettings } from "./fieldEntries";
import { findFirstChoice } from "./fieldOptions";
import type { RegistrationFieldKey } from "./registrationFieldKeys";

/** A field as defined in the form's JSON document. */
export interface FieldDefinition {
  readonly settings: AnyFieldSettings;
  /** The names under which its value is found and sent. Texts and titles have none. */
  readonly keys: readonly RegistrationFieldKey[];
  readonly validators: readonly FieldValidator[];
  readonly visibleOn?: FieldCondition;
  readonly enableOn?: FieldCondition;
  /** Shows its value, but can't be changed. */
  readonly isReadOnly: boolean;
  /** Never shown, but sent. */
  readonly isHidden: boolean;
  readonly initialValue?: Json;
  /** The choices, for fields that aren't typed into. */
  readonly options: readonly FieldOption[];
}

/** Finds another field's value; `undefined` if the form has no such field. */
export type FindValue = (key: string) => Json | undefined;

/**
 * Players log in with these values. Spaces around them are trimmed, since players wouldn't notice them.
 */
const loginNames: readonly RegistrationFieldKey[] = ["email", "email2", "username"];

/** One field of a form while it's filled in. */
export class FormFieldState extends ChangeNotifier {
  value: Json | undefined;
  /** Set by the last validation, cleared by the next change. */
  error?: FieldError;
  /** The current choices: those of `definition`, until `setOptions` replaces them. */
  options: readonly FieldOption[];
  /**
   * The validators of `definition`. A phone field adds those of the option chosen in another field, such
   * as a country.
   */
  validators: readonly FieldValidator[];
  /** The second input of a password that has to be typed twice. */
  confirmation = "";
  confirmationError?: FieldError;
  /**
   * Filled in from a trusted source, such as the state's register: the player can read it, not change
   * it.
   */
  isLocked = false;

  /** Whether the value was set by the player or a service, and isn't the form's default. */
  isChosen = false;

  private wasOpen?: { readonly isShown: boolean; readonly isEnabled: boolean };

  constructor(
    readonly definition: FieldDefinition,
    private readonly findValue: FindValue,
  ) {
    super();
    this.value = definition.initialValue;
    this.validators = definition.validators;
    this.options = definition.options;
  }

  get isShown(): boolean {
    return !this.definition.isHidden && this.meets(this.definition.visibleOn);
  }

  get isEnabled(): boolean {
    return this.meets(this.definition.enableOn);
  }

  /** Whether the player can change the value. */
  get canChange(): boolean {
    return this.isEnabled && !this.isLocked && !this.definition.isReadOnly;
  }

  /** A field that a condition hides isn't sent. One with `isHidden`, which is never shown, is sent. */
  get isSent(): boolean {
    return this.meets(this.definition.visibleOn);
  }

  /** The value in the backend's format: an empty date is "". */
  get sentValue(): Json | undefined {
    return this.tidyValue ?? (this.definition.settings.type === "date" ? "" : undefined);
  }

  /**
   * A field that the player can't change counts as valid: it may have been hidden after its validation.
   */
  get isValid(): boolean {
    return (this.error ?? this.confirmationError) === undefined || !this.isOpen;
  }

  /** Sets what the player typed or chose. It counts as valid until the next validation. */
  readonly setValue = (value: Json | undefined) => {
    this.isChosen = true;
    if (value === this.value && this.isValid) return;
    this.value = value;
    this.error = undefined;
    this.confirmationError = undefined;
    this.notify();
  };

  readonly setConfirmation = (text: string) => {
    this.confirmation = text;
    this.confirmationError = undefined;
    this.notify();
  };

  /**
   * Replaces the options. A value that isn't among them is reset to the default, and so is one that was
   * preselected because there was no other option.
   */
  setOptions(
    options: readonly FieldOption[],
    hadChoice = this.isChosen || this.options.length > 1,
  ) {
    this.options = options;
    if (!hadChoice || !options.some(({ value }) => value === this.value)) {
      this.value = findFirstChoice(this.definition.settings, options);
      this.isChosen = false;
      this.error = undefined;
    }
    this.notify();
  }

  setLocked(isLocked: boolean) {
    this.isLocked = isLocked;
    this.notify();
  }

  /** For errors found elsewhere: by the backend, or by a `FieldCheck`. */
  setError(error: FieldError | undefined) {
    this.error = error;
    this.notify();
  }

  /** Validates the value and shows the error. */
  validate(): boolean {
    this.value = this.tidyValue;
    this.error = this.isOpen ? this.findError() : undefined;
    this.confirmationError = this.isOpen ? this.findMismatch() : undefined;
    this.notify();
    return this.isValid;
  }

  /**
   * Call it when another field has changed: notifies if that shows, hides, enables or disables this one.
   */
  onOtherChanged() {
    const { isShown, isEnabled } = this;
    if (isShown === this.wasOpen?.isShown && isEnabled === this.wasOpen?.isEnabled) return;
    this.wasOpen = { isShown, isEnabled };
    this.notify();
  }

  /** Validates again after a change of the field that this one is compared with. */
  revalidateComparison() {
    if (this.error?.args?.linkedValue !== undefined) this.validate();
  }

  private get tidyValue(): Json | undefined {
    const { value, definition } = this;
    const isName = definition.keys.some((key) => loginNames.includes(key));
    return isName && typeof value === "string" ? value.trim() : value;
  }

  private get isOpen(): boolean {
    return this.isShown && this.isEnabled && !this.isLocked;
  }

  private findError(): FieldError | undefined {
    const isFlag = ["checkBox", "switcher"].includes(this.definition.settings.type);
    const value = isFlag ? this.value === true : String(this.value ?? "");
    for (const { linkedKey, check } of this.validators) {
      const linked = linkedKey === undefined ? undefined : this.findValue(linkedKey);
      const error = check(value, linked as FieldValue);
      if (error) return error;
    }
    return undefined;
  }

  private findMismatch(): FieldError | undefined {
    const { settings } = this.definition;
    if (settings.type !== "password" || !settings.confirmEnable) return undefined;
    if (this.confirmation === (this.value ?? "")) return undefined;
    return { key: "REGISTRATION.PASSWORD_ERRORS.DO_NOT_MATCH" };
  }

  private meets(condition: FieldCondition | undefined): boolean {
    if (!condition) return true;
    return condition.isMet(condition.keys.map((key) => this.findValue(key) ?? null));
  }
}
