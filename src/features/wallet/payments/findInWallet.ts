import type { Json } from "@/core/backend/protocol";
import type { SavedPaymentWallet } from "../saved_wallets/SavedPaymentWallet";
import type { FindProfileValue } from "./findFirstValue";
import type { PaymentFieldOption, PaymentFormField } from "./PaymentFormField";

export type PayingWallet = Pick<SavedPaymentWallet, "id" | "walletId">;

interface AccountNumber {
  /** Matches numbers without masked digits. */
  readonly whole: RegExp;
  /** Matches cards and other kinds of accounts, even if partly masked. */
  readonly other: RegExp;
}

/** Profile fields that identify an account to pay from. */
const accountNumbers: ReadonlyMap<string | undefined, AccountNumber> = new Map([
  ["phone", { whole: /^\d{7,15}$/, other: /@|^[A-Z]{2}\d{2}|^\d{4}[^A-WYZ]{12,}$/ }],
  ["iban", { whole: /^(?!.*X{4})[A-Z]{2}\d{2}[A-Z\d]{11,30}$/, other: /@|^\d/ }],
  ["email", { whole: /@/, other: /^[^@]*$|[•*]/ }],
]);

/**
 * Whether a field that the profile prefills can hold the number of the saved account to pay from. If
 * that is a card, for example, a phone number in the form is only for contact.
 */
export function isAccount({ prefillFromProfile, value }: PaymentFormField, walletId: string) {
  const kind = accountNumbers.get(prefillFromProfile);
  return value === undefined && kind !== undefined && !kind.other.test(bare(walletId));
}

/**
 * Finds the form's field for the card or account with which the player wants to pay, and the value to
 * enter there.
 */
export function findInWallet(
  fields: readonly PaymentFormField[],
  { id, walletId }: PayingWallet,
  findProfileValue: FindProfileValue,
) {
  if (walletId === "") return undefined;
  const find = (read: (field: PaymentFormField) => Json | undefined) => {
    for (const field of fields) {
      const value = field.name === "amount" ? undefined : read(field);
      if (value !== undefined) return { field, value };
    }
    return undefined;
  };
  const choose = (isMeant: (option: PaymentFieldOption) => boolean) => (field: PaymentFormField) =>
    field.type === "select" && !field.isLocked ? field.options.find(isMeant)?.value : undefined;
  const chooseByNumber = choose(({ value, label }) => [String(value), label].includes(walletId));
  // Some lists use the backend's id as the value. Tried last: in other lists, the same number may mean
  // 20 €, or twelve instalments.
  const chooseById = choose(({ value }) => String(value) === String(id));
  const isAddress = ({ type, isLocked }: PaymentFormField) =>
    type === "email" && !isLocked && walletId.includes("@");
  return (
    find((field) => (isAddress(field) ? walletId : chooseByNumber(field))) ??
    find((field) => findAccount(field, walletId, findProfileValue)) ??
    find(chooseById)
  );
}

/** The chosen number in the field's format; `undefined` if it doesn't fit. */
function findAccount(field: PaymentFormField, walletId: string, find: FindProfileValue) {
  const { prefillFromProfile = "", type, isLocked, mask, pattern } = field;
  if (!isAccount(field, walletId) || type === "select") return undefined;
  const own = find(prefillFromProfile);
  if (isSameNumber(own, walletId)) return own;
  // The phone number in the profile may lack the country code.
  if (isLocked) return isSameNumber(walletId, own) ? own : undefined;
  const number = bare(walletId);
  if (!accountNumbers.get(prefillFromProfile)?.whole.test(number)) return undefined;
  const written = [walletId, walletId.replace(/\s/g, ""), number];
  const texts = written.map((text) => mask?.(text) ?? text);
  return texts.find((text) => bare(text) === number && (pattern?.test(text) ?? true));
}

/** Removes characters that group digits, but not those that mask them. */
const bare = (number: string) =>
  number.toUpperCase().replace(number.includes("@") ? /\s/g : /[\s()+./-]/g, "");

/** Saved numbers are often masked: then all digits at their end have to match, and at least four. */
function isSameNumber(own: string, saved: string) {
  if (own !== "" && bare(own) === bare(saved)) return true;
  const [end = ""] = /\d*$/.exec(bare(saved).replace(/^0+/, "")) ?? [];
  return end.length >= 4 && bare(own).endsWith(end);
}
