import type { Decimal } from "decimal.js";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { readAmount } from "@/core/formats/readAmount";
import type { FieldError } from "@/core/forms/FieldValidator";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { type AmountRules, boundsOf, type PaymentBounds } from "./amountBounds";
import { type FieldProblem, findAmountProblem } from "./findAmountProblem";
import { type FindProfileValue, findFirstValue, findOption, isGiven } from "./findFirstValue";
import { findInWallet } from "./findInWallet";
import type { PaymentFormField } from "./PaymentFormField";

/** One field of a payment form while it's filled in. */
export interface PaymentMakeMethodSubController {
  readonly field: PaymentFormField;
  readonly value: Json | undefined;
  readonly isShown: boolean;
  /**
   * The value is the player's own: typed, chosen, or from the account that they pay with. The profile
   * doesn't replace it.
   */
  readonly isEntered?: boolean;
  /** Set if the field itself doesn't show what is wrong. */
  readonly error?: FieldError;
}

/** The form of a payment method: what the player has entered, and whether it may be sent. */
export class PaymentMakeMethodController extends ChangeNotifier {
  fields: readonly PaymentMakeMethodSubController[];
  /** Whether the form can be sent. */
  isValid = false;
  amount?: Decimal;
  /**
   * The amount from the previous form. Counts if this form, a further one that the backend has asked
   * for, has no field for the amount.
   */
  private lastAmount?: Decimal;

  constructor(
    fields: readonly PaymentFormField[],
    private rules: AmountRules,
    private readonly findProfileValue: FindProfileValue,
    /** Number of the saved card or account that the player wants to pay with. */
    account?: string,
  ) {
    super();
    const paying =
      account === undefined ? undefined : findInWallet(fields, account, findProfileValue);
    this.fields = fields.map((field) => {
      const isEntered = paying?.has(field);
      const value = isEntered ? paying?.get(field) : findFirstValue(field, findProfileValue);
      return { field, value, isShown: true, isEntered };
    });
    const preset = this.fields.find(({ field, value }) => isPreset(field) && isGiven(value));
    if (preset) this.put(preset.field, preset.value);
    this.judge();
  }

  /**
   * Call it for the player's input. A preset amount also fills the field for the amount, and typing
   * deselects it.
   */
  readonly setValue = (field: PaymentFormField, value: Json | undefined) => {
    this.put(field, value, true);
    this.judge();
    this.notify();
  };

  /** Fills in what the player has added to their profile meanwhile. Their input in the form stays. */
  readProfile() {
    const news = this.fields.flatMap(({ field, value, isEntered }) => {
      const isFromProfile = field.prefillFromProfile && !isEntered;
      const next = isFromProfile ? findFirstValue(field, this.findProfileValue) : undefined;
      return isGiven(next) && next !== value ? [{ field, next }] : [];
    });
    if (news.length === 0) return;
    for (const { field, next } of news) this.put(field, next);
    this.judge();
    this.notify();
  }

  /** Copies the values of the former form into fields of the same name, if they're still valid there. */
  takeOver(last: PaymentMakeMethodController) {
    for (const { field, value, isShown, isEntered } of last.fields) {
      const next = this.fields.find((entry) => entry.field.name === field.name);
      const isAskedAgain = isShown && field.name !== "" && next && isGiven(value);
      if (!isAskedAgain || !accepts(next, value) || (!isEntered && next.value)) continue;
      this.put(next.field, value, isEntered);
    }
    this.lastAmount = last.amount;
    this.judge();
  }

  /** Call it when the bounds change, such as with the balance. */
  setRules(rules: AmountRules) {
    this.rules = rules;
    this.judge();
    this.notify();
  }

  /**
   * The bounds for the amount. With `hidesMoney`, they don't reveal the balance, unless the player has
   * `asked` for more than that.
   */
  findBounds(hidesMoney: boolean, asked?: Decimal): PaymentBounds {
    const shown = boundsOf(this.rules, { hidesMoney });
    const { maximum } = boundsOf(this.rules);
    return maximum && asked?.gt(maximum.amount) ? { ...shown, maximum } : shown;
  }

  /** The values to send besides the amount, by field name. */
  collect(): JsonObject {
    return Object.fromEntries(
      this.fields.flatMap(({ field, value, isShown }) => {
        const isSent = isShown && field.name !== "" && !isAmount(field) && isGiven(value);
        return isSent ? [[field.name, value as Json]] : [];
      }),
    );
  }

  /**
   * Sets a field. All fields for the amount stay in sync: the others take the new value if they can, and
   * preset amounts are deselected.
   */
  private put(field: PaymentFormField, value: Json | undefined, isEntered?: boolean) {
    const saysHowMuch = isAmount(field) || isPreset(field);
    this.fields = this.fields.map((entry) => {
      if (entry.field === field) return { ...entry, value, isEntered };
      if (!saysHowMuch) return entry;
      if (isPreset(entry.field)) return { ...entry, value: undefined };
      if (!isAmount(entry.field)) return entry;
      if (accepts(entry, value)) return { ...entry, value, isEntered };
      return { ...entry, value: findFirstValue(entry.field, this.findProfileValue) };
    });
  }

  /**
   * The visible field that determines the amount: one for the amount itself, or else the preset amounts.
   */
  private get amountEntry() {
    const shown = this.fields.filter(({ isShown }) => isShown);
    const presets = shown.filter(({ field }) => isPreset(field));
    return (
      shown.find(({ field }) => isAmount(field)) ??
      presets.find(({ value }) => isGiven(value)) ??
      presets[0]
    );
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

  private findAmount(): Decimal | undefined {
    const { amountEntry } = this;
    if (amountEntry) return readAmount(asText(amountEntry.value));
    // A hidden field for the amount doesn't count.
    return this.fields.some(({ field }) => isAmount(field)) ? undefined : this.lastAmount;
  }

  private isShown({ showOn }: PaymentFormField): boolean {
    if (!showOn) return true;
    return this.fields.some(({ field, value }) =>
      showOn.get(field.name)?.some((accepted) => String(accepted) === String(value ?? null)),
    );
  }

  private findProblem(entry: PaymentMakeMethodSubController): FieldProblem | undefined {
    const amountProblem =
      entry === this.amountEntry ? findAmountProblem(this.amount, this.rules) : undefined;
    return amountProblem ?? findOtherProblem(entry);
  }
}

const isAmount = ({ name }: PaymentFormField) => name === "amount";

const isPreset = ({ type }: PaymentFormField) => type === "custom";

function findOtherProblem({ field, value }: PaymentMakeMethodSubController) {
  // Not validated: what the player can't change, and preset amounts, which a typed one replaces.
  if (field.value !== undefined || isPreset(field) || field.type === "submit") return undefined;
  // An unticked checkbox counts as empty, but "No" chosen from a list doesn't.
  if (!isGiven(value) || (value === false && field.type === "checkbox")) {
    if (!field.isRequired) return undefined;
    if (hasNoChoice(field)) return { error: { key: "WALLET.PAYMENT_FORM.NONE_TEXT" } };
    // An empty field needs no error text, unless it's locked and the player can't fill it.
    return field.isLocked ? { error: { key: "WALLET.PAYMENT_FORM.MISSING" } } : {};
  }
  const isRight = field.pattern?.test(String(value)) ?? true;
  return isRight ? undefined : { error: { key: "WALLET.PAYMENT_FORM.WRONG" } };
}

/** Whether a list has no options, such as a list of cards if the player has none. */
const hasNoChoice = ({ type, options }: PaymentFormField) =>
  type === "select" && !options.some(({ value }) => isGiven(value));

const asText = (value: Json | undefined) => (isGiven(value) ? String(value) : undefined);

/** Whether the player can change the field, and to this value. */
const accepts = (next: PaymentMakeMethodSubController, value: Json | undefined) => {
  const { type, isLocked } = next.field;
  const isOption = findOption(next.field, value) !== undefined;
  return !(isLocked && isGiven(next.value)) && (type !== "select" || isOption);
};
