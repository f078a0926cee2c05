import type { Json } from "@/core/backend/protocol";
import type { SavedPaymentWallet } from "../saved_wallets/SavedPaymentWallet";
import type { FindProfileValue } from "./findFirstValue";
import type { PaymentFieldOption, PaymentFormField } from "./PaymentFormField";

export interface PayingWallet extends Pick<SavedPaymentWallet, "id" | "walletId"> {
  /** "49", if phone numbers in the player's country begin with "+49". */
  readonly phoneCode?: string;
}

/** The kinds of accounts that the profile has, too, by the names of its fields. */
const kinds = ["phone", "iban", "email"] as const;

type Kind = (typeof kinds)[number];

interface Account {
  /** In capitals, without what groups its digits, and with "*" for masked ones: "DE12****9890". */
  readonly number: string;
  /** Whether it can't be entered as it is. Also true for "IBAN DE12 3704 …". */
  readonly isMasked: boolean;
  /** `undefined` for cards and names, and where it isn't sure. */
  readonly kind?: Kind;
  /** The kinds that it may be. */
  readonly mayBe: readonly Kind[];
}

/** Match what is no account of this kind. "•••• 1001" may be the end of the profile's own number. */
const others: Readonly<Record<Kind, RegExp>> = {
  phone: /^([A-Z]{2}\d{2}|\d{4}.{12})/,
  iban: /^\d/,
  email: /^/,
};

function readAccount({ walletId, phoneCode }: PayingWallet): Account {
  const number = simplify(walletId);
  const describe = (kind: Kind) => ({ number, isMasked, kind, mayBe: [kind] });
  const isMasked = /\*|^IBAN.*\d/.test(number) || /\.{2}|--/.test(walletId);
  if (/.@./.test(number)) return describe("email");
  const iban = isMasked ? /^([A-Z]{2}(\d{2}|\*.*\d$)|IBAN)/ : /^[A-Z]{2}\d{2}[A-Z\d]{11,30}$/;
  if (iban.test(number)) return describe("iban");
  const phone = isMasked ? /^(?!\d{4}.{12})[\d*]+$/ : /^\d{7,15}$/;
  // In Germany, "4917 •••• 4417" could be either.
  const isCard = isMasked && /^[2-6]\d{3}(\d{2})?(\*|\*{4})?\d{4}$/.test(number);
  const start = walletId.replace(/[\s(]/g, "");
  const hasCode = phoneCode !== undefined && start.startsWith(phoneCode) && !isCard;
  const isPhone = phone.test(number) && (hasCode || /^[+0]/.test(start));
  if (isPhone) return describe("phone");
  return { number, isMasked, mayBe: kinds.filter((kind) => !others[kind].test(number)) };
}

/** The kind of account that the field can hold. */
function kindOf({ prefillFromProfile, type, isLocked, value }: PaymentFormField) {
  const name = type === "email" && !isLocked ? "email" : prefillFromProfile;
  return value === undefined ? kinds.find((kind) => kind === name) : undefined;
}

/** Whether the player chooses a card, a bank or the like in this field, and not the amount. */
const isChoice = ({ name, type, isLocked }: PaymentFormField) =>
  type === "select" && !isLocked && name !== "amount";

/**
 * Finds what the form's fields shall hold if the player pays with this card or account. The others keep
 * the value with which they begin.
 */
export function findInWallet(
  fields: readonly PaymentFormField[],
  wallet: PayingWallet,
  findProfileValue: FindProfileValue,
): ReadonlyMap<PaymentFormField, Json | undefined> {
  const { id, walletId } = wallet;
  const account = readAccount(wallet);
  const find = (read: (field: PaymentFormField) => Json | undefined) => {
    for (const field of fields) {
      const value = field.name === "amount" ? undefined : read(field);
      if (value !== undefined) return new Map([[field, value]]);
    }
    return undefined;
  };
  const choose = (isMeant: (option: PaymentFieldOption) => boolean) => (field: PaymentFormField) =>
    isChoice(field) ? field.options.find(isMeant)?.value : undefined;
  const chooseByNumber = choose(({ value, label }) => [String(value), label].includes(walletId));
  // Some lists use the backend's id as the value. Tried last: in other lists, the same number may mean
  // 20 €, or twelve instalments.
  const chooseById = choose(({ value }) => String(value) === String(id));
  const isAddress = ({ type, isLocked }: PaymentFormField) =>
    type === "email" && !isLocked && account.kind === "email" && !account.isMasked;
  const found =
    find((field) => (isAddress(field) ? walletId : chooseByNumber(field))) ??
    find((field) => findAccount(field, walletId, account, findProfileValue)) ??
    find(chooseById);
  if (found && walletId !== "") return found;
  // Empties the choice and the account's field, so that no other card or account pays unnoticed.
  const { number, kind } = account;
  const own = kind === "email" ? findProfileValue(kind) : "";
  const value = fitsMask(own, number) ? own : undefined;
  const paying = fields.filter((field) => isChoice(field) || (kind && kind === kindOf(field)));
  return new Map(paying.map((field) => [field, isChoice(field) ? undefined : value]));
}

/** The saved number in the field's format; `undefined` if it doesn't fit. */
function findAccount(
  field: PaymentFormField,
  walletId: string,
  { number, kind, mayBe, isMasked }: Account,
  find: FindProfileValue,
) {
  const { type, isLocked, mask, pattern } = field;
  const fieldKind = kindOf(field);
  if (!fieldKind || !mayBe.includes(fieldKind) || type === "select") return undefined;
  const own = find(fieldKind);
  if (isSameNumber(own, walletId)) return own;
  // The phone number in the profile may lack the country code.
  if (isLocked) return isSameNumber(walletId, own) ? own : undefined;
  if (!kind || isMasked) return undefined;
  const written = [walletId, walletId.replace(/\s/g, ""), number];
  const texts = written.map((text) => mask?.(text) ?? text);
  return texts.find((text) => simplify(text) === number && (pattern?.test(text) ?? true));
}

function simplify(account: string) {
  const hide = (masked: string) => "*".repeat(masked.length);
  if (account.includes("@")) {
    // People are called "maxxx", too.
    const text = account.replace(/\s/g, "").replace(/X{3,}/g, hide).toUpperCase();
    return text.replace(/\.{2,}|[^\w\p{L}@.+'&!$%/=?^{|}~`-]/gu, "*");
  }
  const number = account.toUpperCase().replace(/[\s()+./-]/g, "");
  return number.replace(/X{2,}/g, hide).replace(/[^\p{L}\d]/gu, "*");
}

/** Saved numbers are often masked: then all digits at their end have to match, and at least four. */
function isSameNumber(own: string, saved: string) {
  if (own !== "" && simplify(own) === simplify(saved)) return true;
  const [end = ""] = /\d*$/.exec(simplify(saved).replace(/^0+/, "")) ?? [];
  return end.length >= 4 && simplify(own).endsWith(end);
}

/** Whether the whole address can be the masked one: "ann@brand.test" is "A**@BRAND.TEST". */
function fitsMask(address: string, masked: string) {
  const pattern = masked.replace(/[$+.?^{|}]/g, "\\$&").replace(/\*+/g, ".*");
  return address !== "" && new RegExp(`^${pattern}$`).test(simplify(address));
}
