/*
 * Runs the loyalty controller against a fake player and either a fake backend or the sandbox
 * `World`. Two tests go through `faultTest` and compare what the player was told with what the
 * world booked. The others answer or refuse requests by hand, then read offers, hurdles, levels
 * and retries from the controller. Session currency, user id and the alert queue are shared by the
 * whole module, so a test sets the ones it depends on, and disposes of its controller when done.
 */
import { Decimal } from "decimal.js";
import { expect, test, vi } from "vitest";
import type { Backend } from "@/core/backend/Backend";
import type { JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { faultTest } from "~tests/faultTest";
import { watchPages } from "~tests/watchPages";
import { World } from "../../../sandbox/World";
import { LoyaltyController } from "./LoyaltyController";
import { defaultShopOrderFilter, shopOrderStateOptions } from "./status/ShopOrderFilter";

/**
 * An audience whose revision stays 0 and which calls no listener, so site content isn't reloaded
 * during a test.
 */
const audience = { revision: 0, addListener: () => () => undefined };

/**
 * Returns a controller that is already started, with a player whose profile hasn't been loaded by
 * this function. The caller must dispose of the controller.
 */
function openLoyalty(backend: Backend, loadNewFreeSpins = () => {}) {
  const player = new FakePlayer();
  const loyalty = new LoyaltyController(backend, player, audience, loadNewFreeSpins);
  loyalty.start();
  return { player, loyalty };
}

const pointsOf = (world: World) => world.players.get("demo")!.balanceOf("loyalty_point");

test("points are exchanged once, whatever goes wrong", () =>
  faultTest({
    command: "bonus_exchange_points",
    // The balance loaded here has to match the 3120 points that `countDone` subtracts from.
    async start(backend) {
      setCurrentCurrency("EUR");
      const { player, loyalty } = openLoyalty(backend);
      player.load({ loyalty_point: 3120 });
      loyalty.info.load();
      await vi.advanceTimersByTimeAsync(100);
      let isToldDone = false;
      return {
        tap: () => loyalty.exchange.exchangePoints("500"),
        // Stays true once the success alert has been seen, even if the alert has left the queue by
        // the next call.
        isToldDone() {
          isToldDone ||= alertQueue.alerts.some(
            ({ title }) => title === "LOYALTY_PROGRAM.SHOW_ALERT.SUCCESS",
          );
          return isToldDone;
        },
        dispose: () => loyalty.dispose(),
      };
    },
    // One exchange of 500 leaves 2620 points, and (3120 − 2620) / 500 = 1. A double booking would
    // give 2.
    countDone: (world) => (3120 - pointsOf(world)) / 500,
  }));

test("a thing is ordered once, whatever goes wrong, and its free spins are looked for", () => {
  let looks = 0;
  return faultTest({
    command: "create_shop_order",
    start(backend) {
      // The counter lives outside `start`, so it is reset here: looks from an earlier start
      // mustn't count for this one.
      looks = 0;
      const { loyalty } = openLoyalty(backend, () => {
        looks += 1;
      });
      return {
        tap: () => loyalty.shop.createShopOrder({ id: "1", title: "Mug" }, "menu"),
        // Needs both the toast and the callback, so an order that is confirmed without a look for
        // free spins doesn't pass.
        isToldDone: () => toastQueue.toasts.length > 0 && looks > 0,
        dispose: () => loyalty.dispose(),
      };
    },
    // Derives the number of orders from the points spent, at 500 for each: a balance of 2620
    // counts as one.
    countDone: (world) => (3120 - pointsOf(world)) / 500,
  });
});

test("who doubts an order finds it in the list, whatever they looked for before", () => {
  const pages = watchPages();
  const backend = new FakeBackend();
  const { loyalty } = openLoyalty(backend);
  setCurrentUserId("1001");
  // Sets a filter other than the default, which could hide the new order from the list.
  loyalty.orders.applyShopOrderFilter({ state: shopOrderStateOptions[3] });
  loyalty.shop.createShopOrder({ id: "1", title: "Mug" }, "menu");
  // Reconnects while the order is still unanswered, so the app can't know whether it went through.
  backend.reconnect();
  const [doubt] = alertQueue.alerts;
  doubt?.actions.find(({ label }) => label === "LOYALTY_PROGRAM.DOUBT.ORDERS")?.onPressed?.();
  expect(loyalty.orders.filter).toEqual(defaultShopOrderFilter);
  expect(pages.opened).toMatchObject([
    { name: "LoyaltyMarketplacePage", arguments: { tab: "orders" } },
  ]);
  loyalty.dispose();
});

test("in 1,000 exchanges rounding refuses none, and all money is booked as it was shown", () => {
  const world = new World();
  const account = world.players.get("demo")!;
  // The commands are called directly, without a login, so the connection is given its player here.
  const connection = Object.assign(world.connect(), { player: account });
  const request = (command: string, params: JsonObject = {}) =>
    world.commands.get(command)!(params, connection) as JsonObject;
  const draw = world.random("exchanges");
  // Rounds down to two decimals: 123.456 becomes 12345 cents, then 123.45.
  const cents = (from: number, to: number) => Math.floor(draw.between(from, to) * 100) / 100;
  const currencies = ["EUR", "USD", "GBP"];
  const backend = new FakeBackend();
  const { player, loyalty } = openLoyalty(backend);
  const wrong: unknown[] = [];
  setCurrentUserId("1001");

  for (let round = 0; round < 1000; round += 1) {
    // Currencies repeat every 3 rounds and the largest exchanges every 4, so each currency also
    // meets the largest exchange.
    const currency = currencies[round % 3] ?? "";
    const points = cents(100, 6000);
    // In every fourth round, exchanges as many points as possible.
    const typed = round % 4 === 0 ? Math.min(points, 5000) : cents(100, Math.min(points, 5000));
    // The world's account and the app's player get the same balance, or the two sides would judge
    // different exchanges.
    account.change({ currency, loyalty_point: points });
    setCurrentCurrency(currency);
    player.load({ loyalty_point: points });
    // The info is loaded anew in each round, because the rate for the current currency is picked
    // when the answer is parsed.
    loyalty.info.load();
    backend.answer("GET_LOYALTY_INFO", request("get_loyalty_info"));
    // Empties the list of sent requests, so that the next `takeSent` starts with the exchange.
    backend.takeSent();

    const shown = loyalty.exchange.readOffer(String(typed)).money;
    loyalty.exchange.exchangePoints(String(typed));
    const [order] = backend.takeSent();
    try {
      const answer = request("bonus_exchange_points", order?.params);
      const booked = account.movements.at(-1)?.amount ?? 0;
      // A missing offer counts as wrong too, since `shown` is then undefined.
      if (!shown?.equals(booked)) wrong.push([currency, typed, shown, booked]);
      backend.answer("BONUS_EXCHANGE_POINTS", answer);
    } catch (refusal) {
      // A refusal is collected instead of ending the loop, so the final expectation lists all
      // failing rounds together.
      wrong.push([currency, points, typed, refusal]);
    }
    alertQueue.reset();
  }
  expect(wrong).toEqual([]);
  loyalty.dispose();
});

/**
 * 100 points bring 1 EUR, so 150 points bring 1.5.
 */
const info = {
  LoyaltyLastEarnedPoints: 250,
  LoyaltyMinExchangePoints: 100,
  LoyaltyMaxExchangePoints: 1000,
  LoyaltyRates: [{ CurrencyId: "EUR", ConversionRate: 100 }],
};

/** A player with 150.5 points, and the backend's loyalty info. */
function openWith(details: JsonObject) {
  // Must come before the answer below, since parsing picks the rate of the currency that is
  // current then.
  setCurrentCurrency("EUR");
  const backend = new FakeBackend();
  const { player, loyalty } = openLoyalty(backend);
  player.load({ loyalty_point: 150.5, loyalty_level_id: 2 });
  loyalty.info.load();
  backend.answer("GET_LOYALTY_INFO", { details });
  return { backend, player, loyalty };
}

test.each([
  ["what rounds up to more than there is goes down", "150.5", info, [150, 1.5, undefined]],
  ["more than there is", "151", info, [150, 1.5, "balance"]],
  ["less than the site takes", "99.99", info, [100, 1, "limits"]],
  ["no number", "", info, [0, 0, undefined]],
  ["no rate for the currency", "120", { ...info, LoyaltyRates: [] }, [120, undefined, undefined]],
  [
    "a rate of 0",
    "120",
    { ...info, LoyaltyRates: [{ CurrencyId: "EUR" }] },
    [120, undefined, undefined],
  ],
  ["no limits", "120", {}, [120, undefined, "limits"]],
])("an offer: %s", (_, typed, details, expected) => {
  const { loyalty } = openWith(details);
  const { points, money, problem } = loyalty.exchange.readOffer(typed);
  expect([points.toNumber(), money?.toNumber(), problem]).toEqual(expected);
  loyalty.dispose();
});

// The balance is 150.5 in each row, so a minimum of 151 is out of reach and one of 150 isn't. A
// maximum of 99 under a minimum of 100 leaves no valid amount.
test.each([
  ["an exchange without limits", { LoyaltyRates: [] }, "closed"],
  ["limits that no amount keeps", { ...info, LoyaltyMaxExchangePoints: 99 }, "closed"],
  ["fewer points than it takes", { ...info, LoyaltyMinExchangePoints: 151 }, "tooFew"],
  ["enough points", { ...info, LoyaltyMinExchangePoints: 150 }, undefined],
])("what keeps the player from exchanging: %s", (_, details, expected) => {
  const { loyalty } = openWith(details);
  expect(loyalty.exchange.hurdle).toBe(expected);
  loyalty.dispose();
});

test("the player has points without any level, and the next level is the one above", () => {
  // With the old version enabled, the controller takes the levels from the backend's info instead
  // of the site.
  setSiteConfigJson({
    features: { bonuses: { loyalty_program: { version: { old: { enabled: true } } } } },
  });
  const bare = openWith(info).loyalty;
  expect([bare.info.value?.lastEarnedPoints, bare.currentLevel]).toEqual([
    new Decimal(250),
    undefined,
  ]);
  bare.dispose();

  // Listed out of order, so that the next level has to be found by points: above 1000 comes 5000,
  // though it stands earlier in the list.
  const levels = [
    { Id: 1, Name: "bronze" },
    { Id: 3, Name: "VIP", MinPoint: 5000 },
    { Id: 2, Name: "PLATIN", MinPoint: 1000, MaxPoint: 5000 },
  ];
  const { loyalty, player } = openWith({ ...info, LoyaltyLevels: levels });
  expect([loyalty.currentLevel?.title, loyalty.nextLevel?.title]).toEqual([
    "LOYALTY_PROGRAM.LEVEL.PLATINUM",
    "LOYALTY_PROGRAM.LEVEL.VIP",
  ]);
  player.change({ loyalty_level_id: 3 });
  expect([loyalty.currentLevel?.medal, loyalty.nextLevel]).toEqual(["diamond", undefined]);
  // No level has the id 9, so the first one in the list stands in.
  player.change({ loyalty_level_id: 9 });
  expect(loyalty.currentLevel?.id).toBe(1);
  loyalty.dispose();
});

test("a refused request is retried every five seconds, for players alone", () => {
  const { backend, player, loyalty } = openWith(info);
  const stopWatching = loyalty.info.watch();
  // Drops the requests sent so far, so that only retries are counted.
  backend.takeSent();
  const countAsked = (ms: number) => {
    vi.advanceTimersByTime(ms);
    return backend.takeSent().length;
  };
  backend.refuse("GET_LOYALTY_INFO");
  // The elements are evaluated in order: nothing is sent by 4900 ms, one request by 5100 ms. The
  // status still reads "error", although that retry is loading.
  expect([countAsked(4900), countAsked(200), loyalty.infoStatus]).toEqual([0, 1, "error"]);
  backend.refuse("GET_LOYALTY_INFO");
  expect(countAsked(5000)).toBe(1);
  backend.refuse("GET_LOYALTY_INFO");
  player.forget();
  // Four pauses' worth of time passes without a request once the player is gone.
  expect([countAsked(20_000), loyalty.info.value]).toEqual([0, undefined]);
  stopWatching();
  loyalty.dispose();
});
