/*
 * Events are followed from the tracking calls to the edge of the app, where fakes catch them.
 * Snowplow requests end in a stubbed `fetch`, which unpacks them into `sent`, while Firebase and
 * attribution calls end in fake services or spies that note them in order. `beforeEach` gives each
 * test an empty `sent`, the stub and a config with both trackers on. Since requests leave only
 * with the next tick, a test awaits `leave()` before it looks for events in `sent`.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import * as metaAnalytics from "@/core/platform/metaAnalytics";
import {
  connectOutsideServices,
  type EventParameters,
  outsideServices,
} from "@/core/platform/outsideServices";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakePhone } from "~tests/FakePhone";
import { takeErrors } from "~tests/reportedErrors";
import { AnalyticsTracker } from "./AnalyticsTracker";
import { AppsFlyerAnalytic, appsFlyerAnalytic } from "./AppsFlyerAnalytic";
import { setAnalyticsUser } from "./analyticsUser";
import { logAnalyticsEvent } from "./logAnalyticsEvent";
import { logMetaAppEvent } from "./logMetaAppEvent";
import { trackDeposit, trackFirstDeposit, trackWithdrawal } from "./paymentEvents";

interface Sent {
  readonly url: string;
  readonly event: string;
  // biome-ignore lint/suspicious/noExplicitAny: what a test looks at lies deep within.
  readonly data: any;
  readonly contexts: unknown;
}

const ann = { userId: "7", currency: "EUR", gender: "F" };

let sent: Sent[];

/** Decodes a batch of events as a Snowplow collector would. */
function receive(url: string, { body }: { body: string }) {
  // The batch is JSON within JSON: `ue_pr` and `co` are strings that need a second parse, and what
  // they hold lies one level down, under `data`.
  for (const entry of JSON.parse(body).data) {
    const { schema, data } = JSON.parse(entry.ue_pr).data;
    // An entry without `co` has no contexts and gives `undefined`, which is what the tests expect
    // of events without a player.
    const contexts = entry.co && JSON.parse(entry.co).data;
    sent.push({ url, event: schema, data, contexts });
  }
  return Promise.resolve(new Response());
}

beforeEach(() => {
  sent = [];
  vi.stubGlobal("fetch", receive);
  setSiteConfigJson({
    analitics: {
      snowplow: { enabled: true, prod_url: { android: "collector.example/" } },
      appsflyer: { enabled: true, key: "key" },
    },
  });
});

/** Requests leave with the next tick. */
const leave = () => vi.advanceTimersByTimeAsync(0);

afterEach(async () => {
  // Requests still waiting must leave while `fetch` is stubbed; after the next line they would
  // reach the real one.
  await leave();
  vi.unstubAllGlobals();
});

test("events have the id of the player who is logged in, whatever the caller passes", () => {
  const logged: [string, EventParameters][] = [];
  const logEvent = (name: string, parameters: EventParameters) => logged.push([name, parameters]);
  connectOutsideServices({ analytics: { logEvent, setUser() {} } });
  logAnalyticsEvent("before", { place: "top" });
  setAnalyticsUser(ann);
  // The caller's "8" loses, because `logAnalyticsEvent` puts `user_id` after the spread
  // parameters. The event carries "7", the id from `ann`.
  logAnalyticsEvent("during", { user_id: "8" });
  // Logging out empties the id, and with an empty id no `user_id` key is added at all, so "after"
  // is sent with `{}`.
  setAnalyticsUser();
  logAnalyticsEvent("after");
  expect(logged).toEqual([
    ["before", { place: "top" }],
    ["during", { user_id: "7" }],
    ["after", {}],
  ]);
});

test("a screen view names the screen before it, and a click its own screen", async () => {
  const tracker = new AnalyticsTracker();
  const meta = { element_meta: { total_games: 3 }, element_index: 0 };
  const click = { id: "a", name: "A", type: "Button", meta };
  // No screen has been viewed yet, so this click is expected with "unknown" as both the id and the
  // name of its screen.
  tracker.trackClick(click);
  const home = tracker.trackScreenView("home");
  // The login falls between the two screen views. All four events leave together later, yet only
  // the last two may carry the user context, so it has to be settled when an event is tracked, not
  // when it is sent.
  setAnalyticsUser(ann);
  const betslip = tracker.trackScreenView("betslip");
  tracker.trackClick(click);
  await leave();

  // The schema is a path whose second part is the event's name: for `userContext` below, the same
  // split would give "contexts_user". In the expected rows, only the second screen view has a
  // referring screen, `home`; the first has none before it, and clicks have `null`.
  expect(
    sent.map(({ event, data: { screen }, contexts }) => [
      event.split("/")[1],
      screen.screen_id,
      screen.screen_name,
      screen.refr_screen_id,
      contexts,
    ]),
  ).toEqual([
    ["click", "unknown", "unknown", null, undefined],
    ["screen_view", home, "home", null, undefined],
    ["screen_view", betslip, "betslip", home, [userContext]],
    ["click", betslip, "betslip", null, [userContext]],
  ]);
  expect(sent[0]?.data.meta).toEqual(meta);
  // The configured host ends in a slash and has no scheme; the request must have the scheme added
  // and no doubled slash.
  expect(sent[0]?.url).toBe("https://collector.example/com.snowplowanalytics.snowplow/tp2");
});

/**
 * The test above can use this constant although it's declared later, since test bodies run only
 * after the whole module has been evaluated.
 */
const userContext = {
  schema: "iglu:com.rivolo.analytics/contexts_user/jsonschema/1-0-0",
  data: { user_id: "7" },
};

test("a bet says which of its selections were swiped", async () => {
  // The second selection lacks a market and a sport, which must be reported as empty strings. Ids
  // are numbers here but strings in the list of swiped ones and in the event, so 2 has to match
  // "2".
  const bet = [
    { selectionId: 1, gameId: 5, marketId: 3, sportId: 9 },
    { selectionId: 2, gameId: 5 },
  ];
  new AnalyticsTracker().trackDudPlaced(bet, ["2"]);
  await leave();
  expect(sent[0]?.data.event_details).toEqual([
    { market_id: "3", match_id: "5", sport_id: "9", selection_id: "1", is_tinder: false },
    { market_id: "", match_id: "5", sport_id: "", selection_id: "2", is_tinder: true },
  ]);
});

test("only the first start of the app is reported as the first", async () => {
  // Each tracker stands for one start of the app. They share nothing here but the preferences, so
  // the memory of an earlier start can't be kept in a field of the tracker.
  const { preferences } = new FakePhone();
  new AnalyticsTracker().trackAppOpen(preferences);
  new AnalyticsTracker().trackAppOpen(preferences);
  await leave();
  expect(sent.map(({ data }) => data.is_first)).toEqual([true, false]);
});

test("sends nothing on sites with tracking off", () => {
  // Replaces the config from `beforeEach`, so that neither service is enabled.
  setSiteConfigJson({});
  expect(new AnalyticsTracker().trackScreenView("home")).toBe("");
  expect(sent).toEqual([]);
});

test("attribution gets pending events in order, even after a failed start", async () => {
  const told: unknown[] = [];
  // Only the first call of `start` rejects; the second `initialize` below succeeds.
  const start = vi.fn(async () => {}).mockRejectedValueOnce(new Error("down"));
  connectOutsideServices({
    attribution: {
      start,
      logEvent: async (name, parameters) => void told.push([name, parameters]),
      setUser: (id) => told.push(id),
      setPushToken() {},
    },
  });
  const attribution = new AppsFlyerAnalytic();
  // Logged before the start and before a player is known. It still goes out with id "7", the
  // player set by the time the start succeeds.
  attribution.logEvent("one");
  // The failure is reported rather than thrown, or this `await` would end the test. "one" must
  // stay pending through it.
  await attribution.initialize({ isSubjectToGdpr: false });
  expect(takeErrors()).toHaveLength(1);
  attribution.setUserId("7");
  // An id passed by the caller is kept here, unlike in `logAnalyticsEvent`: "two" arrives with "8"
  // although the player is "7".
  attribution.logEvent("two", { user_id: "8" });
  await attribution.initialize({ isSubjectToGdpr: false });
  attribution.setUserId();
  await attribution.logEvent("three");
  expect(told).toEqual([
    "7",
    ["one", { user_id: "7" }],
    ["two", { user_id: "8" }],
    "",
    ["three", {}],
  ]);
});

test("each pending event keeps its own player, also if another logs in while they're sent", async () => {
  const told: unknown[] = [];
  // Resolves the promise of the latest `logEvent`, so the test decides how long each event is
  // under way.
  let answer = () => {};
  connectOutsideServices({
    attribution: {
      start: async () => {},
      logEvent(name, parameters) {
        told.push([name, parameters]);
        return new Promise<void>((resolve) => {
          answer = resolve;
        });
      },
      setUser: (id) => told.push(id),
      setPushToken() {},
    },
  });
  const attribution = new AppsFlyerAnalytic();
  attribution.logEvent("install");
  attribution.setUserId("7");
  attribution.logEvent("login");
  // The player logs out before the start, so "install", logged by a guest, finds no player to take
  // and goes out with `{}`. "login" must still go out as "7".
  attribution.setUserId();
  attribution.initialize({ isSubjectToGdpr: false });
  await leave();
  // "install" is still unanswered at this point. The service may hear of "8" only after "login"
  // has been sent for "7", which is why "8" comes last in `told`.
  attribution.setUserId("8");
  // One round for each pending event. The pause after `answer()` lets the next event go out and
  // store its own resolver.
  for (const _ of ["install", "login"]) {
    answer();
    await leave();
  }
  expect(told).toEqual([["install", {}], "7", ["login", { user_id: "7" }], "8"]);
});

test("a first deposit is reported as the first and as a deposit, and to Meta for its brands", () => {
  const told: unknown[] = [];
  // Keeps all arguments of a call as one entry, so the three services can share a list that also
  // shows their order. Meta's entries hold just a name.
  const tell = async (...event: unknown[]) => void told.push(event);
  vi.spyOn(outsideServices().analytics, "logEvent").mockImplementation(tell);
  vi.spyOn(appsFlyerAnalytic, "logEvent").mockImplementation(tell);
  vi.spyOn(metaAnalytics, "sendMetaEvent").mockImplementation(tell);
  setCurrentUserId("7");

  const payment = { paymentId: "p", amount: "10", currency: "EUR" };
  trackFirstDeposit({ ...payment, provider: "card" });
  trackDeposit({ ...payment, count: "0", balance: 5 });
  // This brand has no Meta analytics, so the "Deposit" sent to Meta below leaves no entry, and the
  // withdrawal is the last one in `told`.
  setCurrentFlavor("rivolo_br");
  trackWithdrawal({ ...payment, provider: "card" });
  logMetaAppEvent("Deposit");

  const player = { user_id: "7", balance: 0, bonus_money: 0 };
  // Firebase's "first_deposit" names the payment `payment_id`, while the other events keep
  // `paymentId`.
  const { paymentId: payment_id, ...money } = payment;
  expect(told).toEqual([
    ["first_deposit", { payment_id, ...money, ...player, provider_name: "card" }],
    ["first_deposit", payment],
    ["FTD"],
    ["deposit", { ...payment, count: "0", ...player, balance: 5 }],
    ["deposit", { ...payment, count: "0" }],
    ["Deposit"],
    ["withdraw", { ...payment, user_id: "7", provider_name: "card" }],
  ]);
  vi.restoreAllMocks();
});
