import { siteConfig } from "@/core/config/siteConfig";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { likelyCountry } from "@/core/session/geo";

// URLs of the content service. They're functions, since they contain the current language.

export const cmsBaseHost = () => siteConfig().cms.url;

const cmsApiBase = () => `${cmsBaseHost()}/api/public/v1/${languageCodeFor("long")}`;

export const cmsPartnerApiBase = () => `${cmsApiBase()}/partners/${siteConfig().partner.id}`;

/** The casino catalogue. Its platform is always 1, whatever `cmsPlatformQuery` says. */
export const cmsCasinoBaseUrl = () =>
  `${cmsApiBase()}/casino/partners/${siteConfig().partner.id}/platforms/1`;

/** All games, or those of one view. */
export const cmsGamesUrl = (viewId?: number) =>
  `${cmsCasinoBaseUrl()}${viewId === undefined ? "" : `/views/${viewId}`}/games`;

/** One game, by its id in the catalogue, which may be any text. */
export const cmsGameUrl = (id: string) => `${cmsGamesUrl()}/${encodeURIComponent(id)}`;

export const cmsIconsUrl = () => `${cmsGamesUrl()}/icons`;

/** One page of games; the first is 1. */
export const cmsPageUrl = (page: number, viewId?: number) => `${cmsGamesUrl(viewId)}/pages/${page}`;

/** The query for requests below `cmsPartnerApiBase`. */
export const cmsPlatformQuery = () => `platform=${siteConfig().cms.platform}`;

export const siteSettingsUrl = () => `${cmsPartnerApiBase()}/settings?${cmsPlatformQuery()}`;

const upperCountryQuery = () => {
  const country = likelyCountry().toUpperCase();
  return country === "" ? "" : `&country=${country}`;
};

/** A list of content that the partner publishes in the player's country. */
export const cmsListUrl = (path: "stories" | "popups" | `categories/${string}`) =>
  `${cmsPartnerApiBase()}/${path}?use_webp=1&${cmsPlatformQuery()}${upperCountryQuery()}`;

/** All promotions, those of a category, or one of them. */
export const promotionsUrl = ({ id, category }: { id?: number; category?: string } = {}) =>
  `${cmsPartnerApiBase()}/promotions/${id ?? ""}?use_webp=1&${cmsPlatformQuery()}${category === undefined ? "" : `&category=${encodeURIComponent(category)}`}${upperCountryQuery()}`;

/**
 * The banners with this `bannerComponentKey`. Only this URL has the country in lower case, and "null"
 * while it's unknown.
 */
export const cmsContentsUrl = (key: string) =>
  `${cmsPartnerApiBase()}/components/${key}/contents?${cmsPlatformQuery()}&use_webp=1&country=${likelyCountry() || null}`;

export const cmsMenuUrl = (menu: string) =>
  `${cmsPartnerApiBase()}/menus/${menu}?${cmsPlatformQuery()}`;

export const cmsLogosUrl = () => `${cmsPartnerApiBase()}/logos?${cmsPlatformQuery()}`;

/** Parts of the loyalty programme. */
export const cmsLoyaltyUrl = (list: "benefits" | "groups") =>
  `${cmsBaseHost()}/api/public/v2/${languageCodeFor("long")}/partners/${siteConfig().partner.id}/loyalty-program/${list}`;
