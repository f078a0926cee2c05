import { siteConfig } from "@/core/config/siteConfig";
import { webPlaces } from "@/core/config/webPlaces";
import { partnerUrl } from "@/core/links/partnerUrl";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { currentAuthToken } from "@/core/session/currentAuthToken";
import type { MiniGamePage } from "./miniGamePages";

/**
 * The URL contains the player's auth token: use it in the game's frame only. Empty if the partner has no
 * site.
 */
export function buildMiniGameUrl({ subdomain, source, extra, guestToken }: MiniGamePage): string {
  const { id, baseUrl } = siteConfig().partner;
  if (source === undefined) {
    const ownSite = webPlaces.kestromUrl;
    const site = ownSite ? new URL(ownSite) : partnerUrl("/", subdomain);
    site?.searchParams.set("ref", baseUrl.trim());
    return site?.href ?? "";
  }
  const query = new URLSearchParams({
    partnerId: `${id}`,
    langId: languageCodeFor("short"),
    SourceId: `${source}`,
    ...extra,
    token: currentAuthToken() || (guestToken ?? ""),
  });
  return partnerUrl(`/?${query}`, subdomain)?.href ?? "";
}
