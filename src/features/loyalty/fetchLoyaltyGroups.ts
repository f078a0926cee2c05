import { group, integer, list, text, type ValueOf } from "@/core/config/kinds";
import { siteConfig } from "@/core/config/siteConfig";
import { cmsMedia } from "@/core/content/cmsMedia";
import { cmsBaseHost } from "@/core/content/cmsUrls";
import { fetchCmsList } from "@/core/content/fetchCmsList";
import { languageCodeFor } from "@/core/localization/languageCodeFor";

const fields = {
  id: integer(),
  alias: text(),
  src: cmsMedia, // its picture
  items: list(group({ id: integer(), alias: text() })), // its levels, from the lowest
};

/** A few levels of the loyalty programme that share a name, such as silver. */
export type LoyaltyLevelGroup = ValueOf<typeof fields>;

const readGroups = list(group(fields));

const programmeUrl = () =>
  `${cmsBaseHost()}/api/public/v2/${languageCodeFor("long")}/partners/${siteConfig().partner.id}/loyalty-program`;

export const fetchLoyaltyGroups = async (signal: AbortSignal) =>
  readGroups(await fetchCmsList(`${programmeUrl()}/groups`, signal), "loyalty groups");
