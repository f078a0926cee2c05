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

/** What a field begins with when the player pays with a card or an account that is known. */
export function findInWallet(field: PaymentFormField, { id, walletId }: PayingWallet) {
  if (field.isLocked || walletId === "") return undefined;
  if (field.type === "email") return walletId.includes("@") ? walletId : undefined;
  // Some lists go by the number that the player knows, some by the backend's own.
  const isMeant = ({ value, label }: PaymentFieldOption) =>
    [String(value), label].includes(walletId) || String(value) === String(id);
  return field.type === "select" ? field.options.find(isMeant)?.value : undefined;
}
