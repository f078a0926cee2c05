import type { Command, JsonObject } from "@/core/backend/protocol";

/** A signature, with the values that the backend needs to rebuild the signed text. */
export interface WalletProof {
  readonly chainId: number;
  readonly issuedAt: string;
  readonly domain: string;
  readonly uri: string;
  readonly version: string;
  readonly address: string;
  readonly signature: string;
}

/** Requests the nonce to sign, so that no signature is valid twice. */
export const buildClientNonceRequest = (address: string): Command => ({
  command: "get_client_nonce",
  params: { public_address: address },
  rid: "GET_CLIENT_NONCE",
});

export const buildLoginWithWalletRequest = (proof: WalletProof): Command =>
  buildRegisterWithWalletRequest(proof, {});

/** Opens an account for a wallet that has none, with the values of the registration form. */
export const buildRegisterWithWalletRequest = (
  proof: WalletProof,
  values: JsonObject,
): Command => ({
  command: "login_client_with_metamask",
  params: {
    version: proof.version,
    chain_id: proof.chainId,
    issued_at: proof.issuedAt,
    domain: proof.domain,
    uri: proof.uri,
    public_address: proof.address,
    signature: proof.signature,
    ...values,
  },
  rid: "LOGIN_CLIENT_WITH_METAMASK",
});
