/** The library that speaks to crypto wallets. */
export const loadSignClient = async () => (await import("@walletconnect/sign-client")).SignClient;
