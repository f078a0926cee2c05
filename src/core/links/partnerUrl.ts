import { siteConfig } from "@/core/config/siteConfig";
import { siteAddress } from "./siteAddress";

/**
 * An address on the partner's site, or on the host with this name below it. Nothing where the
 * partner has no site.
 */
export function partnerUrl(
  path: `/${string}`,
  subdomain = "",
  domain = siteConfig().partner.baseUrl.trim(),
): URL | undefined {
  // Nothing lies below an address made of numbers, such as a developer's machine may have.
  const isNumber = /^[\d.]+(?::\d+)?$/.test(domain);
  const site = siteAddress(subdomain && !isNumber ? `${subdomain}.${domain}` : domain);
  if (domain === "" || !URL.canParse(site) || new URL(site).href !== `${new URL(site).origin}/`) {
    return undefined;
  }
  return new URL(site + path);
}
