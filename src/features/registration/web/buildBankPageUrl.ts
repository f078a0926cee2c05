import { webPlaces } from "@/core/config/webPlaces";
import { partnerUrl } from "@/core/links/partnerUrl";
import { languageCodeFor } from "@/core/localization/languageCodeFor";

/** The URL where a new player chooses their bank; empty if there's none. */
export function buildBankPageUrl(token: string): string {
  const service = webPlaces.bankRegistrationUrl || partnerUrl("/", "onboarding")?.origin;
  const site = partnerUrl("/")?.origin;
  if (!service || !site) return "";
  const query = new URLSearchParams({
    grevakToken: token,
    deviceType: "Mobile",
    returnUrl: site,
    lang: languageCodeFor("short"),
  });
  return `${service.replace(/\/$/, "")}/?${query}`;
}
