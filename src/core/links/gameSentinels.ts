// Where a game goes to ask the app for something. The launch address tells it these places. Nobody can
// have a site there, so nothing else leads there.

export const depositSentinelUrl = "https://deposit.rivolo.invalid";

export const exitSentinelUrl = "https://exit.rivolo.invalid/";

/** From play for fun to play for money. */
export const switchToRealSentinelUrl = "https://real.rivolo.invalid/";
