import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { isErrorAnswer } from "@/core/backend/isErrorAnswer";
import { siteConfig } from "@/core/config/siteConfig";
import { readJsonPath } from "@/core/parsing/readJsonPath";

/** A login's session. Whoever has the token can act as the player. */
export interface PlayerSession {
  readonly userId: string;
  readonly authToken: string;
}

/**
 * Values that the answer leaves out stay as in `before`. Returns `undefined` if neither has the player's
 * id.
 */
export function readPlayerSession(
  answer: CustomCorvexAnswer,
  before?: PlayerSession,
): PlayerSession | undefined {
  const userId = String(readJsonPath(answer, ["user_id"], "any") ?? before?.userId ?? "");
  const authToken = readJsonPath(answer, ["auth_token"], "text") ?? before?.authToken ?? "";
  return userId ? { userId, authToken } : undefined;
}

/** Returns the session of a successful login, else `undefined`. */
export function readLogin(
  answer: CustomCorvexAnswer,
  before?: PlayerSession,
): PlayerSession | undefined {
  const isShared = siteConfig().features.uniqueGamingAccount;
  const isError = isShared ? isErrorAnswer(answer) : answer.error;
  return isError ? undefined : readPlayerSession(answer, before);
}
