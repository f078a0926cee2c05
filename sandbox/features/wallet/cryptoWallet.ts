/*
 * Logs players in by a signature of their wallet's address, and serves the pages on which a tester
 * picks how a mock wallet behaves. For a known address, the app asks for a nonce, has a message
 * with it signed and sends the signature; the login rebuilds the message and compares. An unknown
 * address signs with the default nonce of the settings and gets an account on its first login. The
 * mock wallet and the app meet through one relay, which is opened here.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import { lazy } from "../../lazy";
import { Player } from "../../Player";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { webPage } from "../../webPage";
import { newProfile } from "../players";
import { addressOf, personalSign } from "./crypto_wallet/personalSign";
import { SandboxWallet, type WalletMood } from "./crypto_wallet/SandboxWallet";
import { openRelay, WalletRelay } from "./crypto_wallet/WalletRelay";

interface Choice extends WalletMood {
  readonly label: string;
  /** Username of the wallet's owner. */
  readonly owner: string;
}

/**
 * The keys are part of the pages' URLs. "nobody" isn't among the initial owners, so "stranger"
 * leads to a new account.
 */
const choices: Readonly<Record<string, Choice>> = {
  demo: { label: "Connect the wallet of demo", owner: "demo", connects: true, signs: true },
  stranger: { label: "Connect a new wallet", owner: "nobody", connects: true, signs: true },
  unsigned: { label: "Connect, but never sign", owner: "demo", connects: true, signs: false },
  refused: { label: "Refuse", owner: "demo", connects: false, signs: false },
};

const nobodysWallet = () => new Refusal(codes.invalidCredentials, { status: -1001 });

/** Login with a crypto wallet, and a mock of such a wallet. */
export function cryptoWallet(world: World) {
  // Every call must yield the same map, since logins add new owners to it and read them back. Keys
  // are addresses in lower case.
  const owners = lazy(() => new Map([[addressOf("demo"), world.players.get("demo")!]]));
  // One nonce per address: asking again replaces the one before, and a signature with the older
  // nonce no longer fits.
  const nonces = new Map<string, string>();
  const random = world.random("nonces");
  const relay = new WalletRelay();
  openRelay(world, relay);

  world.command("get_client_nonce", ({ public_address }) => {
    const address = String(public_address).toLowerCase();
    if (!owners().has(address)) throw nobodysWallet();
    // Turns a fraction into letters and digits: 0.5 is "0.i" in base 36, and `slice` removes the
    // "0.".
    const nonce = random.next().toString(36).slice(2);
    nonces.set(address, nonce);
    return { details: { Id: nonces.size, Nonce: nonce } };
  });

  world.command("login_client_with_metamask", (params, connection) => {
    const address = String(params.public_address).toLowerCase();
    const isNew = !owners().has(address);
    const nonce = isNew ? defaultNonce(world) : nonces.get(address);
    // Each nonce is valid for one login, so that a signature can't be reused.
    nonces.delete(address);
    // Compares with the signature that the mock wallet itself would make, as both use
    // `personalSign`. The message must therefore match to the character.
    if (params.signature !== personalSign(signInMessage(params, nonce), address)) {
      throw new Refusal(codes.invalidCredentials, { status: 1002 });
    }
    // Comes after the signature's check, so a failed login leaves no account behind.
    if (isNew) owners().set(address, openAccount(world, address, params));
    // From here on it is an ordinary login, with the credentials of the stored player, so sessions
    // and tokens arise in one place.
    const { username, password } = owners().get(address)!;
    const login = world.commands.get("login")!({ username, password }, connection) as JsonObject;
    return { details: { UserId: login.user_id, Token: login.auth_token } };
  });

  world.route("GET", "/crypto-wallet", ({ query }) => {
    // The invitation has a "?" and parameters of its own, which would otherwise mix with those of
    // the link.
    const uri = encodeURIComponent(query.get("uri") ?? "");
    const links = Object.entries(choices).map(
      ([id, { label }]) => `<p><a href="/crypto-wallet/${id}?uri=${uri}">${label}</a></p>`,
    );
    return webPage("Rivolo wants to connect", links.join("\n"));
  });

  world.route("GET", "/crypto-wallet/:choice", ({ segments, query }) => {
    const choice = choices[segments.choice ?? ""];
    const invitation = query.get("uri") ?? "";
    // Lets "wc:ab12@2?symKey=…" through, but no other version than 2 and no link without
    // parameters.
    if (!choice || !/^wc:\w+@2\?/.test(invitation)) throw new Refusal(400, { message: "No" });
    new SandboxWallet(relay, addressOf(choice.owner), choice).join(invitation);
    return webPage("Done", "<p>Go back to the app.</p>");
  });
}

function defaultNonce({ settings }: World): string {
  const { features } = settings.site.value as { features: { wallet_connect: JsonObject } };
  return String(features.wallet_connect.default_nonce);
}

/**
 * Line breaks and the empty lines count: the app signs this very text, so any change here makes
 * all signatures fail.
 */
const signInMessage = ({ uri, chain_id, issued_at, public_address }: JsonObject, nonce = "") =>
  `${new URL(String(uri)).hostname} wants you to sign in with your Ethereum account:
${public_address}


URI: ${uri}
Version: 1
Chain ID: ${chain_id}
Nonce: ${nonce}
Issued At: ${issued_at}`;

function openAccount(world: World, username: string, { email, currency_name }: JsonObject): Player {
  // Grows with the number of players: the fourth, when three exist, gets 1004.
  const id = 1001 + world.players.size;
  const currency = currency_name ?? "EUR";
  const profile = newProfile({ username, email, currency, balance: 0, is_verified: false }, id);
  const player = new Player(username, username, profile, () => world.clock.seconds);
  world.players.set(username, player);
  return player;
}
