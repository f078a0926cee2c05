import { siteAddress } from "./siteAddress";

/**
 * Whether an address lies at one of these places. A place is a whole host ("www.example.com") or a
 * host with all below it ("*.example.com"), and may go on with the beginning of a path
 * ("example.com/wallet"). It has a site's scheme, unless it names another.
 */
export function isAddressAt(address: string, places: readonly string[]): boolean {
  if (!URL.canParse(address)) return false;
  const url = new URL(address);
  // What stands before a host is a secret, or there to deceive.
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
