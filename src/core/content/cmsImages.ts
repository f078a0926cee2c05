import type { JsonObject } from "@/core/backend/protocol";
import { siteConfig } from "@/core/config/siteConfig";
import { partnerUrl } from "@/core/links/partnerUrl";
import { isJsonObject } from "../parsing/isJsonObject";

// Image URLs of games, providers and categories in the casino catalogue. Each has a classic image, in
// several sizes. Some also have a modern one, which is put together from two pictures.

const sizes = ["icon_3", "icon_2", "icon_1"];

/** The address of an item's classic image; empty when it has none. */
export function pickCmsImageSource(item: JsonObject, mediaBase?: string): string {
  const found = [
    field(item.webpSrc, "icon"),
    field(item.src, "icon"),
    ...sizes.map((size) => field(item.webp_icon, size)),
    ...sizes.map((size) => field(item.icon, size)),
  ].find((path) => path !== "");
  return found === undefined ? "" : resolveCmsImageUrl(found, mediaBase);
}

/** A path on the media host becomes an address; an address stays what it is. */
export function resolveCmsImageUrl(path: string, mediaBase = siteConfig().cms.mediaUrl): string {
  if (/^https?:/i.test(path)) return path;
  if (path.startsWith("//")) return `https:${path}`;
  if (mediaBase === "") return path;
  return `${mediaBase.replace(/\/$/, "")}/${path.replace(/^\//, "")}`;
}

/** The modern image: a character drawn over a background by the brand's icon host. */
export function characterIconUrl(modernSource: unknown): string | undefined {
  if (!siteConfig().casino.modernImage || !isJsonObject(modernSource)) return undefined;
  const background = barePath(field(modernSource, "background"));
  const character = barePath(field(modernSource, "character"));
  if (!background || !character) return undefined;
  const query = { w: "400", ar: "1.413", overlay: character, ow: "0.7", bottom: "0" };
  return partnerUrl(`/cdn-image${background}?${new URLSearchParams(query)}`, "icons")?.href;
}

export const hasCmsImage = (item: JsonObject): boolean =>
  characterIconUrl(item.modernSrc) !== undefined || pickCmsImageSource(item) !== "";

function field(holder: unknown, name: string): string {
  const value = isJsonObject(holder) ? holder[name] : undefined;
  return typeof value === "string" ? value.trim() : "";
}

/** The path with a leading slash. `undefined` for URLs, queries and fragments. */
function barePath(path: string): string | undefined {
  if (path === "" || path === "/" || /^\/\/|^[a-z][a-z\d+.-]*:|[?#]/i.test(path)) return undefined;
  return path.startsWith("/") ? path : `/${path}`;
}
