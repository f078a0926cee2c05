import type { Json } from "@/core/backend/protocol";
import type { PaymentFormField } from "./PaymentFormField";

/** Returns a field of the player's profile; empty if unknown. */
export type FindProfileValue = (name: string) => string;

export const isGiven = (value: Json | undefined) =>
  value !== undefined && value !== null && value !== "";

/** The field's option with this value. */
export const findOption = ({ options }: PaymentFormField, value: Json | undefined) =>
  isGiven(value) ? options.find((option) => String(option.value) === String(value)) : undefined;

/** The initial value of a field. */
export function findFirstValue(field: PaymentFormField, find: FindProfileValue): Json | undefined {
  if (field.value !== undefined) return field.value;
  const profile = field.prefillFromProfile ? find(field.prefillFromProfile) : "";
  const option =
    findOption(field, profile) ?? findOption(field, field.defaultValue) ?? field.options[0];
  const value = field.type === "select" ? option?.value : profile;
  if (isGiven(value)) return value;
  // Never ticked in advance: the player has to agree.
  return field.type === "checkbox" ? false : field.defaultValue;
}
