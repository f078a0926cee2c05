/*
 * Checks how taps turn into forecast and tricast picks, and how the controller keeps those picks
 * for each race while runners withdraw, pages close and answers come late. The table test folds
 * taps through the plain functions and compares a text summary. The other tests drive a controller
 * on a fake backend: `follow` feeds in the race, `toggle` changes picks, and `placeDud` gets the
 * picks as the page showed them. Sent commands are then read back with `takeSent` and answered by
 * their `rid`.
 */
import { Decimal } from "decimal.js";
import { expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { type EventModel, emptyEvent } from "@/core/sport/EventModel";
import type { GameModel } from "@/core/sport/GameModel";
import { FakeBackend } from "~tests/FakeBackend";
import { faultTest } from "~tests/faultTest";
import { RacingForecastController } from "./RacingForecastController";
import {
  emptyPlaceSelections,
  forecastCombinationCount,
  forecastDudType,
  isForecastReady,
  type PlaceSelections,
  type RacingForecastKind,
  type RacingPlace,
  togglePlaceSelection,
} from "./racingForecast";

const runner = (id: number): EventModel => ({ ...emptyEvent, id, name: `Runner ${id}` });

type Tap = readonly [id: number, place: RacingPlace];

/**
 * Each tap works on the result of the one before, so the order in a row matters: "first" 1 and
 * then "any" 2 leaves only 2.
 */
const pickAll = (kind: RacingForecastKind, taps: readonly Tap[]): PlaceSelections =>
  taps.reduce(
    (picks, [id, place]) => togglePlaceSelection(picks, runner(id), place),
    emptyPlaceSelections(kind),
  );

// The third text of a row lists the filled places, followed by the bet if the picks are complete.
// Order counts in the combinations: three "any" runners give 3 × 2 = 6 forecasts, and four give 4
// × 3 × 2 = 24 tricasts. A named place holds one runner, and a runner one place, so moving runner
// 1 to "second" frees "first" for runner 2.
test.each<[RacingForecastKind, Tap[], string]>([
  ["forecast", [[1, "first"]], "first 1"],
  [
    "forecast",
    [
      [1, "first"],
      [2, "second"],
    ],
    "first 1, second 2: 1 straightForecast",
  ],
  [
    "forecast",
    [
      [1, "first"],
      [1, "second"],
      [2, "first"],
    ],
    "first 2, second 1: 1 straightForecast",
  ],
  [
    "forecast",
    [
      [1, "first"],
      [2, "first"],
    ],
    "first 2",
  ],
  [
    "forecast",
    [
      [1, "first"],
      [1, "first"],
    ],
    "",
  ],
  [
    "forecast",
    [
      [1, "any"],
      [2, "any"],
    ],
    "any 1 2: 2 reverseForecast",
  ],
  [
    "forecast",
    [
      [1, "any"],
      [2, "any"],
      [3, "any"],
    ],
    "any 1 2 3: 6 combinationForecast",
  ],
  [
    "forecast",
    [
      [1, "first"],
      [2, "any"],
    ],
    "any 2",
  ],
  [
    "forecast",
    [
      [1, "any"],
      [2, "any"],
      [3, "second"],
    ],
    "second 3",
  ],
  [
    "tricast",
    [
      [1, "first"],
      [2, "second"],
    ],
    "first 1, second 2",
  ],
  [
    "tricast",
    [
      [1, "first"],
      [2, "second"],
      [3, "third"],
    ],
    "first 1, second 2, third 3: 1 straightTricast",
  ],
  [
    "tricast",
    [
      [1, "any"],
      [2, "any"],
      [3, "any"],
      [4, "any"],
    ],
    "any 1 2 3 4: 24 combinationTricast",
  ],
])("a %s with the taps %j is %j", (kind, taps, expected) => {
  const picks = pickAll(kind, taps);
  // Places without runners are dropped, so taps that cancel each other give an empty text.
  const places = [...picks].flatMap(([place, runners]) =>
    runners.length > 0 ? [[place, ...runners.map(({ id }) => id)].join(" ")] : [],
  );
  const bet = `: ${forecastCombinationCount(picks, kind)} ${forecastDudType(kind, picks)}`;
  // A row without a bet part thus also asserts that the picks aren't ready.
  expect(places.join(", ") + (isForecastReady(picks, kind) ? bet : "")).toBe(expected);
});

/** A race with these runners; ids below 0 are withdrawn. */
const race = (...ids: number[]) => {
  // `race(1, -2, 3)` has runners 1, 2 and 3, with 2 marked as a non-runner.
  const events = ids.map((id) => ({ ...runner(Math.abs(id)), isNonRunner: id < 0 }));
  // No ids means a race without a market, which differs from one whose runners have withdrawn.
  const markets = ids.length > 0 ? [{ marketType: "Winner", displayKey: "", events }] : [];
  return { id: 7, markets, fields: { isBlocked: false } } as unknown as GameModel;
};

test("a race takes bets while its market is open and until it's off, and the player sees so on the way to the stake", () => {
  const forecast = new RacingForecastController(new FakeBackend(), "forecast");
  const rendered: boolean[] = [];
  // Reads the state inside the listener, so the list proves both the value and that each of the
  // four `follow` calls notified once.
  forecast.addListener(() => rendered.push(forecast.takesBets(7)));
  for (const market of [race(1, 2), race(), race(1, 2)]) forecast.follow(market);
  forecast.follow({ ...race(1, 2), fields: { isBlocked: true } } as GameModel);
  expect(rendered).toEqual([true, false, true, false]);
  forecast.dispose();
});

test("closing a second page of the same race doesn't clear the picks of the first", () => {
  const forecast = new RacingForecastController(new FakeBackend(), "forecast");
  // Each `enter` returns its own function for leaving, and the race's picks last until both have
  // been called.
  const [leaveFirst, leaveSecond] = [forecast.enter(7), forecast.enter(7)];
  forecast.follow(race(1, 2));
  forecast.toggle(7, runner(1), "first");
  const picks = forecast.find(7);
  leaveSecond();
  expect([forecast.takesBets(7), forecast.find(7)]).toEqual([true, picks]);
  leaveFirst();
  // After the last page has left, the place is still there, but with an empty list.
  expect([forecast.takesBets(7), forecast.find(7).get("first")]).toEqual([false, []]);
  forecast.dispose();
});

test("who is withdrawn is out of the bet, the player hears of it, and no tap bets on the rest", () => {
  const backend = new FakeBackend();
  const forecast = new RacingForecastController(backend, "forecast");
  for (const id of [1, 2, 3]) forecast.toggle(7, runner(id), "any");
  // Kept as the picks that an outdated page would still show when the player taps to bet.
  const rendered = forecast.find(7);
  forecast.follow(race(1, 2, 3));
  forecast.follow(race());
  // `toBe` compares identity: a race that loses its market for a while must leave the very same
  // picks object in place.
  expect(forecast.find(7)).toBe(rendered);
  forecast.follow(race(1, -2, 3));
  expect(
    forecast
      .find(7)
      .get("any")
      ?.map(({ id }) => id),
  ).toEqual([1, 3]);
  expect(toastQueue.toasts).toHaveLength(1);
  // These picks still hold runner 2, while the current ones are 1 and 3, so nothing may be sent.
  forecast.placeDud(7, rendered, new Decimal(6), 0);
  expect(backend.takeSent()).toEqual([]);
  forecast.placeDud(7, forecast.find(7), new Decimal(2), 1);
  expect(backend.takeSent()).toEqual([
    {
      command: "do_dud",
      params: {
        amount: 2,
        bets: [
          { event_id: 1, price: -1 },
          { event_id: 3, price: -1 },
        ],
        each_way: false,
        mode: 2,
        odd_type: 1,
        source: "betting",
        type: 41,
      },
      rid: "RACING_FORECAST_DO_DUD",
    },
  ]);
  forecast.dispose();
});

test("a runner withdrawn while a forecast is being placed makes no new bet of the rest", () => {
  const backend = new FakeBackend();
  const forecast = new RacingForecastController(backend, "forecast");
  const pickThree = () => {
    for (const id of [1, 2, 3]) forecast.toggle(7, runner(id), "any");
  };
  // Reads the picks at the moment of the call, so a call after the withdrawal passes two runners
  // instead of three.
  const place = () => forecast.placeDud(7, forecast.find(7), new Decimal(6), 0);
  pickThree();
  place();
  forecast.follow(race(1, -2, 3));
  backend.answer("RACING_FORECAST_DO_DUD", { result: "OK" });
  // The accepted bet was on three runners and only two were left, yet the answer clears them as
  // well.
  expect(forecast.find(7).get("any")).toEqual([]);

  // Works as a fresh start only because the picks are empty now: `pickThree` toggles, and would
  // otherwise remove runners.
  pickThree();
  place();
  backend.reconnect();
  // Drops what was sent up to here, so that the check below sees only what the second `place`
  // sends.
  backend.takeSent();
  forecast.follow(race(1, -2, 3));
  place();
  expect(backend.takeSent()).toEqual([]);
  expect(alertQueue.alerts.at(-1)?.title).toBe("COUPON.DOUBT.QUESTION");
  forecast.dispose();
});

test("whatever goes wrong, a forecast is placed once", () =>
  faultTest({
    command: "do_dud",
    start(backend, world) {
      const forecast = new RacingForecastController(backend, "forecast");
      const { races } = world.sport.racecourse;
      const { item, runners } = [...races].findLast(({ kind }) => kind === "horses")!;
      const [first, second] = runners.map(({ event }) => runner(event.id));
      forecast.toggle(item.id, first!, "first");
      forecast.toggle(item.id, second!, "second");
      // Taken once, so that repeated taps ask for the very same bet.
      const rendered = forecast.find(item.id);
      return {
        tap: () => forecast.placeDud(item.id, rendered, new Decimal(5), 0),
        isToldDone: () =>
          toastQueue.toasts.some(({ message }) => message === "COUPON.DUD_ACCEPTED"),
        dispose: () => forecast.dispose(),
      };
    },
    // Counts the bets that the simulated backend holds, whatever the player was told.
    countDone: (world) => world.players.get("demo")!.bets.size,
  }));

test("a late answer clears the picks that it answers, and no others", () => {
  vi.useFakeTimers();
  const backend = new FakeBackend();
  const forecast = new RacingForecastController(backend, "forecast");
  const pick = (gameId: number, ...ids: number[]) => {
    for (const id of ids) forecast.toggle(gameId, runner(id), "any");
  };
  const picked = (gameId: number) => forecast.find(gameId).get("any")?.length;
  const place = (gameId: number) => {
    forecast.placeDud(gameId, forecast.find(gameId), new Decimal(6), 0);
    // The answer stays out for 31 seconds, after which a bet on another race can still be sent.
    vi.advanceTimersByTime(31_000);
    // Gives `undefined` if nothing was sent.
    return backend.takeSent()[0]?.rid;
  };
  pick(7, 1, 2);
  const first = place(7)!;
  pick(8, 3, 4);
  const second = place(8)!;
  // The player is asked first whether to bet on this race once more.
  pick(7, 5);
  expect(place(7)).toBeUndefined();
  backend.answer(first, { result: "OK" });
  // Race 7 was bet on with runners 1 and 2 and has gained 5 since, so all three stay. Race 8 has
  // no answer yet and keeps its two.
  expect([picked(7), picked(8)]).toEqual([3, 2]);
  backend.answer(second, { result: "OK" });
  // Runners 3 and 4 are still exactly what was bet on, so this answer clears them.
  expect(picked(8)).toBe(0);
  forecast.dispose();
});
