import type { Json } from "@/core/backend/protocol";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { FieldOption } from "./FieldOption";
import type { FieldError, FieldValidator, FieldValue } from "./FieldValidator";
import type { FieldCondition } from "./fieldConditions";
import type { AnyFieldSettings } from "./fieldEntries";
import { findFirstChoice } from "./fieldOptions";
import type { RegistrationFieldKey } from "./registrationFieldKeys";

/** What a form's document says of one field. */
export interface FieldDefinition {
  readonly settings: AnyFieldSettings;
  /** Under these its value is found and sent. Texts and titles have none. */
  readonly keys: readonly RegistrationFieldKey[];
  readonly validators: readonly FieldValidator[];
  readonly visibleOn?: FieldCondition;
  readonly enableOn?: FieldCondition;
  /** Shows its value, but takes no other. */
  readonly isReadOnly: boolean;
  /** Never shown, but sent. */
  readonly isHidden: boolean;
  readonly initialValue?: Json;
  /** What the player can choose from, where they don't type. */
  readonly options: readonly FieldOption[];
}

/** Tells a field what others hold; nothing where the form has no such field. */
export type FindValue = (key: string) => Json | undefined;

/** With these players log in, and nobody sees a blank around them. */
const loginNames: readonly RegistrationFieldKey[] = ["email", "email2", "username"];

/** One field of a form while it's filled in. */
export class FormFieldState extends ChangeNotifier {
  value: Json | undefined;
  /** Of the last judgement; gone with the next change. */
  error?: FieldError;
  /** Those of the document, until the backend has others. */
  options: readonly FieldOption[];
  /** Those of the document, and what the choice in another field adds. */
  validators: readonly FieldValidator[];
  /** The second input of a password that has to be typed twice. */
  confirmation = "";
  confirmationError?: FieldError;
  /** Somebody who knows better has filled it in: the player can read it, not change it. */
  isLocked = false;

  /** Somebody has put the value there. Otherwise it's the form's own. */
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

  /** Whether the player can put something else there. */
  get canChange(): boolean {
    return this.isEnabled && !this.isLocked && !this.definition.isReadOnly;
  }

  /** What a condition hides isn't sent; what the document hides for good is. */
  get isSent(): boolean {
    return this.meets(this.definition.visibleOn);
  }

  /** The value as the backend takes it: a date left empty is an empty text. */
  get sentValue(): Json | undefined {
    return this.tidyValue ?? (this.definition.settings.type === "date" ? "" : undefined);
  }

  /** What the player can't put right is never wrong: it may have been hidden after it was judged. */
  get isValid(): boolean {
    return (this.error ?? this.confirmationError) === undefined || !this.isOpen;
  }

  /** What the player typed or chose. It counts as right until it's judged. */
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

  /** Other options; a choice that isn't among them is forgotten, and so is one that was none. */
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

  /** From outside: the backend, or a check of its own, has found something wrong. */
  setError(error: FieldError | undefined) {
    this.error = error;
    this.notify();
  }

  /** Judges the value and shows what is wrong. */
  validate(): boolean {
    this.value = this.tidyValue;
    this.error = this.isOpen ? this.findError() : undefined;
    this.confirmationError = this.isOpen ? this.findMismatch() : undefined;
    this.notify();
    return this.isValid;
  }

  /** Another field has changed, and with it perhaps whether this one is shown or takes anything. */
  onOtherChanged() {
    const { isShown, isEnabled } = this;
    if (isShown === this.wasOpen?.isShown && isEnabled === this.wasOpen?.isEnabled) return;
    this.wasOpen = { isShown, isEnabled };
    this.notify();
  }

  /** What it was compared with has changed, so it may be right by now. */
  compareAnew() {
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
