/** Enough of an address to know it by. */
export const maskWalletAddress = (address: string) =>
  address.length > 10 ? `${address.slice(0, 4)}***${address.slice(-4)}` : address;
