import { appId } from "@/core/platform/appId";
import { isUnsafeAddress } from "@/core/platform/openExternalUrl";

/**
 * Whether the browser or another app may open this. Our own schemes would only lead back to the app, and
 * some schemes run code.
 */
export const isOutsideAddress = (address: string): boolean =>
  URL.canParse(address) && !isUnsafeAddress(address) && !isOwnScheme(new URL(address).protocol);

/** iOS also opens the app for URLs whose scheme is its id. */
const isOwnScheme = (scheme: string) => ["dud:", `${appId.toLowerCase()}:`].includes(scheme);
