import { depositSentinelUrl, exitSentinelUrl } from "@/core/links/gameSentinels";
import { partnerDomain } from "./partnerPlaces";

/**
 * The sites whose links the app may handle itself: the partner's hosts, YouTube, and the two reserved
 * URLs with which a game asks for a deposit or ends.
 */
export const placesOfApp = (): readonly string[] => [
  `*.${partnerDomain()}`,
  "m.youtube.com",
  depositSentinelUrl,
  exitSentinelUrl,
];
