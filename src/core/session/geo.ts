import type { JsonMap } from "@/core/backend/protocol";

/** Where the player is, as far as a look at their address tells. */
export interface GeoData {
  /** In lower case; empty when it isn't known. */
  readonly countryCode: string;
  readonly isUserFromEu: boolean;
  /** The whole answer of the look-up. */
  readonly details: JsonMap;
}

const unknown: GeoData = {
  countryCode: "",
  isUserFromEu: false,
  details: {},
};

let current = unknown;

export const geoData = (): GeoData => current;

/** Start-up says it; without an argument, it isn't known. */
export function setGeoData(next = unknown) {
  current = next;
}
