import type { Decimal } from "decimal.js";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { readAmount } from "@/core/formats/readAmount";
import type { FieldError } from "@/core/forms/FieldValidator";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { type AmountRules, boundsOf, type PaymentBounds } from "./amountBounds";
import { type FieldProblem, findAmountProblem } from "./findAmountProblem";
import { type FindProfileValue, findFirstValue, findOption, isGiven } from "./findFirstValue";
import { findInWallet, isAccount, type PayingWallet } from "./findInWallet";
import type { PaymentFormField } from "./PaymentFormField";

/** One field of a payment form while it's filled in. */
export interface PaymentMakeMethodSubController {
  readonly field: PaymentFormField;
  readonly value: Json | undefined;
  readonly isShown: boolean;
  /** The player typed or chose it, or has chosen an account that isn't the profile's. */
  readonly isEntered?: boolean;
  /** What is wrong with it, where the field itself doesn't show that. */
  readonly error?: FieldError;
}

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
    private readonly findProfileValue: FindProfileValue,
    /** The card or account that the player wants to pay with. */
    wallet?: PayingWallet,
  ) {
    super();
    const own = wallet && findInWallet(fields, wallet, findProfileValue);
    this.fields = fields.map((field) => {
      const isEntered = field === own?.field;
      const value = isEntered ? own?.value : findFirstValue(field, findProfileValue);
      return { field, value, isShown: true, isEntered };
    });
    // It may be gone by now. Then the player chooses, and no other one pays unseen.
    if (wallet && !own) {
      this.fields = this.fields.map((entry) =>
        isChoice(entry) || isAccount(entry.field, wallet.walletId)
          ? { ...entry, value: undefined, isEntered: true }
          : entry,
      );
    }
    const preset = this.fields.find(({ field, value }) => isPreset(field) && isGiven(value));
    if (preset) this.put(preset.field, preset.value);
    this.judge();
  }

  /** What the player typed or chose. A preset amount fills the amount, and typing forgets it. */
  readonly setValue = (field: PaymentFormField, value: Json | undefined) => {
    this.put(field, value, true);
    this.judge();
    this.notify();
  };

  /** The player may have been in their profile to add what was missing. What they entered here stays. */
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

  /** What stood in the form before this one stays, where it's asked for again and still can be chosen. */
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

  /** The bounds have changed: the balance, or what of it may be paid out. */
  setRules(rules: AmountRules) {
    this.rules = rules;
    this.judge();
    this.notify();
  }

  /**
   * What an amount lies between. Those who hide their money don't read there how much they have, unless
   * they have `asked` for more than that.
   */
  findBounds(hidesMoney: boolean, asked?: Decimal): PaymentBounds {
    const shown = boundsOf(this.rules, { hidesMoney });
    const { maximum } = boundsOf(this.rules);
    return maximum && asked?.gt(maximum.amount) ? { ...shown, maximum } : shown;
  }

  /** What is sent beside the amount, by the names that the method gave. */
  collect(): JsonObject {
    return Object.fromEntries(
      this.fields.flatMap(({ field, value, isShown }) => {
        const isSent = isShown && field.name !== "" && !isAmount(field) && isGiven(value);
        return isSent ? [[field.name, value as Json]] : [];
      }),
    );
  }

  /** Whichever field says how much, the others say the same, if they can, and preset ones nothing. */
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

  /** The field in sight that says how much: where there is none for amounts, the preset ones. */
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
    // One that is hidden doesn't count.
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

function findOtherProblem({ field, value, isEntered }: PaymentMakeMethodSubController) {
  // Nobody can mend what is fixed, and nobody needs a preset amount who has typed another.
  if (field.value !== undefined || isPreset(field) || field.type === "submit") return undefined;
  if (isEntered && field.isLocked && !isGiven(value)) {
    return { error: { key: "WALLET.PAYMENT_FORM.OTHER_ACCOUNT" } };
  }
  // "No" may be chosen from a list.
  if (!isGiven(value) || (value === false && field.type === "checkbox")) {
    if (!field.isRequired) return undefined;
    if (hasNoChoice(field)) return { error: { key: "WALLET.PAYMENT_FORM.NONE_TEXT" } };
    // An empty field speaks for itself, unless the player can't fill it.
    return field.isLocked ? { error: { key: "WALLET.PAYMENT_FORM.MISSING" } } : {};
  }
  const isRight = field.pattern?.test(String(value)) ?? true;
  return isRight ? undefined : { error: { key: "WALLET.PAYMENT_FORM.WRONG" } };
}

/** A list of cards, and the player has none. */
const hasNoChoice = ({ type, options }: PaymentFormField) =>
  type === "select" && !options.some(({ value }) => isGiven(value));

const asText = (value: Json | undefined) => (isGiven(value) ? String(value) : undefined);

/** Whether the player has a say in it, and may say that. */
const accepts = (next: PaymentMakeMethodSubController, value: Json | undefined) => {
  const { type, isLocked } = next.field;
  const isOption = findOption(next.field, value) !== undefined;
  return !(isLocked && isGiven(next.value)) && (type !== "select" || isOption);
};

/** Which card, which bank: not how much. */
const isChoice = ({ field }: PaymentMakeMethodSubController) =>
  field.type === "select" && !field.isLocked && !isAmount(field);
