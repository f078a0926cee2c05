import { keccak_256 } from "@noble/hashes/sha3.js";
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from "@noble/hashes/utils.js";
import { publicKeyOf, recoverPublicKey, sign } from "./secp256k1";

const toNumber = (bytes: Uint8Array) => BigInt(`0x${bytesToHex(bytes)}`);
const toHex = (value: bigint) => value.toString(16).padStart(64, "0");

const addressOfPoint = ({ x, y }: { x: bigint; y: bigint }) =>
  `0x${bytesToHex(keccak_256(hexToBytes(toHex(x) + toHex(y)))).slice(-40)}`;

/** With the prefix, a signed text can never be valid as a transaction. */
function digestOf(text: string): Uint8Array {
  const bytes = utf8ToBytes(text);
  return keccak_256(
    concatBytes(utf8ToBytes(`\x19Ethereum Signed Message:\n${bytes.length}`), bytes),
  );
}

/** A private key made up from a name. */
export const keyOf = (name: string) => toNumber(keccak_256(utf8ToBytes(name)));

export const addressOf = (key: bigint) => addressOfPoint(publicKeyOf(key));

/** Signs a text as wallets do for "personal_sign". */
export function personalSign(text: string, key: bigint): string {
  const digest = digestOf(text);
  const once = toNumber(keccak_256(concatBytes(digest, hexToBytes(toHex(key)))));
  const { r, s, isOdd } = sign(toNumber(digest), key, once);
  return `0x${toHex(r)}${toHex(s)}${isOdd ? "1c" : "1b"}`;
}

/** Returns the address that signed the text; `undefined` if the signature is invalid. */
export function findSigner(text: string, signature: string): string | undefined {
  const [, r, s, last] = /^0x([\da-f]{64})([\da-f]{64})(1b|1c)$/i.exec(signature) ?? [];
  if (!r || !s) return undefined;
  const isOdd = last?.toLowerCase() === "1c";
  const signer = recoverPublicKey(toNumber(digestOf(text)), {
    r: BigInt(`0x${r}`),
    s: BigInt(`0x${s}`),
    isOdd,
  });
  return signer && addressOfPoint(signer);
}
