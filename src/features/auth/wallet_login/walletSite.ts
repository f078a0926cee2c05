import { siteConfig } from "@/core/config/siteConfig";

/** For which site players sign in. What its settings leave out is the partner's own host. */
export function walletSite(): { readonly domain: string; readonly uri: string } {
  const { features, partner } = siteConfig();
  const { domain, uri } = features.walletConnect;
  const host = partner.baseUrl.trim();
  return { domain: domain || host, uri: uri || `https://${host}` };
}
