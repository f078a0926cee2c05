import { appId } from "@/core/platform/appId";
import { isUnsafeAddress } from "@/core/platform/openExternalUrl";

/**
 * Whether the browser or another app may get this. One of our own would only come back, and some
 * addresses run what they hold.
 */
export const isOutsideAddress = (address: string): boolean =>
  URL.canParse(address) && !isUnsafeAddress(address) && !isOwnScheme(new URL(address).protocol);

/** iPhones also bring the app everything that begins with its id. */
const isOwnScheme = (scheme: string) => ["dud:", `${appId.toLowerCase()}:`].includes(scheme);
