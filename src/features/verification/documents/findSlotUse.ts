import type { UserProfile } from "@/features/auth/UserProfile";
import type { VerificationDocument } from "./VerificationDocument";

/** What the player can do with a slot. "noIban": nobody can tell yet whose bank document it should be. */
export function findSlotUse(
  { verificationState, kind }: VerificationDocument,
  { verification, personal }: Pick<UserProfile, "verification" | "personal">,
): "open" | "closed" | "noIban" {
  if (verificationState === "verified") return "closed";
  if (kind === "bankDoc") return personal.iban === "" ? "noIban" : "open";
  return verification.isVerified ? "closed" : "open";
}
