import { runningPlatform } from "./runningPlatform";

/**
 * The user agent for web pages in the app, some of which only support browsers that they know. Android's
 * web view passes as one, an iPhone's doesn't.
 */
export const defaultWebUserAgent =
  runningPlatform === "ios"
    ? "Mozilla/5.0 (iPhone; CPU iPhone OS 16_3 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) CriOS/110.0.5481.83 Mobile/15E148 Safari/604.1"
    : undefined;
