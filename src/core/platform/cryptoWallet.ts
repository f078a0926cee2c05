import type SignClient from "@walletconnect/sign-client";
import type { Disposer } from "@/core/state/Disposer";
import { loadSignClient } from "./loadSignClient";

export interface WalletOffer {
  readonly projectId: string;
  /** The WalletConnect relay between app and wallet; the default one if empty. */
  readonly relayUrl: string;
  /** How the wallet describes the app to the player. */
  readonly app: { readonly name: string; readonly description: string; readonly url: string };
  /** The supported chains, the player's choice first. */
  readonly chainIds: readonly string[];
}

export interface WalletAccount {
  readonly chainId: string;
  readonly address: string;
}

/** A connected wallet. */
export interface WalletSession {
  /** `undefined` once either side has disconnected. */
  readonly account: WalletAccount | undefined;
  /** URL that opens the wallet app; `undefined` if the wallet hasn't sent one. */
  readonly walletUrl?: string;
  /** Calls the listener after each change of the account. */
  watch(onChange: () => void): Disposer;
  /** Signs a text with the account's key; `undefined` if the player refuses. */
  sign(text: string, account: WalletAccount): Promise<string | undefined>;
  end(): void;
}

export interface WalletPairing {
  /**
   * Opened in a wallet, it asks the player whether to connect. Valid for one wallet and five minutes.
   */
  readonly link: string;
  /** `undefined` if the player refuses. */
  readonly consent: Promise<WalletSession | undefined>;
}

export type PairWithWallet = (offer: WalletOffer) => Promise<WalletPairing>;

/** The methods and events that we ask the wallet to support. */
const methods = [
  "eth_sendTransaction",
  "personal_sign",
  "eth_sign",
  "eth_signTypedData",
  "eth_signTypedData_v4",
];
const events = ["accountsChanged", "chainChanged"];

let loading: Promise<SignClient> | undefined;

/** Starts a pairing over WalletConnect. The library is loaded on first use. */
export const pairWithWallet: PairWithWallet = async (offer) => {
  loading ??= createClient(offer);
  const client = await loading.catch((error) => {
    loading = undefined;
    throw error;
  });
  const chains = offer.chainIds.map((id) => `eip155:${id}`);
  const { uri = "", approval } = await client.connect({
    optionalNamespaces: { eip155: { chains, methods, events } },
  });
  const consent = orRefusal(approval()).then(
    (session) => session && openSession(client, session.topic, chains[0] ?? ""),
  );
  return { link: uri, consent };
};

async function createClient({ projectId, relayUrl, app }: WalletOffer): Promise<SignClient> {
  const Client = await loadSignClient();
  const client = await Client.init({
    projectId,
    relayUrl: relayUrl || undefined,
    metadata: { ...app, icons: [], redirect: { native: "dud://app", linkMode: false } },
    storage: new MemoryStorage(),
    // The library would log addresses and keys to the console, and send telemetry to its vendor.
    logger: "silent",
    telemetryEnabled: false,
  });
  // Skips WalletConnect's check of the page's domain: only browsers run it, and on an unregistered
  // domain it takes five seconds.
  client.core.verify.register = async () => "";
  return client;
}

function openSession(client: SignClient, topic: string, chain: string): WalletSession {
  const read = () => (client.session.keys.includes(topic) ? client.session.get(topic) : undefined);
  const findAccount = (): WalletAccount | undefined => {
    const { namespaces = {}, sessionProperties } = read() ?? {};
    // A smart contract's account can't log in: it has no key that the backend could check a signature
    // against.
    const contracts = sessionProperties?.smartAccounts ?? "";
    const accounts = Object.values(namespaces)
      .flatMap((namespace) => namespace.accounts)
      .filter((account) => account.startsWith("eip155:") && !contracts.includes(account));
    const account = accounts.find((one) => one.startsWith(`${chain}:`)) ?? accounts[0];
    const [, chainId = "", address = ""] = account?.split(":") ?? [];
    return address ? { chainId, address } : undefined;
  };
  const { native, universal } = read()?.peer.metadata.redirect ?? {};
  return {
    get account() {
      return findAccount();
    },
    walletUrl: native || universal,
    watch(onChange) {
      const changes = ["session_update", "session_delete", "session_expire"] as const;
      for (const change of changes) client.on(change, onChange);
      return () => {
        for (const change of changes) client.off(change, onChange);
      };
    },
    sign(text, { chainId, address }) {
      const request = { method: "personal_sign", params: [toHex(text), address] };
      return orRefusal(client.request<string>({ topic, chainId: `eip155:${chainId}`, request }));
    },
    end() {
      const reason = { code: 6000, message: "User disconnected." };
      // The session ends here even if the wallet can't be reached.
      if (read()) client.disconnect({ topic, reason }).catch(() => {});
    },
  };
}

/** Codes by which wallets report that the player refused. */
const isRefusal = (code: unknown) =>
  code === 4001 || (typeof code === "number" && code >= 5000 && code < 5100);

const orRefusal = <Answer>(answer: Promise<Answer>): Promise<Answer | undefined> =>
  answer.catch((error) => {
    if (isRefusal(error?.code)) return undefined;
    throw error instanceof Error ? error : new Error(String(error?.message));
  });

const toHex = (text: string) =>
  `0x${[...new TextEncoder().encode(text)].map((byte) => byte.toString(16).padStart(2, "0")).join("")}`;

type Storage = NonNullable<NonNullable<Parameters<typeof SignClient.init>[0]>["storage"]>;

/**
 * Keeps the session keys in memory only: the library would store them unencrypted in the phone's
 * preferences.
 */
class MemoryStorage implements Storage {
  private readonly items = new Map<string, unknown>();

  getKeys = async () => [...this.items.keys()];
  getEntries = async <Value>() => [...this.items] as [string, Value][];
  getItem = async <Value>(key: string) => this.items.get(key) as Value | undefined;
  setItem = async (key: string, value: unknown) => void this.items.set(key, value);
  removeItem = async (key: string) => void this.items.delete(key);
}
