import type { JsonObject } from "@/core/backend/protocol";
import type { Disposer } from "@/core/state/Disposer";

/** Where the player is, by their IP address. */
export interface GeoData {
  /** In lower case; empty when it isn't known. */
  readonly countryCode: string;
  readonly isUserFromEu: boolean;
  /** The whole answer of the look-up. */
  readonly details: JsonObject;
}

const unknown: GeoData = {
  countryCode: "",
  isUserFromEu: false,
  details: {},
};

let current = unknown;
let lastCountry = "";

const watchers = new Set<() => void>();

export const geoData = (): GeoData => current;

/**
 * The country in lower case. While it isn't known yet, the one from the last time that the app was open.
 * Only for uses where a wrong country does no harm.
 */
export const likelyCountry = (): string => current.countryCode || lastCountry;

export function setLastCountry(next = "") {
  lastCountry = next;
}

/** Set by start-up. Without an argument: unknown. */
export function setGeoData(next = unknown) {
  const hasChanged = next.countryCode !== "" && next.countryCode !== current.countryCode;
  current = next;
  if (hasChanged) for (const watcher of [...watchers]) watcher();
}

/**
 * Runs the action each time the player's country becomes known or changes, which may be long after pages
 * have opened. Returns a disposer.
 */
export function onNewCountry(action: () => void): Disposer {
  const watcher = () => action();
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
}
