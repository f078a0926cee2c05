import { siteConfig } from "@/core/config/siteConfig";

export type AuthFlowEnum = "login" | "registration";

/** The URL of the eID's page. A link on it leads back to the app. */
export function buildMitIdUrl(flow: AuthFlowEnum, sessionId = "default_nonce"): string {
  const { url, clientId, scopes, responseType } = siteConfig().features.mitId;
  const query = {
    client_id: clientId,
    redirect_uri: `dud://app/mitid/${flow}`,
    scope: scopes.join(" "),
    response_type: responseType,
    nonce: sessionId,
  };
  // `URLSearchParams` would encode spaces as "+", which the eID doesn't accept.
  const pairs = Object.entries(query).map(
    ([name, value]) => `${name}=${encodeURIComponent(value)}`,
  );
  return `${url}?${pairs.join("&")}`;
}
