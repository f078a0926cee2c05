/** Opens the account with a crypto wallet in place of a password. */
export const WalletRegistration = () => null;
