import type { Json } from "@/core/backend/protocol";
import { siteAddress } from "@/core/links/siteAddress";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import type { PlayerSession } from "./PlayerSession";

export interface ExternalLogin {
  readonly session: PlayerSession;
  /** Where the partner's site is for this player. */
  readonly host: string;
}

/** What a partner's login page says of a player who has logged in there. Nothing in all it else says. */
export function readExternalLogin(message: Json | undefined): ExternalLogin | undefined {
  if (!isJsonObject(message) || message.type !== "AUTH_SUCCESS" || !isJsonObject(message.data))
    return undefined;
  const { auth_token: authToken, user_id: id, available_domain: domain } = message.data;
  const userId = typeof id === "number" || typeof id === "string" ? String(id) : "";
  const host = typeof domain === "string" ? domain.replace(/^https?:\/\//, "") : "";
  if (typeof authToken !== "string" || !authToken || !userId || !isHost(host)) return undefined;
  return { session: { authToken, userId }, host };
}

/** `URL` takes quotes for a part of a host, and on phones any letter that looks like another. */
const hostForm = /^[a-z\d-]+(?:\.[a-z\d-]+)*(?::\d+)?$/i;

/** Addresses and pages are built from it, and tokens go there: nothing else may hide in it. */
function isHost(text: string): boolean {
  const address = siteAddress(text);
  return (
    hostForm.test(text) && URL.canParse(address) && new URL(address).host === text.toLowerCase()
  );
}
