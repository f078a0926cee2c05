// URLs that a game opens to ask the app for something. It gets them in its launch URL. The domain
// "invalid" is reserved and can't have sites, so no other link leads there.

export const depositSentinelUrl = "https://deposit.rivolo.invalid";

export const exitSentinelUrl = "https://exit.rivolo.invalid/";

/** Switches from play for fun to real money. */
export const switchToRealSentinelUrl = "https://real.rivolo.invalid/";
