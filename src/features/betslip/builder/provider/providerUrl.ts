import { siteConfig } from "@/core/config/siteConfig";
import { languageCodeFor } from "@/core/localization/languageCodeFor";

/** The provider's names for the formats, in the order of `oddsFormats`. */
const oddsNames = [
  "DecimalPrice",
  "FractionalPrice",
  "AmericanPrice",
  "HongKongPrice",
  "MalayPrice",
  "IndoPrice",
];

/**
 * URL of the provider's page for one of its own fixtures. Never log it, since it contains the partner's
 * key.
 */
export function providerUrl(fixtureId: number, oddsFormat: number): string {
  const { url, apiKey, params } = siteConfig().bettingOptions.bettingModes.dudBuilder;
  const odds = oddsNames[oddsFormat] ?? "DecimalPrice";
  const culture = languageCodeFor("dudBuilder");
  return `${url}?key=${apiKey}&fixtureid=${fixtureId}&culture=${culture}&odds=${odds}${params}`;
}
