/** Shortened, but still recognisable. */
export const maskWalletAddress = (address: string) =>
  address.length > 10 ? `${address.slice(0, 4)}***${address.slice(-4)}` : address;
