import type { Json } from "@/core/backend/protocol";
import type { SavedPaymentWallet } from "../saved_wallets/SavedPaymentWallet";
import type { FindProfileValue } from "./findFirstValue";
import type { PaymentFieldOption, PaymentFormField } from "./PaymentFormField";

export type PayingWallet = Pick<SavedPaymentWallet, "id" | "walletId">;

interface AccountNumber {
  /** How one looks when nothing of it is hidden. */
  readonly whole: RegExp;
  /** What is a card or another kind of account, even half hidden. */
  readonly other: RegExp;
}

/** Whatever of the profile money can come from. */
const accountNumbers: ReadonlyMap<string | undefined, AccountNumber> = new Map([
  ["phone", { whole: /^\d{7,15}$/, other: /@|^[A-Z]{2}\d{2}|^\d{4}[^A-WYZ]{12,}$/ }],
  ["iban", { whole: /^(?!.*X{4})[A-Z]{2}\d{2}[A-Z\d]{11,30}$/, other: /@|^\d/ }],
  ["email", { whole: /@/, other: /^[^@]*$|[•*]/ }],
]);

/**
 * Whether the profile fills in who pays, where the player has chosen this saved account. The phone number
 * of someone who pays with a card only says how to reach them.
 */
export function isAccount({ prefillFromProfile, value }: PaymentFormField, walletId: string) {
  const kind = accountNumbers.get(prefillFromProfile);
  return value === undefined && kind !== undefined && !kind.other.test(bare(walletId));
}

/** The field that says which card or account pays, and what it begins with when the player has chosen one. */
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
  // Some lists go by the backend's own id. In others, the same may be 20 €, or twelve parts.
  const chooseById = choose(({ value }) => String(value) === String(id));
  const isAddress = ({ type, isLocked }: PaymentFormField) =>
    type === "email" && !isLocked && walletId.includes("@");
  return (
    find((field) => (isAddress(field) ? walletId : chooseByNumber(field))) ??
    find((field) => findAccount(field, walletId, findProfileValue)) ??
    find(chooseById)
  );
}

/** The chosen number as the field takes it; nothing where it can't. */
function findAccount(field: PaymentFormField, walletId: string, find: FindProfileValue) {
  const { prefillFromProfile = "", type, isLocked, mask, pattern } = field;
  if (!isAccount(field, walletId) || type === "select") return undefined;
  const own = find(prefillFromProfile);
  if (isSameNumber(own, walletId)) return own;
  // The profile's may lack the country's code.
  if (isLocked) return isSameNumber(walletId, own) ? own : undefined;
  const number = bare(walletId);
  if (!accountNumbers.get(prefillFromProfile)?.whole.test(number)) return undefined;
  const written = [walletId, walletId.replace(/\s/g, ""), number];
  const texts = written.map((text) => mask?.(text) ?? text);
  return texts.find((text) => bare(text) === number && (pattern?.test(text) ?? true));
}

/** What groups the digits doesn't count, but what hides them does. */
const bare = (number: string) =>
  number.toUpperCase().replace(number.includes("@") ? /\s/g : /[\s()+./-]/g, "");

/** Of saved numbers, often only the last digits can be read. */
function isSameNumber(own: string, saved: string) {
  if (own !== "" && bare(own) === bare(saved)) return true;
  const [end = ""] = /\d*$/.exec(bare(saved).replace(/^0+/, "")) ?? [];
  return end.length >= 4 && bare(own).endsWith(end);
}
