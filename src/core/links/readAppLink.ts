import { siteConfig } from "@/core/config/siteConfig";

/** A link that may lead into the app, read once for whoever wants to know where. */
export interface AppLink {
  /** As it came. */
  readonly address: string;
  /** Without the partner's domain: that may hold the words by which links are known. */
  readonly text: string;
  /** In lower case; empty for the app's own links. */
  readonly host: string;
  /** Without the slash at its beginning. What stands behind a "#" belongs to it, if it's a path. */
  readonly path: string;
  readonly segments: readonly string[];
  /** It's an address of the web site, and none of the app's own. */
  readonly isOnSite: boolean;
  /** Those behind a "#", too. */
  readonly query: URLSearchParams;
}

const ownAddress = /dud:\/\/app\/?/gi;

/** Takes any text; what is broken in it stays as it is. */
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
    text: cutPartnerDomain(text),
    host: host.toLowerCase(),
    // Two slashes begin the address of another site.
    path: path.replace(/^\/(?!\/)/, ""),
    isOnSite: host !== "" || path.startsWith("/"),
    segments: splitPath(path).filter((segment) => segment !== ""),
    query: new URLSearchParams(places.map(queryOf).join("&")),
  };
}

/** The parts of a path, as people write them. */
export const splitPath = (path: string): readonly string[] => path.split("/").map(decode);

/** Nothing for a text that is no id, or is longer than any. */
export const readId = (text = ""): number | undefined =>
  /^\d{1,15}$/.test(text) ? Number(text) : undefined;

/** Sites put the names of things into their paths; their numbers come from the general to the single. */
export const idsIn = ({ segments }: AppLink): readonly number[] =>
  segments.flatMap((segment) => readId(segment) ?? []);

/** What stands behind this word in the path. */
export function segmentAfter({ segments }: AppLink, word: string): string | undefined {
  const index = segments.indexOf(word);
  return index < 0 ? undefined : segments[index + 1];
}

/** Escapes that mean nothing stay as they are. */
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
