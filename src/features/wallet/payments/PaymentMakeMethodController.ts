import type { Decimal } from "decimal.js";
import type { Json, JsonMap } from "@/core/backend/protocol";
import { readAmount } from "@/core/formats/readAmount";
import type { FieldError } from "@/core/forms/FieldValidator";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import {
  type AmountRules,
  boundsOf,
  type FieldProblem,
  findAmountProblem,
} from "./findAmountProblem";
import type { PaymentFormField } from "./PaymentFormField";

/** One field of a payment form while it's filled in. */
export interface PaymentMakeMethodSubController {
  readonly field: PaymentFormField;
  readonly value: Json | undefined;
  readonly isShown: boolean;
  /** The player typed or chose it. */
  readonly isEntered?: boolean;
  /** What is wrong with it, where the field itself doesn't show that. */
  readonly error?: FieldError;
}

/** The member of the player's profile under this name; empty where there is none. */
export type FindProfileValue = (name: string) => string;

/** The form of a payment method: what the player has entered, and whether it may be sent. */
export class PaymentMakeMethodController extends ChangeNotifier {
  fields: readonly PaymentMakeMethodSubController[];
  /** Everything is right, so the button may be on. */
  isValid = false;
  amount?: Decimal;
  /** That of the form before this one, which may not ask for it again. */
  private lastAmount?: Decimal;

  constructor(
    fields: readonly PaymentFormField[],
    private rules: AmountRules,
    findProfileValue: FindProfileValue,
  ) {
    super();
    this.fields = fields.map((field) => ({
      field,
      value: findFirstValue(field, findProfileValue),
      isShown: true,
    }));
    const preset = this.fields.find(
      ({ field, value }) => field.type === "custom" && isGiven(value),
    );
    if (preset) this.put(preset.field, preset.value);
    this.judge();
  }

  /** What the player typed or chose. A preset amount fills the amount, and typing forgets it. */
  readonly setValue = (field: PaymentFormField, value: Json | undefined) => {
    this.put(field, value, true);
    this.judge();
    this.notify();
  };

  /** What stood in the form before this one stays, where it's asked for again and still can be chosen. */
  takeOver(last: PaymentMakeMethodController) {
    for (const { field, value, isEntered } of last.fields) {
      const next = this.fields.find((entry) => entry.field.name === field.name);
      const isAskedAgain = field.name !== "" && next && isGiven(value);
      if (!isAskedAgain || !(isEntered ? accepts(next, value) : !next.value)) continue;
      this.put(next.field, value, isEntered);
    }
    this.lastAmount = last.amount;
    this.judge();
  }

  /** The bounds have changed: the balance, or what of it may be paid out. */
  setRules(rules: AmountRules) {
    this.rules = rules;
    this.judge();
    this.notify();
  }

  get bounds() {
    return boundsOf(this.rules);
  }

  /** What is sent beside the amount, by the names that the method gave. */
  collect(): JsonMap {
    return Object.fromEntries(
      this.fields.flatMap(({ field, value, isShown }) => {
        const sent = field.value ?? value;
        const isSent = isShown && field.name !== "" && field.name !== "amount" && isGiven(sent);
        return isSent ? [[field.name, sent as Json]] : [];
      }),
    );
  }

  private put(field: PaymentFormField, value: Json | undefined, isEntered?: boolean) {
    const isAmount = field === this.amountField?.field;
    const isPreset = field.type === "custom";
    this.fields = this.fields.map((entry) => {
      const isMeant = entry.field === field || (isPreset && entry === this.amountField);
      if (isMeant) return { ...entry, value, isEntered };
      if (isAmount && entry.field.type === "custom") return { ...entry, value: undefined };
      return entry;
    });
  }

  private get amountField() {
    return this.fields.find(({ field }) => field.name === "amount");
  }

  private judge() {
    this.fields = this.fields.map((entry) => ({ ...entry, isShown: this.isShown(entry.field) }));
    this.amount = this.findAmount();
    const problems = this.fields.map((entry) => entry.isShown && this.findProblem(entry));
    this.fields = this.fields.map((entry, index) => ({
      ...entry,
      error: (problems[index] || undefined)?.error,
    }));
    this.isValid = !problems.some(Boolean);
  }

  /** In a field that has been hidden since, what the player typed doesn't count. */
  private findAmount(): Decimal | undefined {
    const { amountField } = this;
    if (amountField?.isShown) return readAmount(asText(amountField.value));
    const preset = this.fields.find(({ field, isShown }) => isShown && field.type === "custom");
    const amount = readAmount(asText(preset?.value ?? amountField?.field.value));
    return amountField ? amount : (amount ?? this.lastAmount);
  }

  private isShown({ showOn }: PaymentFormField): boolean {
    if (!showOn) return true;
    return this.fields.some(({ field, value }) =>
      showOn.get(field.name)?.some((accepted) => String(accepted) === String(value ?? null)),
    );
  }

  private findProblem(entry: PaymentMakeMethodSubController): FieldProblem | undefined {
    const amountProblem =
      entry === this.amountField ? findAmountProblem(this.amount, this.rules) : undefined;
    return amountProblem ?? this.findOtherProblem(entry);
  }

  private findOtherProblem({ field, value }: PaymentMakeMethodSubController) {
    const effective = field.value ?? value;
    if (!isGiven(effective) || effective === false) {
      const isNeeded = field.isRequired || (field.type === "custom" && !this.amountField?.isShown);
      if (!isNeeded) return undefined;
      // An empty field speaks for itself, unless the player can't fill it.
      return field.isLocked ? { error: { key: "WALLET.PAYMENT_FORM.MISSING" } } : {};
    }
    const isRight = field.pattern?.test(String(effective)) ?? true;
    return isRight ? undefined : { error: { key: "WALLET.PAYMENT_FORM.WRONG" } };
  }
}

const isGiven = (value: Json | undefined) => value !== undefined && value !== null && value !== "";

const asText = (value: Json | undefined) => (isGiven(value) ? String(value) : undefined);

/** Whether the player has a say in it, and may say that. */
const accepts = (next: PaymentMakeMethodSubController, value: Json | undefined) => {
  const { type, value: fixed, options, isLocked } = next.field;
  // Numbers are never locked: see their field.
  const isSettled = fixed !== undefined || (isLocked && type !== "number" && isGiven(next.value));
  const isOption = options.some((option) => String(option.value) === String(value));
  return !isSettled && (type !== "select" || isOption);
};

function findFirstValue(field: PaymentFormField, find: FindProfileValue): Json | undefined {
  const profile = field.prefillFromProfile && find(field.prefillFromProfile);
  const [first] = field.type === "select" ? field.options : [];
  const value = profile || (field.value ?? first?.value);
  if (isGiven(value)) return value;
  // Nobody has agreed to anything yet.
  return field.type === "checkbox" ? false : field.defaultValue;
}
