import type { Json } from "@/core/backend/protocol";
import { siteAddress } from "@/core/links/siteAddress";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import type { PlayerSession } from "./PlayerSession";

export interface ExternalLogin {
  readonly session: PlayerSession;
  /** Host of the partner's site for this player. */
  readonly host: string;
}

/** Reads the login from a message of the partner's login page; `undefined` for its other messages. */
export function readExternalLogin(message: Json | undefined): ExternalLogin | undefined {
  if (!isJsonObject(message) || message.type !== "AUTH_SUCCESS" || !isJsonObject(message.data))
    return undefined;
  const { auth_token: authToken, user_id: id, available_domain: domain } = message.data;
  const userId = typeof id === "number" || typeof id === "string" ? String(id) : "";
  const host = typeof domain === "string" ? domain.replace(/^https?:\/\//, "") : "";
  if (typeof authToken !== "string" || !authToken || !userId || !isHost(host)) return undefined;
  return { session: { authToken, userId }, host };
}

/** `URL` accepts quotes in a host, and on phones also letters that look like others. */
const hostForm = /^[a-z\d-]+(?:\.[a-z\d-]+)*(?::\d+)?$/i;

/**
 * Whether the text is a host and nothing else. The app builds URLs from it and sends login tokens there.
 */
function isHost(text: string): boolean {
  const address = siteAddress(text);
  return (
    hostForm.test(text) && URL.canParse(address) && new URL(address).host === text.toLowerCase()
  );
}
