/*
 * Mounts `PlayedGame` over a fake backend and phone, and watches which URLs the web frame starts
 * and when it reloads. The tests play the outside world: they answer requests, push profile
 * changes, move the page's focus and call the frame's callbacks. Between such steps `settle` lets
 * timers and promises run, since many effects show only afterwards. They check where the token
 * goes, what restarts or reloads a game, and what may keep one from starting.
 */
import { NavigationContext } from "@react-navigation/native";
import { act, cleanup, fireEvent, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { brandValues } from "@/core/brand/brandValues";
import { setFlagReader } from "@/core/config/featureSwitch";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { depositSentinelUrl, switchToRealSentinelUrl } from "@/core/links/gameSentinels";
import { mainTabs } from "@/core/navigation/MainTabsService";
import { connectOutsideServices } from "@/core/platform/outsideServices";
import { setCurrentAuthToken } from "@/core/session/currentAuthToken";
import { countOrderedPayment } from "@/core/session/orderedPayments";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CmsLogosController } from "@/features/content/CmsLogosController";
import { RealityCheckClock } from "@/features/responsible_gaming/session/RealityCheckClock";
import * as appBar from "@/page_frame/app_bar/MainAppBar";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { takeErrors } from "~tests/reportedErrors";
import { watchPages } from "~tests/watchPages";
import { watchWebFrame } from "~tests/watchWebFrame";
import { PlayersFrame } from "../../products/components/PlayersFrame";
import { CountdownController } from "../CountdownController";
import { PlayedGame } from "./PlayedGame";

/**
 * A text that occurs nowhere else, so finding it in a record proves that the token got there.
 */
const token = "marked-token";
const game = { gameId: "1001", title: "Copper Comet", mode: "fun" } as const;

let backend: FakeBackend;
let phone: FakePhone;
let frame: ReturnType<typeof watchWebFrame>;
let session: UserSessionController;

/**
 * Needs fake timers. It runs inside `act`, so React has applied the resulting updates before the
 * next check.
 */
const settle = () => act(() => vi.advanceTimersByTimeAsync(1000));
/**
 * Start URLs pile up during a test, so this counts all starts for money so far and not just the
 * current game.
 */
const startedForMoney = () => frame.started.filter((url) => url.includes("openType=real"));

/**
 * The `subid` of "1" is the one under which the tests later push changes to this profile.
 */
function sendProfile(fields: JsonObject) {
  backend.answer("GETUSERINFO", { subid: "1", data: { profile: { 7: { id: 7, ...fields } } } });
}

/**
 * The steps follow the order of the protocol: the request, its answer with the token, then the
 * profile. Until the profile is there, `gameOwner` returns `undefined` and only the cover shows.
 * The given fields come last and so can replace the currency.
 */
function logIn(fields: JsonObject = {}) {
  session.loginWithCredentials("ann", "password");
  backend.answer("LOGIN", { auth_token: token, user_id: 7 });
  sendProfile({ currency: "EUR", ...fields });
}

/** A fake `navigation` of the game's page. `tell` simulates that the page gets or loses the focus. */
const page = {
  listeners: new Set<readonly [event: string, listener: () => void]>(),
  isFocused: () => true,
  // Each call makes its own array, so removing it takes away just this registration, even if the
  // same function was added twice.
  addListener(...entry: readonly [string, () => void]) {
    page.listeners.add(entry);
    return () => page.listeners.delete(entry);
  },
  tell(event: "blur" | "focus") {
    for (const [name, listener] of page.listeners) if (name === event) listener();
  },
};

const pushBalance = (balance: number) => backend.push("1", { profile: { 7: { balance } } });

/**
 * `isOfCasino` is false by default, so a configuration without a casino doesn't close the game in
 * tests about other things.
 */
async function open(mode: "fun" | "real", isOfCasino = false) {
  const controllers = [
    session,
    new CmsLogosController(),
    new CountdownController(backend),
    new RealityCheckClock(backend, session, phone.preferences),
  ];
  const close = vi.fn();
  renderWith(
    controllers,
    <NavigationContext value={page as never}>
      <PlayedGame game={{ ...game, mode, isOfCasino }} close={close} />
    </NavigationContext>,
  );
  await settle();
  return { close };
}

beforeEach(async () => {
  setSiteConfigJson({ partner: { base_url: { android: "brand.test" } } });
  frame = watchWebFrame();
  // The bar renders nothing, and neither do the clock and account area that are handed to it as
  // props.
  vi.spyOn(appBar, "MainAppBar").mockReturnValue(null as never);
  backend = new FakeBackend();
  phone = new FakePhone();
  session = new UserSessionController(backend, phone.preferences, phone.secureStore);
  session.start();
  session.setRememberMe(false);
  // Lets the promises of the session's start settle before a test logs in.
  await vi.advanceTimersByTimeAsync(0);
});

// Components are unmounted first, while the session that they listen to still exists.
afterEach(() => {
  cleanup();
  session.dispose();
  vi.restoreAllMocks();
});

test("the token is in the launch URL, and nowhere else", async () => {
  const said: unknown[] = [];
  for (const way of ["debug", "info", "log", "warn", "error"] as const) {
    // Converted to text at once, because an `Error` would become `{}` in the JSON that is searched
    // at the end.
    vi.spyOn(console, way).mockImplementation((...words) => void said.push(words.map(String)));
  }
  const logEvent = (...event: unknown[]) => said.push(event);
  connectOutsideServices({ analytics: { logEvent, setUser() {} } });
  logIn();
  backend.takeSent();
  const pages = watchPages();

  // The game starts for fun, without the token in its URL. The sentinel then makes `PlayedGame`
  // begin again for money, and only that URL may have it.
  await open("fun");
  expect(frame.started.join()).not.toContain(token);
  act(() => void frame.props.onNavigate?.(switchToRealSentinelUrl, false));
  await settle();
  const [url = ""] = startedForMoney();
  expect(url).toContain(token);

  // On phones, a web view's error text contains the URL, and with it the player's token.
  const description = `No answer from ${url}`;
  act(() => {
    frame.props.onStatus?.("error");
    frame.props.onError?.({ url, isMainFrame: true, type: "TIMEOUT", description });
  });
  // After a reconnect the token may be another.
  setCurrentAuthToken(`${token}-2`);
  // A retry builds the URL anew, so it picks up the changed token. The first URL was kept in state
  // and would still have the old one.
  fireEvent.click(screen.getByText("LOADING.TRY_AGAIN"));
  await settle();
  expect(startedForMoney().at(-1)).toContain(`${token}-2`);
  frame.props.onNavigate?.(depositSentinelUrl, true);
  await pages.close();
  // Unmounts before the records are read, so that whatever is written on leaving is searched too.
  cleanup();

  expect(said).toContainEqual([
    "casino_error",
    { "user_id ": "7", user_id: "7", error_text: "timeout", game_id: "1001" },
  ]);
  expect(pages.opened.map(({ name }) => name)).toEqual(["DepositPage"]);
  // Everything that the phone keeps: plain storage, secure storage and the browser's local
  // storage.
  const kept = [...phone.stored, ...phone.secrets, ...Object.entries({ ...localStorage })];
  const errors = takeErrors().map(({ error, where }) => [`${error}`, where]);
  expect(JSON.stringify([said, pages.opened, kept, errors, backend.sent])).not.toContain(token);
});

// The React key decides. It is "7 EUR real" before and after the new balance and the reconnect,
// and becomes "7 USD real" with the other wallet, which mounts a second game.
test("a game survives a new balance and a reconnect, and restarts in another currency", async () => {
  logIn({ balance: 10 });
  await open("real");
  expect(frame.started).toHaveLength(1);
  act(() => {
    backend.push("1", { profile: { 7: { balance: 5 } } });
    backend.reconnect();
  });
  await settle();
  act(() => {
    // Another token alone must not start the game again, as its URL stays in state.
    backend.answer("RESTORE_LOGIN", { auth_token: "another", user_id: 7 });
    sendProfile({ currency: "EUR", balance: 5 });
  });
  await settle();
  expect(frame.started).toHaveLength(1);
  // The player has changed to another wallet.
  act(() => {
    session.reloadUserInfo();
    sendProfile({ currency: "USD" });
  });
  await settle();
  expect(frame.started).toHaveLength(2);
});

// Only a payment ordered while the page was out of focus reloads, and only a game for money. A
// balance that went from 10 to 60 without one isn't enough.
test.each<[what: string, mode: "fun" | "real", act: () => void, reloads: number]>([
  ["only looked elsewhere", "real", () => {}, 0],
  ["has ordered a payment", "real", countOrderedPayment, 1],
  ["has won a bet meanwhile", "real", () => pushBalance(60), 0],
  ["has ordered a payment, and plays for fun", "fun", countOrderedPayment, 0],
])("a game for a player who comes back to it and %s", async (_, mode, meanwhile, reloads) => {
  logIn({ balance: 10 });
  await open(mode);
  page.tell("blur");
  act(meanwhile);
  page.tell("focus");
  await settle();
  expect(frame.reload).toHaveBeenCalledTimes(reloads);
});

// The same steps as for a casino game with a payment, but `PlayersFrame` must neither start again
// nor reload.
test("a poker table goes on after a payment: its player may be in the middle of a hand", async () => {
  logIn();
  const table = (
    <PlayersFrame findUrl={() => "https://poker.test/"} place="poker" close={() => {}} />
  );
  renderWith([session], <NavigationContext value={page as never}>{table}</NavigationContext>);
  await settle();
  page.tell("blur");
  countOrderedPayment();
  page.tell("focus");
  await settle();
  expect([frame.started.length, frame.reload.mock.calls.length]).toEqual([1, 0]);
});

// With flags in time, the running game closes with a toast. With late ones it goes on, because the
// casino was there when it began.
test.each<[when: string, isLate: boolean, ends: number]>([
  ["right after the login", false, 1],
  ["late", true, 0],
])("the casino is switched off by a flag that comes %s", async (_, isLate, ends) => {
  const partner = { base_url: { android: "brand.test" } };
  setSiteConfigJson({ partner, casino: { enabled: true } });
  logIn();
  const first = await open("real", true);
  expect([startedForMoney().length, first.close.mock.calls.length]).toEqual([1, 0]);
  // `isLate` decides whether a game that began with a casino may outlive it.
  setFlagReader(undefined, isLate);
  setSiteConfigJson({ partner });
  act(() => mainTabs.initPages(true));
  expect([first.close.mock.calls.length, toastQueue.toasts.length]).toEqual([ends, ends]);
  const next = await open("real", true);
  // The second game begins without a casino, so late flags don't help it: it closes at once, and
  // the one start counted is still that of the first.
  expect([startedForMoney().length, next.close.mock.calls.length]).toEqual([1, 1]);
});

// The player opens the game as a guest and logs in while it's open, so the check has to happen
// inside the page and not before it.
test("who has just logged in proves first who they are, where games ask for that", async () => {
  vi.spyOn(brandValues, "verifiesCasinoPlayers", "get").mockReturnValue(true);
  await open("fun");
  act(() => logIn({ is_verified: false }));
  await settle();
  act(() => void frame.props.onNavigate?.(switchToRealSentinelUrl, false));
  await settle();
  // The switch to real money has happened, but the request to verify stands in place of the game.
  expect(startedForMoney()).toEqual([]);
  screen.getByText("CASINO.CASINO_GAME_ITEM.VERIFY_ERROR_TITLE");
  // The pushed profile alone brings the game up, with nothing tapped.
  act(() => backend.push("1", { profile: { 7: { is_verified: true } } }));
  await settle();
  expect(startedForMoney()).toHaveLength(1);
});
