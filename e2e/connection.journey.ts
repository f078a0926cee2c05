/*
 * These journeys cut, refuse, delay or swallow the traffic between the page and a simulated
 * backend, then check that the page recovers by itself. Faults go into `world.faults`, and several
 * journeys end them with `clear()` before they look for the recovery. Where it matters, the page
 * is first brought to a known state, so that a fault hits a running app and not its start. What
 * the player sees is compared with what the backend holds, through the texts on the page and the
 * records in `world`.
 */
import { expect } from "vitest";
import { betOnDraw } from "./support/betOnDraw";
import { button, tab, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn, logOut } from "./support/logIn";
import { restart } from "./support/restart";
import { slowDown } from "./support/slowDown";

journey("a page updates again by itself after a reconnect", async ({ page, world }) => {
  await button(page, /^Lindholm/).click();
  await button(page, /^Draw/).waitFor();

  // New connections are refused before the present one is broken. The other way round, the page
  // could be back before the refusal counts, and "Reconnecting" might never be seen.
  world.faults.add({ kind: "refuse_connections" });
  world.faults.add({ kind: "break" });
  await text(page, "Reconnecting").waitFor();

  // The price changes while the page is cut off, so "Draw 3.45" can only come from data fetched
  // after the reconnect. If the notice merely went away, old prices could still stand there.
  world.sport.find(1, "live").setPrices("P1XP2", 2, 3.45, 4);
  world.faults.clear();
  await button(page, "Draw 3.45").waitFor();
  await text(page, "Reconnecting").waitFor({ state: "hidden" });
});

journey("what failed to load while offline is retried after the reconnect", async (app) => {
  const { page, world, openPage } = app;
  await button(page, /^Lindholm/).waitFor();
  // The refusal is in place before the page opens, so its first load fails and ends at "Try
  // again".
  world.faults.add({ kind: "refuse", path: "/api/", code: 503 });
  await openPage("GamesChapterPage");
  await button(page, "Try again").waitFor();
  world.faults.add({ kind: "refuse_connections" });
  world.faults.add({ kind: "break" });
  await text(page, "Reconnecting").waitFor();
  world.faults.clear();
  // Nobody clicks "Try again" here, so the content can only come from a retry that the app starts
  // itself.
  await text(page, "Crystal Market").waitFor();
});

journey("it's also retried if only the phone was offline, and not the backend", async (app) => {
  const { page, world, openPage } = app;
  await button(page, /^Lindholm/).waitFor();
  world.faults.add({ kind: "refuse", path: "/api/", code: 503 });
  await openPage("GamesChapterPage");
  await button(page, "Try again").waitFor();
  // The backend answers again before the phone goes offline, and the failed page still stands
  // there. What follows is thus about the browser's own online state alone.
  world.faults.clear();
  for (const isOnline of [false, true]) {
    await page.evaluate((value) => {
      // The browser's own `onLine` can't be assigned, so a property on `navigator` itself hides
      // it. It has to be configurable, or the second round, which turns `false` into `true`, would
      // throw.
      Object.defineProperty(navigator, "onLine", { value, configurable: true });
      // Redefining the property fires no event, so one is sent by hand. It comes second, so that a
      // listener that reads `navigator.onLine` finds the new value.
      dispatchEvent(new Event(value ? "online" : "offline"));
    }, isOnline);
    // The backend answers a ping meanwhile.
    await page.waitForTimeout(500);
  }
  await text(page, "Crystal Market").waitFor();
});

journey("a logout holds even if the connection drops during it", async ({ page, world }) => {
  await button(page, "Log in").click();
  await logIn(page);
  // The fault is tied to the logout command and added after the login, which therefore goes
  // through undisturbed.
  world.faults.add({ kind: "break", command: "logout", frames: 1 });
  await logOut(page);
  await text(page, "Open an account").waitFor();

  // The guest's page alone could be mere appearance. After a reload, a login that had been kept
  // would bring the player back, and "Join" would be missing.
  await page.reload();
  await button(page, "Join").waitFor();
});

journey(
  "over a slow connection, a second start brings back the player, who bets once",
  async (app) => {
    const { page, world, openPage } = app;
    await button(page, "Log in").click();
    await logIn(page);
    await text(page, "250.50 €").waitFor();

    // The first start and the login run at full speed; only the second start, from the reload on,
    // is slow.
    slowDown(world, 2000);
    await page.reload();
    // The page opens before the connection has a session.
    await openPage("BalanceHistoryPage");
    await text(page, /^Balance \d/).waitFor();
    await page.goBack();
    await button(page, /^Lindholm/).waitFor();
    await betOnDraw(app);
    await text(page, "34.00 €").waitFor();
    // The page could show one bet even if two had been placed, so the count is taken from the
    // backend's records.
    expect(world.players.get("demo")?.bets.size).toBe(1);
  },
);

journey("a first start without the site's settings goes on when they are back", async (app) => {
  const { page, world } = app;
  // Blocks the address in the built-in configuration, where a developer's sandbox may be running.
  await page.context().routeWebSocket(/:4100\//, (socket) => socket.close());
  await tab(page, "Home").waitFor();
  // The first start has passed by now, so it's the restart that meets the refused settings.
  world.faults.add({ kind: "refuse", path: "/api/v1/zqmr/", code: 503 });
  await restart(page);
  await text(page, "Reconnecting").waitFor();
  world.faults.clear();
  await button(page, /^Lindholm/).waitFor();
  await text(page, "Reconnecting").waitFor({ state: "hidden" });
});

journey("a backend that has moved since the last start is found by itself", async (app) => {
  const { page, world } = app;
  await button(page, /^Lindholm/).waitFor();
  // Only sockets opened from now on are routed, so the reload is what meets the closed address.
  // The pattern wants the address to end in `/socket`: the old one does and is closed, while
  // `/socket?moved` doesn't match and gets through.
  await page.context().routeWebSocket(/\/socket$/, (socket) => socket.close());
  const { host } = new URL(page.url());
  world.settings.site.change({ corvex: { url: { android: `ws://${host}/socket?moved` } } });
  await page.reload();
  await button(page, /^Lindholm/).click();
  await button(page, /^Draw/).waitFor();
});

journey(
  "players go on while the app proves unseen that they are people",
  async ({ page, world }) => {
    await button(page, /^Lindholm/).waitFor();
    // The fault has to be there before the challenge is asked for in the next step, so that the
    // proof gets no answer and stays pending while the tabs are clicked.
    world.faults.add({ kind: "drop", path: "/recaptcha/" });
    await page.request.post("/sandbox/recaptcha", { data: { version: 3 } });
    await page.locator("iframe").waitFor({ state: "attached" });
    // The proof fails after 45 seconds. What waited for it would be free only then.
    await tab(page, "Live").click({ timeout: 30_000 });
    await tab(page, "Home").click({ timeout: 30_000 });
  },
);

journey("a connection that died in the background is replaced", async ({ page, world }) => {
  // Changes what the document says about its visibility, then fires the event, in this order
  // because listeners read the state when the event comes.
  const show = (state: "hidden" | "visible") =>
    page.evaluate((value) => {
      Object.defineProperty(document, "visibilityState", { configurable: true, value });
      document.dispatchEvent(new Event("visibilitychange"));
    }, state);
  await button(page, /^Lindholm/).click();
  await button(page, /^Draw/).waitFor();
  await show("hidden");
  world.faults.add({ kind: "drop" });
  // The new price is set while the fault holds, so the old connection can't be what delivers it.
  // "Draw 3.45" at the end shows that the page got its data anew.
  world.sport.find(1, "live").setPrices("P1XP2", 2, 3.45, 4);
  await show("visible");
  await text(page, "Reconnecting").waitFor();
  world.faults.clear();
  await button(page, "Draw 3.45").waitFor();
});
