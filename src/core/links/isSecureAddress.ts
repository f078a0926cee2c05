import { siteAddress } from "./siteAddress";

/**
 * Whether nobody can change the content on its way: it's encrypted, or from a developer's own machine.
 */
export function isSecureAddress(address: string): boolean {
  if (!URL.canParse(address)) return false;
  const { protocol, host } = new URL(address);
  return protocol === "https:" || (host !== "" && siteAddress(host) === `${protocol}//${host}`);
}
