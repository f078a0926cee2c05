import { siteConfig } from "@/core/config/siteConfig";
import { partnerUrl } from "@/core/links/partnerUrl";

export const partnerDomain = () => siteConfig().partner.baseUrl.trim();

/** Whether it's the home page of the partner's site, to which embedded pages link as their exit. */
export const isPartnerHome = (address: string): boolean =>
  URL.canParse(address) && new URL(address).href === partnerUrl("/", "www")?.href;
