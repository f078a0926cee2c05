/*
 * Checks how start-up ends and how long it takes, with the app's socket, CAPTCHA gate and content
 * services running against a simulated backend. `beforeEach` connects them, and `createSequence`
 * makes a further start on the same socket and preferences. Host lookups, fetches and backend
 * answers each take `delay`, and `run` advances the fake clock and expresses the elapsed time in
 * such answers. Tests steer a start beforehand through the site's configuration, `geoAnswer`,
 * `newestSite` and the world's faults.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import type { OpenChannel } from "@/core/backend/CorvexSocketChannel";
import { CaptchaChallengeHost } from "@/core/backend/captcha/CaptchaChallengeHost";
import { CaptchaGate } from "@/core/backend/captcha/CaptchaGate";
import { NetworkLog } from "@/core/backend/NetworkLog";
import type { JsonObject } from "@/core/backend/protocol";
import { buildSettings } from "@/core/config/buildSettings";
import { parseSiteConfig, setSiteConfigJson, siteConfig } from "@/core/config/siteConfig";
import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { CustomCssService } from "@/core/content/CustomCssService";
import { StartupLog } from "@/core/diagnostics/StartupLog";
import { HttpClient } from "@/core/http/HttpClient";
import { HttpError } from "@/core/http/HttpError";
import { MainTabsService } from "@/core/navigation/MainTabsService";
import * as hosts from "@/core/platform/findFinalHost";
import * as notifications from "@/core/platform/notificationPermission";
import type { Preferences } from "@/core/platform/Preferences";
import { likelyCountry } from "@/core/session/geo";
import { channelTo } from "~tests/channelTo";
import { FakePhone } from "~tests/FakePhone";
import { World } from "../../../sandbox/World";
import { StartSequence } from "./StartSequence";

/** The latency of each answer, in ms. */
const delay = 200;

let world: World;
let socket: CorvexSocket;
let gate: CaptchaGate;
let mainTabs: MainTabsService;
let createSequence: () => StartSequence;
let sequence: StartSequence;
/**
 * Read by the stubbed `fetch` at each request, so a test can move the player to another country
 * between two runs.
 */
let geoAnswer: JsonObject;
/**
 * While this is undefined, the loader finds nothing newer and the start has to do with the
 * configuration it has.
 */
let newestSite: JsonObject | undefined;
let preferences: Preferences;
let leave: () => void;
let left: Promise<void>;

/**
 * `more` is merged at the top level only: a `partner` in it replaces the whole object, so a test
 * that adds to it must spread the old one. The country list mixes upper and lower case on purpose
 * of the "GE" case below.
 */
const site = (more: JsonObject = {}): JsonObject => ({
  enabled: { android: true },
  partner: { id: 4, base_url: { android: "rivolo.example" }, work_country_list: ["AM", "ge"] },
  ...more,
});

const later = () => new Promise((resolve) => setTimeout(resolve, delay));

/** Makes the backend require a CAPTCHA for each session. */
function requireCaptcha() {
  // Keeps the world's own handler and adds to its answer, so the session stays a normal one apart
  // from the demand for proof.
  const open = world.commands.get("request_session")!;
  world.command("request_session", (params, connection) => ({
    ...(open(params, connection) as JsonObject),
    recaptcha_enabled: true,
    site_key: "key",
  }));
}

beforeEach(() => {
  setSiteConfigJson(site());
  newestSite = undefined;
  geoAnswer = { countryCode: "AM" };
  // Gives geo lookups an address that the `fetch` stub below can tell from the content requests,
  // which get an empty object.
  vi.spyOn(buildSettings, "geoLookupUrl", "get").mockReturnValue("https://geo.example");
  vi.spyOn(hosts, "findFinalHost").mockImplementation(async (host) => {
    await later();
    return host;
  });
  vi.stubGlobal("fetch", async (url: string) => {
    await later();
    return new Response(JSON.stringify(url.startsWith("https://geo") ? geoAnswer : {}));
  });

  world = new World();
  world.faults.add({ kind: "delay", way: "out", ms: delay });
  const gone = new World();
  gone.faults.add({ kind: "refuse_connections" });
  const open: OpenChannel = (url, listener) =>
    channelTo(url === "ws://gone" ? gone : world)(url, listener);
  socket = new CorvexSocket(open, "uid", new NetworkLog());
  const challenges = new CaptchaChallengeHost();
  gate = new CaptchaGate({
    answers: socket.answers,
    send: (command, sid) => socket.queue.sendLogged(command, sid),
    currentSession: () => socket.session,
    challengeHost: challenges,
    originProvider: () => new URL("https://rivolo.example/"),
    languageProvider: () => "en",
    // Asks for the configuration at each call, because tests replace it after this setup has run.
    isEnabled: () => !siteConfig().partner.useRecaptchaKey.enabled,
  });
  // The gate needs the socket's answers and the socket needs the gate, so this half of the link
  // can be made only after both exist.
  socket.watcher = gate;
  socket.queue.gate = gate;
  challenges.attach();
  // Plays the person who solves the challenge. The listener can also be told of a change that
  // leaves no current request, and then there is nothing to answer.
  challenges.addListener(() => {
    if (!challenges.currentRequest) return;
    const { id: requestId, nonce, action } = challenges.currentRequest;
    const event = { requestId, nonce, action, type: "token", token: "a person, says v3" };
    // Answers in a microtask, after the host has finished notifying its listeners, and not from
    // inside that notification.
    queueMicrotask(() => challenges.handlePageEvent(event));
  });

  mainTabs = new MainTabsService();
  const http = new HttpClient();
  ({ preferences } = new FakePhone());
  // Preferences, socket, gate and tabs are shared with earlier sequences, while the log and the
  // content services are new. That is how a test lets a later start find what an earlier one
  // saved.
  createSequence = () =>
    new StartSequence({
      log: new StartupLog(),
      http,
      preferences,
      siteConfigLoader: {
        isNewest: false,
        // `isWanted` sees the parsed configuration before it is applied. The result tells whether
        // the configuration was replaced, and a refused one leaves the old in place.
        async applyNewest(isWanted = () => true) {
          if (!newestSite || !isWanted(parseSiteConfig(newestSite))) return false;
          setSiteConfigJson(newestSite);
          return true;
        },
      },
      socket,
      gate,
      cmsSettings: new CmsSettingsService(http),
      customCss: new CustomCssService(http),
      mainTabs,
      loadFonts: async () => undefined,
      loadFirstPages: async () => undefined,
      feeds: [],
    });
  sequence = createSequence();
  left = new Promise((resolve) => {
    leave = resolve;
  });
});

afterEach(async () => {
  // Lets go of a start that still runs before the gate and the socket are disposed of. The pending
  // timers then run while `fetch` and the spies are still replaced.
  leave();
  gate.dispose();
  socket.dispose();
  await vi.runOnlyPendingTimersAsync();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/** Takes the phone offline. Returns a function that ends this. */
async function goOffline() {
  world.faults.add({ kind: "break" });
  world.faults.add({ kind: "refuse_connections" });
  vi.spyOn(navigator, "onLine", "get").mockReturnValue(false);
  // Just the next host lookup fails. Later ones use the delayed answer from the setup again, so
  // coming back online needs no repair of this mock.
  vi.mocked(hosts.findFinalHost).mockRejectedValueOnce(new HttpError("not reached"));
  await vi.advanceTimersByTimeAsync(delay);
  return () => {
    // Also removes the answers' usual delay, so tests that go online again compare the outcome and
    // not the count of answers.
    world.faults.clear();
    vi.spyOn(navigator, "onLine", "get").mockReturnValue(true);
  };
}

/** Returns the outcome of start-up, and how many answers it awaited one after another. */
async function run() {
  const begin = Date.now();
  // The time is taken when the sequence ends, not after the clock has been moved on: an end after
  // 400 ms gives 400 / 200 = 2.
  const end = sequence.run(left).then((outcome) => [outcome, (Date.now() - begin) / delay]);
  // Moves the clock by 4000 ms. A start that needs longer would leave `end` pending, so the tests
  // of long waits advance the clock themselves.
  await vi.advanceTimersByTimeAsync(20 * delay);
  return end;
}

test("start-up takes as long as one answer, even while the phone asks its owner something", async () => {
  // The question to the owner never gets an answer. The count of 1 shows that start-up doesn't
  // wait for it.
  vi.spyOn(notifications, "askForNotifications").mockReturnValue(new Promise(() => {}));
  expect(await run()).toEqual(["ready", 1]);
});

test("a content service that never answers doesn't keep players out", async () => {
  const answer = fetch;
  vi.stubGlobal("fetch", (url: string) =>
    url.includes("/api/public/") ? new Promise(() => {}) : answer(url),
  );
  // Five answers are 1000 ms: by then the start has given up on the silent content service.
  expect(await run()).toEqual(["ready", 5]);
});

test("a service that never says where the player is keeps nobody out for long", async () => {
  // This lookup ends only through its abort signal, as a real hanging request would. Other
  // addresses answer at once.
  vi.stubGlobal("fetch", async (url: string, { signal }: { signal: AbortSignal }) => {
    if (!url.startsWith("https://geo")) return Response.json({});
    return new Promise((_resolve, reject) => {
      signal.addEventListener("abort", () => reject(signal.reason));
    });
  });
  const end = sequence.run(left);
  await vi.advanceTimersByTimeAsync(10_000);
  // If the start were still pending, the plain string would win the race, and the test would fail
  // with a readable value instead of hanging.
  expect(await Promise.race([end, "still waiting"])).toBe("ready");
});

test("a session that must be proved takes a second answer; nothing else waits for another", async () => {
  requireCaptcha();
  // One answer brings the session and one accepts its proof. A higher count would mean that
  // something else had begun to wait its turn.
  expect(await run()).toEqual(["ready", 2]);
});

test("a refused proof can be given again, and nothing else is repeated", async () => {
  requireCaptcha();
  world.faults.add({ kind: "refuse", command: "validate_recaptcha", code: 29, frames: 1 });
  expect(await run()).toEqual(["not verified", 2]);
  // The load page makes the same call before it runs the sequence again. The repeat takes one
  // answer, so just the proof is outstanding.
  gate.resetAfterStartupFailure();
  expect(await run()).toEqual(["ready", 1]);
});

test("without a connection start-up ends, and begins afresh the next time", async () => {
  const goOnline = await goOffline();
  // Zero means that the start ended without waiting for anything. The same sequence must then
  // succeed once the connection is back.
  expect(await run()).toEqual(["no connection", 0]);
  goOnline();
  expect((await run())[0]).toBe("ready");
});

test("without a connection, players who were on the main pages before come there all the same", async () => {
  setSiteConfigJson(site({ options: { main_tabs: ["top", "live"] } }));
  // A complete first start is what allows the "last run" below. The new sequence learns of it from
  // the shared preferences.
  await run();
  const goOnline = await goOffline();
  sequence = createSequence();
  expect((await run())[0]).toBe("last run");
  goOnline();
  // A tab chosen while the main pages still show the last run must survive the end of start-up.
  mainTabs.selectTabByKind("live");
  expect((await run())[0]).toBe("ready");
  expect(mainTabs.current).toBe("live");

  // A blocked country also ends the privilege of earlier players: the offline start after it gives
  // "no connection", no longer "last run".
  geoAnswer = { countryCode: "FR" };
  sequence = createSequence();
  expect((await run())[0]).toBe("country blocked");
  await goOffline();
  sequence = createSequence();
  expect((await run())[0]).toBe("no connection");
});

test.each([
  ["is silent", () => new Promise<never>(() => {})],
  ["can't be reached", () => Promise.reject(new HttpError("not reached"))],
])("where the backend answers, a start needs no web site: it %s", async (_what, findHost) => {
  vi.mocked(hosts.findFinalHost).mockImplementationOnce(findHost);
  // The phone claims to be offline although the backend answers. The start must believe the
  // backend and keep the address from its configuration.
  vi.spyOn(navigator, "onLine", "get").mockReturnValue(false);
  expect(await run()).toEqual(["ready", 1]);
  expect(siteConfig().partner.baseUrl).toBe("rivolo.example");
});

test("players who were on the main pages before don't wait for a slow answer", async () => {
  await run();
  const answer = fetch;
  vi.stubGlobal("fetch", async (url: string) => {
    // The geo answer now takes 3000 + 200 ms, far beyond the 500 ms after which a returning player
    // is let in.
    if (url.startsWith("https://geo")) await new Promise((resolve) => setTimeout(resolve, 3000));
    return answer(url);
  });
  sequence = createSequence();
  expect(await run()).toEqual(["last run", 500 / delay]);
  expect([mainTabs.showsLastRun, likelyCountry()]).toEqual([true, "am"]);
  // Running the same sequence again waits for the rest of the start. Until that has ended, the
  // tabs count as those of the last run.
  expect((await run())[0]).toBe("ready");
  expect(mainTabs.showsLastRun).toBe(false);
});

test("who was on the main pages before is there before a slow session, and is told of it", async () => {
  preferences.save("HAS_REACHED_MAIN_PAGES", true);
  // Drops the general delay, so that the session is the one slow answer.
  world.faults.clear();
  world.faults.add({ kind: "delay", command: "request_session", way: "out", ms: 6000 });
  const told = vi.fn();
  socket.answers.addListener(({ rid }) => rid === "RECONNECT" && told());
  // After 4000 ms the session, due at 6000 ms, is still missing and nobody has been told. The
  // further 3000 ms below go past it, and exactly one "RECONNECT" must arrive.
  expect([await run(), told.mock.calls]).toEqual([["last run", 500 / delay], []]);
  await vi.advanceTimersByTimeAsync(3000);
  expect(told).toHaveBeenCalledTimes(1);
});

test("who was on the main pages before is there while the backend refuses connections", async () => {
  preferences.save("HAS_REACHED_MAIN_PAGES", true);
  world.faults.add({ kind: "refuse_connections" });
  expect(await run()).toEqual(["last run", 500 / delay]);
  // Continues the start while connections are still refused. The faults go only afterwards, so the
  // sequence has to connect by its own effort.
  const rest = sequence.run(left);
  world.faults.clear();
  await vi.advanceTimersByTimeAsync(3000);
  expect(await rest).toBe("ready");
});

test("where the app proves sessions by a key, a start waits for a slow one, too, and then says who it is", async () => {
  const key = { enabled: true, mobile_key: "key" };
  setSiteConfigJson(
    site({ partner: { ...(site().partner as JsonObject), use_recaptcha_key: key } }),
  );
  // Counts how often the app says who the player is, which must not happen before the session is
  // there.
  const identify = vi.fn(() => ({}));
  world.command("store_user_identification_token", identify);
  preferences.save("HAS_REACHED_MAIN_PAGES", true);
  world.faults.clear();
  world.faults.add({ kind: "delay", command: "request_session", way: "out", ms: 15_000 });
  expect((await run())[0]).toBe("last run");
  const rest = sequence.run(left);
  await vi.advanceTimersByTimeAsync(23_000);
  // The clock stands at 4000 + 23,000 = 27,000 ms here, and the start must still be waiting. By
  // 32,000 ms it must be complete, with the player identified once.
  expect([mainTabs.showsLastRun, identify.mock.calls.length]).toEqual([true, 0]);
  await vi.advanceTimersByTimeAsync(5000);
  expect([await rest, mainTabs.showsLastRun, identify.mock.calls.length]).toEqual([
    "ready",
    false,
    1,
  ]);
});

test("a start that knows only a backend of long ago finds today's by itself", async () => {
  setSiteConfigJson(site({ corvex: { url: { android: "ws://gone" } } }));
  const outcome = sequence.run(left);
  await vi.advanceTimersByTimeAsync(20_000);
  // For 20 seconds the only known address refuses connections and no newer configuration exists.
  // The start must still be looking when one appears, and then change to its backend.
  newestSite = site();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await outcome).toBe("ready");
});

test("a site that has closed tells it, though its backend is gone, too", async () => {
  preferences.save("HAS_REACHED_MAIN_PAGES", true);
  world.faults.add({ kind: "refuse_connections" });
  // "last run" lets the player in, but the running start must still learn of the maintenance,
  // which here comes from the new configuration and not from the backend.
  expect((await run())[0]).toBe("last run");
  newestSite = site({ maintenance_mode: { android: { enabled: true } } });
  const rest = sequence.run(left);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await rest).toBe("maintenance");
});

test("a site that was switched off can be tried again", async () => {
  // An empty configuration names no site and counts as "no connection", whereas one that enables
  // no platform counts as "closed".
  setSiteConfigJson({});
  expect((await run())[0]).toBe("no connection");
  setSiteConfigJson(site({ enabled: {} }));
  expect((await run())[0]).toBe("closed");
  newestSite = site();
  expect((await run())[0]).toBe("ready");
});

test("a closed site says so to whoever can hear its backend, whatever the phone says of the internet", async () => {
  setSiteConfigJson(site({ enabled: {} }));
  vi.spyOn(navigator, "onLine", "get").mockReturnValue(false);
  expect((await run())[0]).toBe("no connection");
  // Now the socket has a connection of its own. With the backend within reach, the same
  // configuration gives "closed" instead of "no connection".
  socket.init();
  await vi.advanceTimersByTimeAsync(delay);
  expect((await run())[0]).toBe("closed");
});

test("maintenance keeps players out no longer than it lasts, whatever the phone still knows of it", async () => {
  setSiteConfigJson(site({ maintenance_mode: { android: { enabled: true } } }));
  expect((await run())[0]).toBe("maintenance");
  // The stored configuration still says maintenance. The newer one must lift it and also supply
  // its own tabs.
  newestSite = site({ options: { main_tabs: ["top", "live"] } });
  expect((await run())[0]).toBe("ready");
  expect(mainTabs.tabs).toEqual(["top", "live"]);
});

// Each row holds the outcome, the geo answer and the additions to the site. "FR" isn't in the work
// countries, "GE" matches the list's "ge", and a missing or empty country code doesn't block the
// player.
test.each<[string, JsonObject, JsonObject]>([
  ["maintenance", {}, { maintenance_mode: { android: { enabled: true } } }],
  ["country blocked", { countryCode: "FR" }, {}],
  ["ready", { countryCode: "GE" }, {}],
  ["ready", { city: "Yerevan" }, {}],
  ["ready", { countryCode: "" }, {}],
])("start-up ends with %j for a player from %j on a site with %j", async (outcome, geo, more) => {
  geoAnswer = geo;
  setSiteConfigJson(site(more));
  expect((await run())[0]).toBe(outcome);
});

test("a site without a tab that it can have shows the home page", async () => {
  // The only tab asked for is the casino, which this site has switched off. The list would be
  // empty, so "top" takes its place.
  setSiteConfigJson(site({ options: { main_tabs: ["casino"] }, casino: { enabled: false } }));
  await run();
  expect([mainTabs.tabs, mainTabs.current]).toEqual([["top"], "top"]);
});
