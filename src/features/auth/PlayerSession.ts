import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { isErrorAnswer } from "@/core/backend/isErrorAnswer";
import { siteConfig } from "@/core/config/siteConfig";
import { readJsonPath } from "@/core/parsing/readJsonPath";

/** What a login gives: it lets whoever has it act as the player. */
export interface PlayerSession {
  readonly userId: string;
  readonly authToken: string;
}

/** What an answer leaves out stays as before. Nothing when nobody says who the player is. */
export function readPlayerSession(
  answer: CustomCorvexAnswer,
  before?: PlayerSession,
): PlayerSession | undefined {
  const userId = String(readJsonPath(answer, ["user_id"], "any") ?? before?.userId ?? "");
  const authToken = readJsonPath(answer, ["auth_token"], "text") ?? before?.authToken ?? "";
  return userId ? { userId, authToken } : undefined;
}

/** The session that a login gave; nothing when the login failed. */
export function readLogin(
  answer: CustomCorvexAnswer,
  before?: PlayerSession,
): PlayerSession | undefined {
  const isShared = siteConfig().features.uniqueGamingAccount;
  const isError = isShared ? isErrorAnswer(answer) : answer.error;
  return isError ? undefined : readPlayerSession(answer, before);
}
