import type { DudType } from "@/core/config/couponTabs";
import type { EventModel } from "@/core/sport/EventModel";

/** The places that a runner can be picked for, with the keys of their names. */
export const racingPlaceTitles = {
  first: "RACING.FORECAST.DUD_TYPE.1_ST.TITLE",
  second: "RACING.FORECAST.DUD_TYPE.2_ND.TITLE",
  third: "RACING.FORECAST.DUD_TYPE.3_RD.TITLE",
  /** Among the first two or three, in any order. */
  any: "RACING.FORECAST.DUD_TYPE.ANY.TITLE",
} as const;

export type RacingPlace = keyof typeof racingPlaceTitles;

/** A bet on the first two of a race, or on the first three. */
export type RacingForecastKind = "forecast" | "tricast";

/**
 * The names under which the `RacingForecastController` of each kind is registered. Each has its own
 * picks.
 */
export const forecastProviders: Readonly<Record<RacingForecastKind, string>> = {
  forecast: "forecastProvider",
  tricast: "tricastProvider",
};

const placeCounts: Readonly<Record<RacingForecastKind, number>> = { forecast: 2, tricast: 3 };

/** The runners that the player has picked for each place. Each place but "any" takes one. */
export type PlaceSelections = ReadonlyMap<RacingPlace, readonly EventModel[]>;

export const emptyPlaceSelections = (kind: RacingForecastKind): PlaceSelections =>
  new Map(
    (["first", "second", "third", "any"] as const)
      .filter((place) => place !== "third" || kind === "tricast")
      .map((place) => [place, []]),
  );

/** Picks a runner for a place, or removes the pick. */
export function togglePlaceSelection(
  selections: PlaceSelections,
  runner: EventModel,
  place: RacingPlace,
): PlaceSelections {
  const isOther = ({ id }: EventModel) => id !== runner.id;
  const picked = selections.get(place) ?? [];
  if (!picked.every(isOther)) return new Map([...selections, [place, picked.filter(isOther)]]);
  return new Map(
    [...selections].map(([each, runners]) => {
      if (each === place) return [each, place === "any" ? [...runners, runner] : [runner]];
      // Picks for exact places and for "any" exclude each other.
      const isOver = each === "any" || place === "any";
      return [each, isOver ? [] : runners.filter(isOther)];
    }),
  );
}

export const hasRunner = (selections: PlaceSelections, place: RacingPlace, { id }: EventModel) =>
  selections.get(place)?.some((runner) => runner.id === id) ?? false;

export const listRunners = (selections: PlaceSelections): readonly EventModel[] => [
  ...new Set([...selections.values()].flat()),
];

const countAny = (selections: PlaceSelections) => selections.get("any")?.length ?? 0;

export function isForecastReady(selections: PlaceSelections, kind: RacingForecastKind): boolean {
  const inOrder = [...selections].filter(([place]) => place !== "any");
  return (
    countAny(selections) >= placeCounts[kind] || inOrder.every(([, runners]) => runners.length > 0)
  );
}

/**
 * The number of ways in which the picked runners can take the places. Each of them counts as one bet.
 */
export function forecastCombinationCount(
  selections: PlaceSelections,
  kind: RacingForecastKind,
): number {
  const runners = countAny(selections);
  const places = placeCounts[kind];
  if (runners < places) return 1;
  return Array.from({ length: places }, (_, place) => runners - place).reduce(
    (count, left) => count * left,
  );
}

export function forecastDudType(kind: RacingForecastKind, selections: PlaceSelections): DudType {
  const runners = countAny(selections);
  if (kind === "tricast") return runners < 3 ? "straightTricast" : "combinationTricast";
  if (runners > 2) return "combinationForecast";
  return runners === 2 ? "reverseForecast" : "straightForecast";
}
