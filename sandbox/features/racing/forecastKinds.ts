/** A bet on the first two or three of a race. */
export interface ForecastKind {
  readonly flag: "IsForecastAvailable" | "IsTricastAvailable";
  /** How many places are predicted. */
  readonly places: number;
  /** Whether the bet covers every order of its runners, or only the one given. */
  readonly isAnyOrder: boolean;
}

const forecast = { flag: "IsForecastAvailable", places: 2 } as const;
const tricast = { flag: "IsTricastAvailable", places: 3 } as const;

/** By the code of the bet's type. */
export const forecastKinds: Readonly<Record<number, ForecastKind>> = {
  40: { ...forecast, isAnyOrder: false },
  41: { ...forecast, isAnyOrder: true },
  42: { ...forecast, isAnyOrder: true },
  43: { ...tricast, isAnyOrder: false },
  44: { ...tricast, isAnyOrder: true },
};

/** How many finishing orders the bet covers. The stake is split among them. */
export const countOrders = ({ places, isAnyOrder }: ForecastKind, runners: number): number =>
  isAnyOrder
    ? Array.from({ length: places }, (_, place) => runners - place).reduce((a, b) => a * b)
    : 1;

const placeNames = ["1st", "2nd", "3rd"];

/** The place predicted for a runner, by its index in the bet. */
export const namePlace = ({ isAnyOrder }: ForecastKind, turn: number): string =>
  isAnyOrder ? "Any order" : (placeNames[turn] ?? "");
