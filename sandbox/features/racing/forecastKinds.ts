/** A bet on the first two or three of a race. */
export interface ForecastKind {
  readonly flag: "IsForecastAvailable" | "IsTricastAvailable";
  /** How many places are told. */
  readonly places: number;
  /** Each order of its runners is a bet of its own; else the one that they are named in. */
  readonly isAnyOrder: boolean;
}

const forecast = { flag: "IsForecastAvailable", places: 2 } as const;
const tricast = { flag: "IsTricastAvailable", places: 3 } as const;

/** By the code of the kind of bet. */
export const forecastKinds: Readonly<Record<number, ForecastKind>> = {
  40: { ...forecast, isAnyOrder: false },
  41: { ...forecast, isAnyOrder: true },
  42: { ...forecast, isAnyOrder: true },
  43: { ...tricast, isAnyOrder: false },
  44: { ...tricast, isAnyOrder: true },
};

/** How many bets so many runners make. */
export const countOrders = ({ places, isAnyOrder }: ForecastKind, runners: number): number =>
  isAnyOrder
    ? Array.from({ length: places }, (_, place) => runners - place).reduce((a, b) => a * b)
    : 1;

const placeNames = ["1st", "2nd", "3rd"];

/** What is bet on a runner, by its turn in the order. */
export const namePlace = ({ isAnyOrder }: ForecastKind, turn: number): string =>
  isAnyOrder ? "Any order" : (placeNames[turn] ?? "");
