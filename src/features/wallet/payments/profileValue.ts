import type { UserPersonalInfo, UserProfile } from "@/features/auth/UserProfile";

/** What forms may fill in from the profile, under the names that the backend has for it. */
const members: ReadonlyMap<string, keyof UserPersonalInfo> = new Map([
  ["name", "name"],
  ["id", "id"],
  ["email", "email"],
  ["doc_number", "docNumber"],
  ["iban", "iban"],
  ["phone", "phone"],
  ["personal_id", "personalId"],
]);

export function profileValue({ personal }: UserProfile, name: string): string {
  const member = members.get(name);
  return member ? String(personal[member] ?? "") : "";
}
