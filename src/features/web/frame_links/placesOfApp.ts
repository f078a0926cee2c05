import { depositSentinelUrl, exitSentinelUrl } from "@/core/links/gameSentinels";
import { partnerDomain } from "./partnerPlaces";

/**
 * Where links lead that can mean something to the app: the partner's own hosts, one for videos, and two
 * addresses at which no site can be.
 */
export const placesOfApp = (): readonly string[] => [
  `*.${partnerDomain()}`,
  "m.youtube.com",
  depositSentinelUrl,
  exitSentinelUrl,
];
