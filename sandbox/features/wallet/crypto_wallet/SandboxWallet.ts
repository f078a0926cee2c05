/*
 * Plays the wallet's side of a WalletConnect session over the relay. It reads the app's proposal
 * under the invitation's topic, agrees on a key, and then moves to a second topic, derived from
 * that key, where it settles the session and answers requests to sign. All messages are JSON,
 * encrypted with the key of their topic. The mood given at the start decides whether it refuses
 * the proposal or the signing.
 */
import {
  createCipheriv,
  createDecipheriv,
  createHash,
  createPublicKey,
  diffieHellman,
  generateKeyPairSync,
  hkdfSync,
  randomBytes,
} from "node:crypto";
import type { JsonObject } from "../../../../src/core/backend/protocol";
import { personalSign } from "./personalSign";
import type { WalletRelay } from "./WalletRelay";

const cipher = "chacha20-poly1305";
const sealLength = { authTagLength: 16 };

/**
 * Layout before base64: one type byte 0, 12 bytes of salt, the encrypted text and 16 bytes of tag.
 * A text of 100 bytes thus becomes 129. `unseal` cuts at the same places, so both must change
 * together.
 */
function seal(message: JsonObject, key: Buffer): string {
  // Must be new for each message, as this cipher doesn't tolerate a repeated salt under the same
  // key.
  const salt = randomBytes(12);
  const machine = createCipheriv(cipher, key, salt, sealLength);
  const text = Buffer.concat([machine.update(JSON.stringify(message)), machine.final()]);
  return Buffer.concat([Buffer.of(0), salt, text, machine.getAuthTag()]).toString("base64");
}

function unseal(sealed: string, key: Buffer): JsonObject {
  const bytes = Buffer.from(sealed, "base64");
  const machine = createDecipheriv(cipher, key, bytes.subarray(1, 13), sealLength);
  // Has to be set before `final`, which throws if the message was altered or encrypted with
  // another key.
  machine.setAuthTag(bytes.subarray(-16));
  const text = Buffer.concat([machine.update(bytes.subarray(13, -16)), machine.final()]);
  return JSON.parse(text.toString());
}

/** Derives the session's shared key (X25519). */
function agreeOnKey(theirs: string) {
  const { publicKey, privateKey } = generateKeyPairSync("x25519");
  // Keys travel as hex, but Node's JWK import wants base64url; `ours` goes the opposite way.
  const x = Buffer.from(theirs, "hex").toString("base64url");
  const jwk = { kty: "OKP", crv: "X25519", x };
  const shared = diffieHellman({
    privateKey,
    publicKey: createPublicKey({ key: jwk, format: "jwk" }),
  });
  // The app derives the same 32 bytes from its private key and `ours`, so the hash and the other
  // parameters have to agree with its side.
  return {
    key: Buffer.from(hkdfSync("sha256", shared, "", "", 32)),
    ours: Buffer.from(publicKey.export({ format: "jwk" }).x ?? "", "base64url").toString("hex"),
  };
}

export interface WalletMood {
  readonly connects: boolean;
  readonly signs: boolean;
}

/**
 * A mock of a crypto wallet with one account. `mood` decides in advance whether it connects and signs.
 */
export class SandboxWallet {
  constructor(
    private readonly relay: WalletRelay,
    private readonly address: string,
    private readonly mood: WalletMood,
  ) {}

  /** Joins the session behind an app's link: "wc:<topic>@2?symKey=…". */
  join(invitation: string) {
    const { pathname, searchParams } = new URL(invitation);
    // The path of "wc:ab12@2?symKey=…" is "ab12@2", which leaves "ab12" as the topic.
    const [topic = ""] = pathname.split("@");
    const key = Buffer.from(searchParams.get("symKey") ?? "", "hex");
    const answer = this.listen(topic, key, ({ id, method, params }) => {
      if (method !== "wc_sessionPropose") return;
      if (!this.mood.connects) return answer({ id, ...refusal });
      const { proposer, optionalNamespaces } = params as JsonObject;
      const session = agreeOnKey(String((proposer as JsonObject).publicKey));
      const result = { relay: { protocol: "irn" }, responderPublicKey: session.ours };
      // Carries our public key, without which the app can compute neither the session's key nor
      // its topic.
      answer({ id, result });
      this.settle(session, (optionalNamespaces as JsonObject).eip155 as JsonObject);
    });
  }

  private settle({ key, ours }: ReturnType<typeof agreeOnKey>, wanted: JsonObject) {
    // Both sides can work out this topic from the shared key, so it is never sent.
    const topic = createHash("sha256").update(key).digest("hex");
    const answer = this.listen(topic, key, ({ id, method, params }) => {
      if (method === "wc_sessionRequest") answer({ id, ...this.sign(params as JsonObject) });
      else if (method !== undefined) answer({ id, result: true });
    });
    // Accounts are named by chain: "eip155:1" becomes "eip155:1:" followed by the address.
    const accounts = (wanted.chains as readonly string[]).map(
      (chain) => `${chain}:${this.address}`,
    );
    const metadata = {
      name: "Sandbox wallet",
      description: "Signs what it is asked to",
      url: "https://wallet.example",
      icons: [],
    };
    answer({
      id: Date.now() * 1000,
      method: "wc_sessionSettle",
      params: {
        relay: { protocol: "irn" },
        controller: { publicKey: ours, metadata },
        namespaces: { eip155: { ...wanted, accounts } },
        expiry: Math.floor(Date.now() / 1000) + 7 * 86_400,
      },
    });
  }

  private sign({ request }: JsonObject): JsonObject {
    const { method, params } = request as { method: string; params: readonly string[] };
    if (!this.mood.signs || method !== "personal_sign") return refusal;
    // The text arrives as hex with a prefix: "0x6869" stands for "hi".
    const text = Buffer.from(String(params[0]).slice(2), "hex").toString();
    return { result: personalSign(text, this.address) };
  }

  /** Subscribes to a topic. Returns a function that sends a message there. */
  private listen(topic: string, key: Buffer, onMessage: (message: JsonObject) => void) {
    // The same function subscribes and is named as the sender below. By it the relay recognises
    // our own messages and doesn't deliver them back.
    const reader = (sealed: string) => onMessage(unseal(sealed, key));
    // Deferred: `onMessage` uses the returned function, which the caller doesn't have yet.
    queueMicrotask(() => this.relay.subscribe(topic, reader));
    return (message: JsonObject) =>
      this.relay.publish(topic, seal({ jsonrpc: "2.0", ...message }, key), reader);
  }
}

const refusal = { error: { code: 5000, message: "User rejected." } };
