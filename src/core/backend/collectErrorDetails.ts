import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import { findErrorRecords } from "./findErrorRecords";

/**
 * An account that the player already has. `emailValidation`: at another site of the platform; it can be
 * linked with a code. `duplicatePersonalId`: at this site, with the same personal id.
 */
export type AccountConflictKind = "emailValidation" | "duplicatePersonalId";

export interface AccountConflict {
  readonly kind: AccountConflictKind;
  /** The masked address of the account at the other site, to which the code is sent. */
  readonly email?: string;
}

const kinds = new Map<unknown, AccountConflictKind>([
  ["EmailValidation", "emailValidation"],
  ["DuplicatePersonalId", "duplicatePersonalId"],
]);

/**
 * Finds out whether the backend refused a request because the player already has an account, in any of
 * the formats in which it reports that.
 */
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
