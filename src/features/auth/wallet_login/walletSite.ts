import { siteConfig } from "@/core/config/siteConfig";

/** The site named in the signed text. The partner's own host fills in what the settings leave out. */
export function walletSite(): { readonly domain: string; readonly uri: string } {
  const { features, partner } = siteConfig();
  const { domain, uri } = features.walletConnect;
  const host = partner.baseUrl.trim();
  return { domain: domain || host, uri: uri || `https://${host}` };
}
