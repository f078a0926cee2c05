import type { JsonObject } from "@/core/backend/protocol";
import type { Disposer } from "@/core/state/Disposer";

/** Where the player is, as far as a look at their address tells. */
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
 * The country, in lower case, for what may be asked before anybody knows it, and be wrong: until then,
 * it's that of the last run.
 */
export const likelyCountry = (): string => current.countryCode || lastCountry;

export function setLastCountry(next = "") {
  lastCountry = next;
}

/** Start-up says it; without an argument, it isn't known. */
export function setGeoData(next = unknown) {
  const isNews = next.countryCode !== "" && next.countryCode !== current.countryCode;
  current = next;
  if (isNews) for (const watcher of [...watchers]) watcher();
}

/**
 * Runs the action each time that the player's country turns out, until the returned end. Pages may be
 * there long before.
 */
export function onNewCountry(action: () => void): Disposer {
  const watcher = () => action();
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
}
