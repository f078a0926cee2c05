import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { siteConfig } from "@/core/config/siteConfig";
import { webPlaces } from "@/core/config/webPlaces";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { currentAuthToken } from "@/core/session/currentAuthToken";
import { currentUserId } from "@/core/session/currentUserId";
import { openUrl } from "./openUrl";
import { partnerUrl } from "./partnerUrl";

/** The programme that NFTs belong to. Each has a site of its own. */
type NftProgramme = "vimbo" | "merovane";

/**
 * Opens the site where players claim their NFTs, logged in. `place` is where they come from, for
 * analytics.
 */
export function openNftSite(place: string, programme: NftProgramme = "vimbo") {
  const address = buildNftSiteUrl(programme);
  if (address) openUrl(address.href);
  logAnalyticsEvent("bonuses_claim_nft_click", { user_id: currentUserId(), place });
}

/** The URL contains the player's login token: open it only for that site. */
function buildNftSiteUrl(programme: NftProgramme): URL | undefined {
  const ownSite = programme === "vimbo" ? webPlaces.nftUrl : webPlaces.merovaneUrl;
  const query = new URLSearchParams({
    token: currentAuthToken(),
    partnerid: `${siteConfig().partner.id}`,
  });
  const path = `/${languageCodeFor("short")}/?${query}` as const;
  return ownSite ? new URL(path, ownSite) : partnerUrl(path, programme);
}
