import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import { findErrorRecords } from "./findErrorRecords";

/**
 * Why a player can't open an account: their e-mail address must be confirmed first, or their personal id
 * has an account already.
 */
export type AccountConflictKind = "emailValidation" | "duplicatePersonalId";

export interface AccountConflict {
  readonly kind: AccountConflictKind;
  /** The e-mail address to check. */
  readonly email?: string;
}

const kinds = new Map<unknown, AccountConflictKind>([
  ["EmailValidation", "emailValidation"],
  ["DuplicatePersonalId", "duplicatePersonalId"],
]);

/** Finds an account conflict in an answer, in any of the formats in which the backend reports it. */
export function collectErrorDetails(answer: CustomCorvexAnswer): AccountConflict | undefined {
  const records = [...findErrorRecords(answer.data)];
  const details = records.flatMap(({ StatusCode, ErrorCode, Key, Message }) => [
    StatusCode,
    ErrorCode,
    Key,
    Message,
  ]);
  const named = [answer.errorCode, ...details].find((detail) => kinds.has(detail));
  const kind = kinds.get(named);
  if (!kind) return undefined;
  const emails = records.map(({ checkEmail }) =>
    typeof checkEmail === "string" ? checkEmail.trim() : "",
  );
  return { kind, email: emails.find((email) => email !== "") };
}
