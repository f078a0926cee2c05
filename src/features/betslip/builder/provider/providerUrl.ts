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
 * URL of the page on which the provider's bet builder offers a game. `fixtureId` is the provider's id of
 * the game. Never log the URL, since it contains the partner's key.
 */
export function providerUrl(fixtureId: number, oddsFormat: number): string {
  const { url, apiKey, params } = siteConfig().bettingOptions.bettingModes.dudBuilder;
  const odds = oddsNames[oddsFormat] ?? "DecimalPrice";
  const culture = languageCodeFor("dudBuilder");
  return `${url}?key=${apiKey}&fixtureid=${fixtureId}&culture=${culture}&odds=${odds}${params}`;
}
