/*
 * Runs the link controller and the push service together against a pretend phone, which captures
 * the callbacks that they register. The tests deliver links and messages through it, open the app
 * by clearing the hurdles of `appGate`, and compare the opened pages and waiting alerts. Both
 * services are built anew before each test and disposed of after it. Reading the opened pages also
 * empties the record, so each check sees only what happened since the one before.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { setAppHttpClient } from "@/core/http/appHttpClient";
import { HttpClient } from "@/core/http/HttpClient";
import { setPaymentReturn } from "@/core/links/handlePaymentReturnLink";
import { appGate } from "@/core/navigation/appGate";
import { settlePage } from "@/core/navigation/openPage";
import * as browser from "@/core/platform/inAppBrowser";
import type { PushListener, PushMessage } from "@/core/platform/PushListener";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { watchPages } from "~tests/watchPages";
import { DeepLinkController } from "./DeepLinkController";
import { PushMessageService } from "./PushMessageService";

let pages: ReturnType<typeof watchPages>;
/** Delivers links and push messages, as the phone does. */
let phone: PushListener & { open(link: string): void };
let opened: () => (string | undefined)[];
/** `playerId`: the player whose login the phone remembers. */
let session: { playerId: string };
let end: () => void;

/**
 * Makes a new object at each call. Since repeats are recognised by identity, two calls with the
 * same data count as two messages.
 */
const message = (data: PushMessage["data"]): PushMessage => ({ title: "Goal", body: "1:0", data });

beforeEach(() => {
  setSiteConfigJson({ casino: { enabled: true } });
  pages = watchPages();
  // `splice(0)` takes out everything recorded so far, so a second call in a row returns an empty
  // list.
  opened = () => pages.opened.splice(0).map(({ name }) => name);
  // Replaced as soon as the controller starts watching. The phone calls it through an arrow
  // function and so reaches the current one.
  let open = (_link: string) => {};
  const links = new DeepLinkController((onLink) => {
    open = onLink;
    return () => undefined;
  });
  const watch = (listener: PushListener) => {
    phone = { ...listener, open: (link) => open(link) };
    return () => undefined;
  };
  // The service keeps this very object, so a test can still set `playerId` after the service was
  // built.
  session = { playerId: "" };
  const messages = new PushMessageService(watch, links, session);
  // `phone` gets its value only when the messages start, so both must be started before a test
  // delivers anything.
  for (const one of [links, messages]) one.start();
  end = () => {
    for (const one of [links, messages]) one.dispose();
  };
});

afterEach(() => end());

/**
 * Clears all three hurdles; while one of them remains, links and messages wait.
 */
const openApp = () => {
  for (const hurdle of ["start", "login", "lock"] as const) appGate.set(hurdle, false);
};

test("a link from a page that lies over the app takes that page away", () => {
  const close = vi.spyOn(browser, "closeInAppBrowser");
  // The app isn't opened in this test: the browser is closed at once, not when the link is
  // followed.
  phone.open("dud://app/results/");
  expect(close).toHaveBeenCalledTimes(1);
  close.mockRestore();
});

test("the latest link or message waits for the open app, and is followed once", () => {
  appGate.set("lock", true);
  phone.open("dud://app/results/");
  phone.onOpened(message({ href: "sport/popular/" }));
  phone.open("dud://app/sport/live-calendar/");
  appGate.set("start", false);
  appGate.set("login", false);
  expect(opened()).toEqual([]);
  appGate.set("lock", false);
  // Locking and unlocking again proves that the link was used up and isn't followed a second time.
  appGate.set("lock", true);
  appGate.set("lock", false);
  expect(opened()).toEqual(["LiveCalendarPage"]);
  // Nothing stands in the way now, so this link is followed immediately.
  phone.open("dud://app/results/");
  expect(opened()).toEqual(["ResultsMatchesPage"]);
});

test("a link that follows doesn't replace the result of a payment", () => {
  const results: string[] = [];
  setPaymentReturn(({ address }) => results.push(address));
  // The address contains `app_wallet`, so the controller stores it under the address itself. The
  // next link is stored as `latest` and can't push it out.
  const paid = "dud://app/app_wallet/info&status=success";
  phone.open(paid);
  phone.open("dud://app/results/");
  openApp();
  setPaymentReturn();
  expect([results, opened()]).toEqual([[paid], ["ResultsMatchesPage"]]);
});

test("a message for a player whose login comes back late asks for it, and leads on by itself", () => {
  openApp();
  // The phone remembers a player, but no user id is set yet. That combination makes the service
  // ask for a login instead of dropping the message.
  session.playerId = "7";
  phone.onOpened(message({ notification_routes: "dud_history" }));
  expect([alertQueue.alerts.length, opened()]).toEqual([1, []]);
  // The login comes back without a tap on the alert, which must vanish by itself and let the page
  // open.
  setCurrentUserId("7");
  appGate.set("login", false);
  expect([alertQueue.alerts, opened()]).toEqual([[], ["MyBetsPage"]]);
});

test.each<[string, () => void, page: string]>([
  ["link", () => phone.open("dud://app/selectedEvent/5"), "GamePage"],
  [
    "message",
    () => phone.onOpened(message({ notification_routes: "results" })),
    "ResultsMatchesPage",
  ],
])(
  "a %s that follows takes away the question to log in, and where that led",
  async (_, follow, page) => {
    openApp();
    const wallet = "dud://app/wallet/deposit/";
    phone.open(wallet);
    // First round: the question to log in is still open when the next link or message arrives.
    follow();
    expect([alertQueue.alerts, opened()]).toEqual([[], [page]]);

    await vi.advanceTimersByTimeAsync(1000);
    phone.open(wallet);
    // Second round: the player has agreed, and the login page is already open when the next one
    // arrives.
    alertQueue.alerts[0]?.actions[0]?.onPressed?.();
    const login = pages.opened.at(-1);
    follow();
    setCurrentUserId("7");
    // The login now ends well, yet the wallet must not open, as something newer has been followed
    // since.
    settlePage(login?.ticket, undefined);
    // Moves no time but lets pending promises finish, so a wallet that opened late would show up
    // in the list.
    await vi.advanceTimersByTimeAsync(0);
    expect(opened()).toEqual(["LoginPage", page]);
  },
);

test("who comes back from the national eID still gets where the login was to lead", () => {
  openApp();
  phone.open("dud://app/wallet/deposit/");
  // `mitid` marks this link as a way back, so the controller leaves the login prompt alone.
  phone.open("dud://app/mitid/login?code=1");
  expect(alertQueue.alerts).toHaveLength(1);
});

test("a double tap leads there once, a later tap once more", async () => {
  openApp();
  phone.onArrived(message({ href: "sport/popular/" }));
  const [toast] = toastQueue.toasts;
  const taps = [() => phone.open("dud://app/results/"), () => toast?.onTap?.()];
  for (const tap of taps) {
    // Taps fall at 0, 100 and 1100 ms. The second is ignored and doesn't restart the wait, so the
    // first is forgotten at 1000 ms and the third counts again. Each way of tapping thus opens its
    // page twice.
    for (const pause of [100, 1000, 0]) {
      tap();
      await vi.advanceTimersByTimeAsync(pause);
    }
  }
  const once = ["ResultsMatchesPage", "PopularBetsPage"];
  expect(opened()).toEqual(once.flatMap((page) => [page, page]));
});

// Each row gives a message's data, then the pages that it opens for a guest and for a player.
// `constructor` is there because every plain object inherits a property of that name, which must
// not pass for a route.
test.each<[data: PushMessage["data"], guest: string[], player: string[]]>([
  [{}, [], []],
  [{ notification_routes: "constructor" }, [], []],
  [{ notification_routes: "deposit" }, [], ["WalletPage"]],
  [{ notification_routes: "E_Sport_Live" }, ["ESportPage"], ["ESportPage"]],
  [
    { notification_routes: "deposit", href: "results/" },
    ["ResultsMatchesPage"],
    ["ResultsMatchesPage"],
  ],
  [{ notification_routes: "sport", game_id: "5", competition_id: "6" }, ["GamePage"], ["GamePage"]],
  [{ notification_routes: "promotion" }, ["PromotionsPage"], ["PromotionsPage"]],
  [
    { notification_routes: "promotion", id: "7" },
    ["PromotionDetailsPage"],
    ["PromotionDetailsPage"],
  ],
  // The game starts for real money, so a guest is asked to log in.
  [{ notification_routes: "exact_slot_game", open_games: "8" }, [], ["CasinoGamePage"]],
])("a tap on a message with %j leads guests to %j and players to %j", (data, guest, player) => {
  openApp();
  phone.onOpened(message(data));
  expect(opened()).toEqual(guest);
  // Clears a question that the guest's tap may have raised, so that the player's half starts
  // without it.
  alertQueue.reset();
  setCurrentUserId("7");
  phone.onOpened(message(data));
  expect(opened()).toEqual(player);
});

test("a message that reaches the open app is shown, and leads on when it's tapped", () => {
  openApp();
  phone.onArrived(message({ href: "results/" }));
  const [toast] = toastQueue.toasts;
  expect([toast, opened()]).toMatchObject([{ title: "Goal", message: "1:0", type: "push" }, []]);
  toast?.onTap?.();
  expect(opened()).toEqual(["ResultsMatchesPage"]);
});

test("messages with the same words about two games are both shown, each once", () => {
  openApp();
  // The two messages about game 5 are alike and share one toast, so three arrivals leave two
  // toasts.
  for (const game of [5, 5, 6]) phone.onArrived(message({ href: `selectedEvent/${game}` }));
  for (const { onTap } of toastQueue.toasts) onTap?.();
  expect(pages.opened.map((page) => page.arguments)).toMatchObject([{ gameId: 5 }, { gameId: 6 }]);
});

test("where not everyone may play everything, a message leads on once the player knows", () => {
  setCurrentFlavor("torbelan_de");
  openApp();
  phone.onOpened(message({ href: "sport/popular/" }));
  // Replaces the first message together with its reminder, so one alert remains, and its button
  // leads to the results alone.
  phone.onOpened(message({ href: "results/" }));
  expect([alertQueue.alerts.length, opened()]).toEqual([1, []]);
  alertQueue.alerts[0]?.actions[0]?.onPressed?.();
  expect(opened()).toEqual(["ResultsMatchesPage"]);
});

test("a message's tracking address is called when a tap on it leads somewhere", async () => {
  setCurrentFlavor("rivolo_br");
  const client = new HttpClient();
  const ask = vi.spyOn(client, "getJson").mockResolvedValue({} as never);
  setAppHttpClient(client);
  openApp();
  const track_url = "https://push.test/tap/1";
  phone.onOpened(message({ notification_routes: "deposit", track_url }));
  // This one does open its page, but its tracking address isn't a web address. The message before
  // it has a good address but leads a guest nowhere.
  phone.onOpened(message({ notification_routes: "results", track_url: "file:///etc/hosts" }));
  expect(ask).not.toHaveBeenCalled();
  phone.onOpened(message({ notification_routes: "results", track_url }));
  expect(ask.mock.calls.map(([url]) => url)).toEqual([track_url]);
});
