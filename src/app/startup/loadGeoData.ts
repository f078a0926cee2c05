/*
 * Looks up the player's country over HTTP and compares it with the countries that the site allows.
 * loadGeoData puts the answer into the shared geo state, where isCountryBlocked reads it, so the
 * check means something only after the lookup has ended. A failed or aborted request is just
 * logged, and an empty country code never blocks.
 */
import { buildSettings } from "@/core/config/buildSettings";
import { siteConfig } from "@/core/config/siteConfig";
import { log } from "@/core/diagnostics/log";
import type { HttpClient } from "@/core/http/HttpClient";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import type { Preferences } from "@/core/platform/Preferences";
import { geoData, setGeoData, setLastCountry } from "@/core/session/geo";
import { after } from "@/core/time/timers";

const euCountries =
  "at be bg hr cy cz dk ee fi fr de gr hu ie it lv lt lu mt nl pl pt ro sk si es se".split(" ");

/** In ms. */
const timeout = 10_000;

const lastCountryKey = "LAST_COUNTRY";

/** Finds out in which country the player is. Nobody is kept out because that failed. */
export async function loadGeoData(http: HttpClient, preferences: Preferences) {
  // Set before the request, so the country saved by an earlier lookup is there even if this one
  // fails.
  setLastCountry(preferences.read(lastCountryKey, ""));
  setGeoData();
  if (!buildSettings.geoLookupUrl) return;
  const request = new AbortController();
  const stopWaiting = after(timeout, () => request.abort());
  try {
    const { data } = await http.getJson(`${buildSettings.geoLookupUrl}?type=json`, {
      signal: request.signal,
    });
    if (!isJsonObject(data)) return;
    // In lower case, as in `euCountries`: "DE" has to match "de".
    const countryCode = typeof data.countryCode === "string" ? data.countryCode.toLowerCase() : "";
    setGeoData({
      countryCode,
      isUserFromEu: euCountries.includes(countryCode),
      details: data,
    });
    // An answer without a country leaves the saved one as it is.
    if (countryCode !== "") preferences.save(lastCountryKey, countryCode);
  } catch (error) {
    log("geo", `No country found: ${error}`);
  } finally {
    stopWaiting();
  }
}

/** Whether the site isn't available in the player's country. */
export function isCountryBlocked(): boolean {
  const { countryCode } = geoData();
  const allowed = siteConfig().partner.workCountryList.map((code) => code.toLowerCase());
  // If the site lists DE and AT, "fr" is blocked and "de" isn't. An empty list allows every
  // country.
  return countryCode !== "" && allowed.length > 0 && !allowed.includes(countryCode);
}
