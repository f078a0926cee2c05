import { runningPlatform } from "./runningPlatform";

/**
 * How partners' pages see the app: as a browser that they know. Android's own web view is one;
 * an iPhone's doesn't say so.
 */
export const defaultWebUserAgent =
  runningPlatform === "ios"
    ? "Mozilla/5.0 (iPhone; CPU iPhone OS 16_3 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) CriOS/110.0.5481.83 Mobile/15E148 Safari/604.1"
    : undefined;
