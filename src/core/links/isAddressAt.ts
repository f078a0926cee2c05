import { siteAddress } from "./siteAddress";

/**
 * Whether a URL is at one of these places. A place is a host ("www.example.com") or a host with its
 * subdomains ("*.example.com"), and may include the beginning of a path ("example.com/wallet"). The
 * scheme must match, too: that of sites, unless the place names another.
 */
export function isAddressAt(address: string, places: readonly string[]): boolean {
  if (!URL.canParse(address)) return false;
  const url = new URL(address);
  // Credentials in a URL are a secret, or imitate a host: "https://bank.example@thief.example".
  if (url.username || url.password) return false;
  return places.some((place) => isAt(url, place));
}

function isAt({ protocol, host, pathname }: URL, place: string): boolean {
  const hasBelow = place.startsWith("*.");
  const top = hasBelow ? place.slice(2) : place;
  const address = top.includes("://") ? top : siteAddress(top);
  if (!URL.canParse(address)) return false;
  const home = new URL(address);
  const isOnHost = host === home.host || (hasBelow && host.endsWith(`.${home.host}`));
  const path = home.pathname.replace(/\/$/, "");
  return protocol === home.protocol && isOnHost && `${pathname}/`.startsWith(`${path}/`);
}
