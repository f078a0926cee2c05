import { depositSentinelUrl, exitSentinelUrl } from "@/core/links/gameSentinels";
import { partnerDomain } from "./partnerPlaces";

/**
 * Where links lead that can mean something to the app: the partner's own hosts, a place for videos, and
 * two where nobody can have a site.
 */
export const placesOfApp = (): readonly string[] => [
  `*.${partnerDomain()}`,
  "m.youtube.com",
  depositSentinelUrl,
  exitSentinelUrl,
];
