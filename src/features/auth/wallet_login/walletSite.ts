import { siteConfig } from "@/core/config/siteConfig";

/**
 * The site that is named in the text that a wallet signs. If the settings leave it out, it's the
 * partner's host.
 */
export function walletSite(): { readonly domain: string; readonly uri: string } {
  const { features, partner } = siteConfig();
  const { domain, uri } = features.walletConnect;
  const host = partner.baseUrl.trim();
  return { domain: domain || host, uri: uri || `https://${host}` };
}
