import type { Json } from "@/core/backend/protocol";
import type { PaymentFormField } from "./PaymentFormField";

/** The member of the player's profile under this name; empty where there is none. */
export type FindProfileValue = (name: string) => string;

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
