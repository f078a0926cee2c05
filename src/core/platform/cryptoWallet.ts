import type SignClient from "@walletconnect/sign-client";
import type { Disposer } from "@/core/state/Disposer";
import { loadSignClient } from "./loadSignClient";

export interface WalletOffer {
  readonly projectId: string;
  /** Where app and wallet meet; the usual place when empty. */
  readonly relayUrl: string;
  /** What the wallet tells the player of us. */
  readonly app: { readonly name: string; readonly description: string; readonly url: string };
  /** Numbers of the chains that we know, the one that the player wants first. */
  readonly chainIds: readonly string[];
}

export interface WalletAccount {
  readonly chainId: string;
  readonly address: string;
}

/** The player's wallet, once it has agreed. */
export interface WalletSession {
  /** Nothing once either side has left. */
  readonly account: WalletAccount | undefined;
  /** Leads to the wallet, where it says how. */
  readonly walletUrl?: string;
  /** Calls after each change of the account. */
  watch(onChange: () => void): Disposer;
  /** An account's signature under a text; nothing when the player refuses. */
  sign(text: string, account: WalletAccount): Promise<string | undefined>;
  end(): void;
}

export interface WalletPairing {
  /** Whoever opens it in a wallet is asked whether to connect. Good for one wallet, for five minutes. */
  readonly link: string;
  /** Nothing when the player refuses. */
  readonly consent: Promise<WalletSession | undefined>;
}

export type PairWithWallet = (offer: WalletOffer) => Promise<WalletPairing>;

/** What a wallet may be asked for, and what it may tell, by the names that all wallets know. */
const methods = [
  "eth_sendTransaction",
  "personal_sign",
  "eth_sign",
  "eth_signTypedData",
  "eth_signTypedData_v4",
];
const events = ["accountsChanged", "chainChanged"];

let loading: Promise<SignClient> | undefined;

/** Asks for a crypto wallet, over WalletConnect. The library loads with the first question. */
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
    // It would write addresses and keys into the console, and report to its maker.
    logger: "silent",
    telemetryEnabled: false,
  });
  // Browsers alone ask there for a proof of the page's address, five seconds long where it has none.
  client.core.verify.register = async () => "";
  return client;
}

function openSession(client: SignClient, topic: string, chain: string): WalletSession {
  const read = () => (client.session.keys.includes(topic) ? client.session.get(topic) : undefined);
  const findAccount = (): WalletAccount | undefined => {
    const { namespaces = {}, sessionProperties } = read() ?? {};
    // A contract's account can't sign in: the backend finds no key behind it.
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
      // Whether the wallet hears of it or not, it's over here.
      if (read()) client.disconnect({ topic, reason }).catch(() => {});
    },
  };
}

/** Codes with which wallets say that the player doesn't want to. */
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

/** Keys to the player's wallet are gone with the app: the phone's preferences would hold them openly. */
class MemoryStorage implements Storage {
  private readonly items = new Map<string, unknown>();

  getKeys = async () => [...this.items.keys()];
  getEntries = async <Value>() => [...this.items] as [string, Value][];
  getItem = async <Value>(key: string) => this.items.get(key) as Value | undefined;
  setItem = async (key: string, value: unknown) => void this.items.set(key, value);
  removeItem = async (key: string) => void this.items.delete(key);
}
