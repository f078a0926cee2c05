import { siteConfig } from "@/core/config/siteConfig";
import { HttpError } from "@/core/http/HttpError";
import { httpPostJsonLogged } from "@/core/http/httpPostJson";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { currentUserId } from "@/core/session/currentUserId";
import { readPlayerActivity } from "./readPlayerActivity";
import type { SessionTimeLeft } from "./SessionTimeLeft";

/** The provider's URL; empty in browsers, which send the request to the page's own host. */
const serviceUrl = () => process.env.EXPO_PUBLIC_PLAYER_ACTIVITY_URL ?? "";

/** Asks the provider that records, for some brands, how long players have played. */
export async function fetchPlayerActivity(signal: AbortSignal): Promise<SessionTimeLeft> {
  const body = { PartnerId: siteConfig().partner.id, PlayerExternalId: currentUserId() };
  try {
    const url = `${serviceUrl()}/RGS/GetPlayerActivity`;
    const { data } = await httpPostJsonLogged(url, body, { signal });
    return isJsonObject(data) ? readPlayerActivity(data.Result) : {};
  } catch (error) {
    // Ignores a failed request: players can set their limits without seeing the time left.
    if (error instanceof HttpError) return {};
    throw error;
  }
}
