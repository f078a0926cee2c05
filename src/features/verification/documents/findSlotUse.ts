import type { UserProfile } from "@/features/auth/UserProfile";
import type { VerificationDocument } from "./VerificationDocument";

/**
 * Whether the player can upload a document to this slot. "noIban": a bank document needs the IBAN first.
 */
export function findSlotUse(
  { verificationState, kind }: VerificationDocument,
  { verification, personal }: Pick<UserProfile, "verification" | "personal">,
): "open" | "closed" | "noIban" {
  if (verificationState === "verified") return "closed";
  if (kind === "bankDoc") return personal.iban === "" ? "noIban" : "open";
  return verification.isVerified ? "closed" : "open";
}
