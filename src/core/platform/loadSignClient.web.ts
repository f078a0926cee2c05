/** The WalletConnect library. */
export const loadSignClient = async () => (await import("@walletconnect/sign-client")).SignClient;
