import { siteConfig } from "@/core/config/siteConfig";

/** What a player goes to the national eID for. */
export type AuthFlowEnum = "login" | "registration";

/** The eID's page for one player. From there a link leads back to the app. */
export function buildMitIdUrl(flow: AuthFlowEnum, sessionId = "default_nonce"): string {
  const { url, clientId, scopes, responseType } = siteConfig().features.mitId;
  const query = {
    client_id: clientId,
    redirect_uri: `dud://app/mitid/${flow}`,
    scope: scopes.join(" "),
    response_type: responseType,
    nonce: sessionId,
  };
  // A form's spelling, with "+" for a blank, isn't what the eID expects.
  const pairs = Object.entries(query).map(
    ([name, value]) => `${name}=${encodeURIComponent(value)}`,
  );
  return `${url}?${pairs.join("&")}`;
}
