import { siteConfig } from "@/core/config/siteConfig";
import { siteAddress } from "./siteAddress";

/** A URL on the partner's site or one of its subdomains. `undefined` if the partner has no site. */
export function partnerUrl(
  path: `/${string}`,
  subdomain = "",
  domain = siteConfig().partner.baseUrl.trim(),
): URL | undefined {
  // An IP address, such as that of a developer's machine, has no subdomains.
  const isNumber = /^[\d.]+(?::\d+)?$/.test(domain);
  const site = siteAddress(subdomain && !isNumber ? `${subdomain}.${domain}` : domain);
  if (domain === "" || !URL.canParse(site) || new URL(site).href !== `${new URL(site).origin}/`) {
    return undefined;
  }
  return new URL(site + path);
}
