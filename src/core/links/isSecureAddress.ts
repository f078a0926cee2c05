import { siteAddress } from "./siteAddress";

/** Whether nobody on the way can change what comes from there. A developer's own machine will do. */
export function isSecureAddress(address: string): boolean {
  if (!URL.canParse(address)) return false;
  const { protocol, host } = new URL(address);
  return protocol === "https:" || (host !== "" && siteAddress(host) === `${protocol}//${host}`);
}
