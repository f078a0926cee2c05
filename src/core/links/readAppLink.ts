import { siteConfig } from "@/core/config/siteConfig";

/** A parsed link that may lead into the app. */
export interface AppLink {
  /** The link as received. */
  readonly address: string;
  /**
   * The link without the partner's domain and the providers of games, which may themselves contain words
   * that the rules look for.
   */
  readonly text: string;
  /** In lower case; empty for the app's own links. */
  readonly host: string;
  /** Without the leading slash. A path after "#" is appended. */
  readonly path: string;
  readonly segments: readonly string[];
  /** Whether the link is an address on the web site, not one of the app's own. */
  readonly isOnSite: boolean;
  /** The link's parameters, also those after a "#". */
  readonly query: URLSearchParams;
}

const ownAddress = /dud:\/\/app\/?/gi;

/** Parses any text. Invalid escapes stay as they are. */
export function readAppLink(address: string): AppLink {
  const text = address.trim().replaceAll("%20", " ");
  const [, host = "", rest = ""] =
    /^(?:https?:\/\/([^/?#]*))?(.*)$/is.exec(text.replace(ownAddress, "")) ?? [];
  const [page = "", ...fragments] = rest.split("#");
  const fragment = fragments.join("#");
  const places = /^[/?]/.test(fragment) ? [page, fragment] : [page];
  const path = places.map(beforeQuery).reduce((site, below) => site.replace(/\/$/, "") + below);
  return {
    address: address.trim(),
    text: cutPartnerDomain(text.replace(/[?&]provider=[^&#]*/g, "")),
    host: host.toLowerCase(),
    // Two slashes begin the address of another site.
    path: path.replace(/^\/(?!\/)/, ""),
    isOnSite: host !== "" || path.startsWith("/"),
    segments: splitPath(path).filter((segment) => segment !== ""),
    query: new URLSearchParams(places.map(queryOf).join("&")),
  };
}

/** The segments of a path, with escapes such as "%20" decoded. */
export const splitPath = (path: string): readonly string[] => path.split("/").map(decode);

/** `undefined` if the text isn't a number, or has over 15 digits. */
export const readId = (text = ""): number | undefined =>
  /^\d{1,15}$/.test(text) ? Number(text) : undefined;

/**
 * All numeric segments of the path. On the site they go from general to specific: sport, region,
 * competition.
 */
export const idsIn = ({ segments }: AppLink): readonly number[] =>
  segments.flatMap((segment) => readId(segment) ?? []);

/** The segment that follows this word in the path. */
export function segmentAfter({ segments }: AppLink, word: string): string | undefined {
  const index = segments.indexOf(word);
  return index < 0 ? undefined : segments[index + 1];
}

/** Returns the text unchanged if its escapes are invalid. */
export function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

const beforeQuery = (place: string) => place.replace(/\?.*$/s, "");

const queryOf = (place: string) => (place.includes("?") ? place.slice(place.indexOf("?") + 1) : "");

function cutPartnerDomain(text: string): string {
  const domain = siteConfig().partner.baseUrl.trim();
  return domain === "" ? text : text.split(domain).join("");
}
