import { siteConfig } from "@/core/config/siteConfig";
import { partnerUrl } from "@/core/links/partnerUrl";

export const partnerDomain = () => siteConfig().partner.baseUrl.trim();

/** The first page of the partner's site: for a page in the app, the way out. */
export const isPartnerHome = (address: string): boolean =>
  URL.canParse(address) && new URL(address).href === partnerUrl("/", "www")?.href;
