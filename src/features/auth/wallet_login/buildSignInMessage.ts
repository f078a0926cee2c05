interface SignIn {
  readonly address: string;
  /** A number, or a reference that ends in one: "eip155:5165". */
  readonly chainId: string;
  readonly domain: string;
  readonly uri: string;
  readonly issuedAt: string;
  readonly nonce: string;
}

/**
 * The text to sign, in the format of EIP-4361. The backend builds the same: each character and line
 * break matters.
 */
export const buildSignInMessage = ({ address, chainId, domain, uri, issuedAt, nonce }: SignIn) =>
  [
    `${domain} wants you to sign in with your Ethereum account:`,
    address,
    "",
    "",
    `URI: ${uri}`,
    "Version: 1",
    `Chain ID: ${chainId.slice(chainId.lastIndexOf(":") + 1)}`,
    `Nonce: ${nonce}`,
    `Issued At: ${issuedAt}`,
  ].join("\n");
