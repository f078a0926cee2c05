import type { Json } from "@/core/backend/protocol";
import type { SavedPaymentWallet } from "../saved_wallets/SavedPaymentWallet";
import type { PaymentFieldOption, PaymentFormField } from "./PaymentFormField";

/** The member of the player's profile under this name; empty where there is none. */
export type FindProfileValue = (name: string) => string;

export type PayingWallet = Pick<SavedPaymentWallet, "id" | "walletId">;

export const isGiven = (value: Json | undefined) =>
  value !== undefined && value !== null && value !== "";

/** What the list of a field offers under this value. */
export const findOption = ({ options }: PaymentFormField, value: Json | undefined) =>
  isGiven(value) ? options.find((option) => String(option.value) === String(value)) : undefined;

/** What a field begins with. */
export function findFirstValue(field: PaymentFormField, find: FindProfileValue): Json | undefined {
  if (field.value !== undefined) return field.value;
  const profile = field.prefillFromProfile ? find(field.prefillFromProfile) : "";
  const option =
    findOption(field, profile) ?? findOption(field, field.defaultValue) ?? field.options[0];
  const value = field.type === "select" ? option?.value : profile;
  if (isGiven(value)) return value;
  // Nobody has agreed to anything yet.
  return field.type === "checkbox" ? false : field.defaultValue;
}

/** The field that says which card or account pays, and what it begins with when the player has chosen one. */
export function findInWallet(fields: readonly PaymentFormField[], wallet: PayingWallet) {
  const { id, walletId } = wallet;
  if (walletId === "") return undefined;
  const isNumber = ({ value, label }: PaymentFieldOption) =>
    [String(value), label].includes(walletId);
  // Some lists go by the backend's own id. In others, the same may be 20 €, or twelve parts.
  const isId = ({ value }: PaymentFieldOption) => String(value) === String(id);
  const open = fields.filter(({ isLocked, name }) => !isLocked && name !== "amount");
  for (const isMeant of [isNumber, isId]) {
    for (const field of open) {
      const isAddress = field.type === "email" && walletId.includes("@");
      const option = field.type === "select" ? field.options.find(isMeant)?.value : undefined;
      const value = isAddress ? walletId : option;
      if (value !== undefined) return { field, value };
    }
  }
  return undefined;
}
