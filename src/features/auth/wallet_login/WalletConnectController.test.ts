/*
 * Runs the wallet controller against a simulated backend, with a scripted wallet owner in place of
 * a real wallet. Before each test, a new world, socket, session and controller go into the shared
 * variables below. A test then changes `owner` or adds a fault, calls the controller and moves the
 * clock with `pass`. The pairing reads `owner` once, so changes to it must come before
 * `connect()`. The outcome is read from the user id, the waiting alerts and the controller's
 * flags.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import type { PairWithWallet } from "@/core/platform/cryptoWallet";
import { currentUserId } from "@/core/session/currentUserId";
import { channelTo } from "~tests/channelTo";
import { FakePhone } from "~tests/FakePhone";
import { takeErrors } from "~tests/reportedErrors";
import { watchPages } from "~tests/watchPages";
import type { Fault } from "../../../../sandbox/Faults";
import {
  addressOf,
  personalSign,
} from "../../../../sandbox/features/wallet/crypto_wallet/personalSign";
import { World } from "../../../../sandbox/World";
import { clearSessionValues } from "../sessionValues";
import { UserSessionController } from "../UserSessionController";
import { WalletConnectController } from "./WalletConnectController";
import { walletNetworks } from "./walletNetworks";

/** A crypto wallet, and how its owner reacts. */
interface Owner {
  name: string;
  connects: () => Promise<boolean>;
  signs: (text: string) => Promise<string | undefined>;
}

/**
 * Stays pending, so only the controller's own timeout can end the wait.
 */
const never = () => new Promise<never>(() => undefined);
/**
 * A function, so that the rejected promise arises only when a test calls it, not while the module
 * loads.
 */
const broken = () => Promise.reject(new Error("The relay is away"));

let world: World;
let owner: Owner;
let wallet: WalletConnectController;
let session: UserSessionController;
let end: () => void;
/**
 * Counts how often a wallet's session is ended. It's shared by the tests, so `beforeEach` clears
 * it.
 */
const letGo = vi.fn();

/**
 * Connects in the first chain offered, which is the selected one, as `connect()` puts it in front.
 * An owner who disagrees yields undefined, which `askWallet` turns into "REFUSED".
 */
const pairWithOwner: PairWithWallet = async ({ chainIds: [chainId = ""] }) => {
  const account = { chainId, address: addressOf(owner.name) };
  const { signs } = owner;
  const connected = { account, watch: () => () => undefined, sign: signs, end: letGo };
  return {
    link: "wc:1@2",
    consent: owner.connects().then((agrees) => (agrees && connected) || undefined),
  };
};

/**
 * Moves the fake clock and lets promise callbacks run on the way, so that both timeouts and
 * answers get their turn.
 */
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const told = () => alertQueue.alerts.map(({ title, subtitle }) => `${title}: ${subtitle}`);

/**
 * Closes the newest alert, then runs its action, so an alert that the action opens stays in the
 * queue. If no action has the label, the alert is only closed.
 */
function press(label: string) {
  const alert = alertQueue.alerts.at(-1)!;
  alertQueue.close(alert);
  alert.actions.find((action) => action.label === label)?.onPressed?.();
}

async function connect() {
  wallet.connect();
  await pass(10);
}

/**
 * The time covers the whole chain: the nonce, the signature, the login request and the restored
 * session.
 */
async function logIn() {
  wallet.requestLoginNonce();
  await pass(100);
}

beforeEach(async () => {
  letGo.mockClear();
  owner = {
    name: "demo",
    connects: async () => true,
    // Looks up the name when it signs, so a test that renames the owner gets a signature that fits
    // the new address.
    signs: async (text) => personalSign(text, addressOf(owner.name)),
  };
  world = new World();
  setSiteConfigJson(JSON.parse(JSON.stringify(world.settings.site.value)));
  const socket = new CorvexSocket(channelTo(world), "uid", new NetworkLog());
  const { preferences, secureStore } = new FakePhone();
  session = new UserSessionController(socket, preferences, secureStore);
  wallet = new WalletConnectController(socket, session, pairWithOwner);
  socket.init();
  session.start();
  // Subscribes to the session. Without this, neither a logout nor a login by password would reach
  // the wallet.
  wallet.start();
  await pass(10);
  end = () => {
    // In this order, nothing is disposed before its user: the wallet controller uses the session
    // and the socket, and the session uses the socket.
    for (const one of [wallet, session, socket]) one.dispose();
    clearSessionValues();
  };
});

afterEach(() => {
  end();
  vi.runOnlyPendingTimers();
});

test.each(["1", "5165"])(
  "a wallet on chain %s lets its owner in, and is let go after the logout",
  async (chainId) => {
    wallet.selectChain(walletNetworks().find((network) => network.chainId === chainId)!);
    await connect();
    await logIn();
    expect([currentUserId(), told(), wallet.isLoading]).toEqual(["1001", [], false]);
    session.logout();
    await pass(100);
    // The logout makes the controller call `disconnect()`, which ends the wallet's session once
    // and forgets its address.
    expect([wallet.currentAddress, letGo.mock.calls.length]).toEqual(["", 1]);
  },
);

// A refusal and a timeout are ordinary outcomes, so they report no error. Only a rejected promise
// is reported, once, as "BROKEN".
test.each<[what: string, change: Partial<Owner>, reports: number, problem: string]>([
  ["says no", { connects: async () => false }, 0, "REFUSED"],
  ["never answers", { connects: never }, 0, "UNANSWERED"],
  ["can't be reached", { connects: broken }, 1, "BROKEN"],
])(
  "a wallet that %s isn't connected, and the player is told",
  async (_, change, reports, problem) => {
    Object.assign(owner, change);
    await connect();
    // As long as `longestAnswer`. The pairing is done within the 10 ms of `connect()`, so this is
    // enough for the timeout.
    await pass(300_000);
    // Just one alert: the one with the wallet's link has gone, because `failToConnect()` calls
    // `stop()` before it shows the problem.
    expect(told()).toEqual([
      `WALLET_CONNECT.MODAL.ERROR_CONNECT_WALLET: WALLET_CONNECT.PROBLEMS.${problem}`,
    ]);
    expect([wallet.isConnecting, takeErrors().length]).toEqual([false, reports]);
  },
);

test.each<[what: string, change: Partial<Owner>, reports: number, problem: string]>([
  ["says no", { signs: async () => undefined }, 0, "REFUSED"],
  ["never answers", { signs: never }, 0, "UNANSWERED"],
  ["can't be reached", { signs: broken }, 1, "BROKEN"],
])(
  "nobody comes in by a wallet that %s when it should sign",
  async (_, change, reports, problem) => {
    Object.assign(owner, change);
    await connect();
    await logIn();
    await pass(300_000);
    expect(told()).toEqual([
      `WALLET_CONNECT.SIGNATURE.FAILURE: WALLET_CONNECT.PROBLEMS.${problem}`,
    ]);
    expect([currentUserId(), wallet.isLoading, takeErrors().length]).toEqual(["", false, reports]);
  },
);

// The commands are in the order in which a login sends them, so each row breaks the chain one step
// later.
test.each<[what: string, fault: Fault]>([
  ["before the question", { kind: "break", command: "get_client_nonce", frames: 1 }],
  ["after the signature", { kind: "break", command: "login_client_with_metamask", frames: 1 }],
  ["at the last step", { kind: "break", command: "restore_login", frames: 1 }],
])("shows a connection that drops %s, and the next try succeeds", async (_, fault) => {
  world.faults.add(fault);
  await connect();
  await logIn();
  await pass(4000);
  expect([currentUserId(), alertQueue.alerts.length, wallet.isLoading]).toEqual(["", 1, false]);
  press("OK");
  // There's no second `connect()`: a failed login cancels the request, but keeps the wallet
  // connected.
  await logIn();
  expect([currentUserId(), told()]).toEqual(["1001", []]);
});

test("somebody else's signature opens nothing", async () => {
  // The text names the demo wallet's address, but the signature belongs to another one, so the
  // backend refuses it.
  owner.signs = async (text) => personalSign(text, addressOf("thief"));
  await connect();
  await logIn();
  expect([currentUserId(), alertQueue.alerts.length]).toEqual(["", 1]);
});

test("a signature that comes after a login by password changes nothing", async () => {
  let goOn = (_: string) => {};
  owner.signs = () =>
    new Promise((resolve) => {
      goOn = resolve;
    });
  await connect();
  await logIn();
  session.loginWithCredentials("demo-dollar", "demo");
  await pass(100);
  // The password login leaves the signature pending, since `onProfile` stops only a connection
  // under way. So `logIn()` still gets this answer, finds a user id and sends nothing.
  goOn("0x");
  await pass(100);
  expect([currentUserId(), told(), wallet.isLoading]).toEqual(["1002", [], false]);
});

// Each way ends in `stop()`, which disposes the wait for the wallet. The late consent then goes to
// `drop`, which ends the session instead of keeping it.
test.each([
  ["gave up", () => press("WALLET_CONNECT.MODAL.CANCEL")],
  ["went on with the form", () => wallet.letPass()],
  ["waited for too long", () => pass(300_000)],
  [
    "came in by the password",
    () => {
      session.loginWithCredentials("demo", "demo");
      return pass(100);
    },
  ],
])("a wallet that agrees after the player %s is let go", async (_, leave) => {
  let agree = (_: boolean) => {};
  owner.connects = () =>
    new Promise((resolve) => {
      agree = resolve;
    });
  await connect();
  await leave();
  agree(true);
  await pass(10);
  expect([wallet.currentAddress, wallet.isConnecting, letGo.mock.calls.length]).toEqual([
    "",
    false,
    1,
  ]);
});

test("a wallet that nobody knows leads to the registration", async () => {
  const pages = watchPages();
  owner.name = "nobody";
  await connect();
  await logIn();
  press("WALLET_CONNECT.NEW_WALLET.JOIN");
  await pass(10);
  expect(pages.opened).toMatchObject([{ name: "RegistrationPage" }]);
  expect(wallet.currentAddress).toBe(addressOf("nobody"));
});

test("a registration opens an account for the wallet, and logs the new player in", async () => {
  owner.name = "nobody";
  await connect();
  // This needs no `logIn()` before it: a registration signs the site's default nonce instead of
  // requesting one.
  wallet.startWalletRegistration({ email: "n@example.com", currency_name: "USD" });
  await pass(100);
  const fields = world.players.get(addressOf("nobody"))?.profile.fields;
  expect(fields).toMatchObject({ email: "n@example.com", currency: "USD" });
  expect([currentUserId(), told()]).toEqual([String(fields?.id), []]);
});

test("a wallet and the registration form never open an account each", async () => {
  owner.name = "nobody";
  // The first signature never comes, the second does. The pairing keeps one `signs` function, so
  // the switch has to happen inside it.
  const ways = [never, owner.signs];
  owner.signs = (text) => ways.shift()!(text);
  await connect();
  wallet.startWalletRegistration({});
  // The order matters: nothing has been sent yet, so the wallet isn't busy, and `letPass()` must
  // cancel the signature before `isLoading` is read.
  expect([wallet.isBusy(), wallet.letPass(), wallet.isLoading]).toEqual([false, true, false]);
  // Holds the answer back for 1000 ms, so that after 100 ms the request is sent but still open,
  // and `isBusy()` is true.
  world.faults.add({ kind: "delay", command: "login_client_with_metamask", ms: 1000 });
  wallet.startWalletRegistration({});
  await pass(100);
  expect(wallet.isBusy()).toBe(true);
  await pass(3000);
  expect([wallet.isBusy(), currentUserId() === ""]).toEqual([false, false]);
});
