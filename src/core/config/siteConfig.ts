import type { JsonObject } from "@/core/backend/protocol";
import type { MainTab } from "./mainTabs";
import { type SiteConfig, siteConfigDocument } from "./siteConfigDocument";

export type { SiteConfig };

let json: JsonObject = {};
let current: SiteConfig | undefined;

/** The current site configuration of the brand. Read it at each use: start-up and login replace it. */
export function siteConfig(): SiteConfig {
  current ??= parseSiteConfig(json);
  return current;
}

/** The current site configuration as raw JSON. */
export const siteConfigJson = (): JsonObject => json;

/** Fails with a TypeError that names the key path of a value of the wrong kind. */
export function parseSiteConfig(document: JsonObject): SiteConfig {
  return siteConfigDocument(document, "");
}

export function setSiteConfig(next: SiteConfig) {
  current = next;
}

/**
 * Replaces the site configuration. If a value is invalid, throws and changes nothing. Call it with
 * `siteConfigJson()` to update the switches after the remote flags have changed.
 */
export function setSiteConfigJson(document: JsonObject) {
  current = parseSiteConfig(document);
  json = document;
}

/** The current values with another web host of the partner. */
export function withBaseHost(host: string): SiteConfig {
  const config = siteConfig();
  return { ...config, partner: { ...config.partner, baseUrl: host } };
}

export const siteConfigMainTabs = (): readonly MainTab[] => siteConfig().options.mainTabs;
