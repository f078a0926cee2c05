import type { Json } from "@/core/backend/protocol";
import type { SavedPaymentWallet } from "../saved_wallets/SavedPaymentWallet";
import type { FindProfileValue } from "./findFirstValue";
import type { PaymentFieldOption, PaymentFormField } from "./PaymentFormField";

export interface PayingWallet extends Pick<SavedPaymentWallet, "id" | "walletId"> {
  /** The code of the player's country: "+49". Phone numbers may begin with it, also without the "+". */
  readonly phoneCode?: string;
}

interface AccountNumber {
  /** Matches what surely is such an account, even if partly masked. */
  readonly sure: RegExp;
  /** Matches numbers without masked digits. */
  readonly whole: RegExp;
  /** Matches cards and other kinds of accounts, even if partly masked. */
  readonly other: RegExp;
}

/** Profile fields that identify an account to pay from. */
const accountNumbers: ReadonlyMap<string | undefined, AccountNumber> = new Map([
  [
    "phone",
    {
      // "0x…" is a crypto wallet.
      sure: /^(\+|0(?!X))[^A-WYZ@]{5,15}$/,
      whole: /^\d{7,15}$/,
      other: /@|^[A-Z]{2}\d{2}|^\d{4}[^A-WYZ]{12,}$/,
    },
  ],
  [
    "iban",
    {
      sure: /^[A-Z]{2}\d{2}([A-Z\d]{11,30}$|.*([•●*…]|XX))/,
      whole: /^(?!.*X{4})[A-Z]{2}\d{2}[A-Z\d]{11,30}$/,
      other: /@|^\d/,
    },
  ],
  ["email", { sure: /.@./, whole: /@/, other: /^[^@]*$/ }],
]);

/** The profile's field for the kind of account that a field of the form can hold. */
const kindOf = ({ prefillFromProfile = "", type, isLocked }: PaymentFormField) =>
  type === "email" && !isLocked ? "email" : prefillFromProfile;

/** `undefined` if the field can't hold this account. */
function findKind(field: PaymentFormField, number: string) {
  const kind = field.value === undefined ? accountNumbers.get(kindOf(field)) : undefined;
  return kind?.other.test(number) ? undefined : kind;
}

/**
 * Whether the field is for the number of the saved account to pay from. If that is a card, for example,
 * a phone number in the form is only for contact.
 */
export function isAccount(field: PaymentFormField, { walletId, phoneCode }: PayingWallet) {
  const number = bare(walletId);
  const hasCode = /^\W*\+/.test(walletId) || (phoneCode && number.startsWith(bare(phoneCode)));
  return findKind(field, number)?.sure.test(hasCode ? `+${number}` : number) ?? false;
}

/**
 * Finds the form's field for the card or account with which the player wants to pay, and the value to
 * enter there.
 */
export function findInWallet(
  fields: readonly PaymentFormField[],
  wallet: PayingWallet,
  findProfileValue: FindProfileValue,
) {
  const { id, walletId } = wallet;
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
  const isAddress = (field: PaymentFormField) =>
    field.type === "email" &&
    !field.isLocked &&
    isAccount(field, wallet) &&
    !masked.test(bare(walletId));
  return (
    find((field) => (isAddress(field) ? walletId : chooseByNumber(field))) ??
    find((field) => findAccount(field, wallet, findProfileValue)) ??
    find(chooseById)
  );
}

/** The chosen number in the field's format; `undefined` if it doesn't fit. */
function findAccount(field: PaymentFormField, wallet: PayingWallet, find: FindProfileValue) {
  const { type, isLocked, mask, pattern } = field;
  const { walletId } = wallet;
  const number = bare(walletId);
  const kind = findKind(field, number);
  if (!kind || type === "select") return undefined;
  const own = find(kindOf(field));
  if (isSameNumber(own, walletId)) return own;
  // The phone number in the profile may lack the country code.
  if (isLocked) return isSameNumber(walletId, own) ? own : undefined;
  if (masked.test(number) || !isAccount(field, wallet) || !kind.whole.test(number)) {
    return undefined;
  }
  const written = [walletId, walletId.replace(/\s/g, ""), number];
  const texts = written.map((text) => mask?.(text) ?? text);
  return texts.find((text) => bare(text) === number && (pattern?.test(text) ?? true));
}

const masked = /[•●*…]+/;

/** Removes characters that group digits, but not those that mask them: "..." becomes "…". */
const bare = (number: string) =>
  number
    .toUpperCase()
    .replace(/\.{2,}/g, "…")
    .replace(number.includes("@") ? /\s/g : /[\s()+./-]/g, "");

/** Saved numbers are often masked: then all digits at their end have to match, and at least four. */
function isSameNumber(own: string, saved: string) {
  if (own !== "" && bare(own) === bare(saved)) return true;
  if (saved.includes("@")) {
    const parts = bare(saved).split(masked);
    const pattern = parts.map((part) => part.replace(/\W/g, "\\$&")).join(".*");
    return new RegExp(`^${pattern}$`).test(bare(own));
  }
  const [end = ""] = /\d*$/.exec(bare(saved).replace(/^0+/, "")) ?? [];
  return end.length >= 4 && bare(own).endsWith(end);
}
