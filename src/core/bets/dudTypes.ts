import type { DudType } from "../config/couponTabs";

interface DudTypeRules {
  /** The backend's code. */
  readonly code: number;
  /** A text key. */
  readonly title: string;
  /** The exact number of outcomes it takes; any number if `undefined`. */
  readonly required?: number;
  /** How many outcomes its smallest and its largest combinations hold. */
  readonly minSize?: number;
  readonly maxSize?: number;
}

const nameOf = (name: string) => `COUPON.DUD_TYPE_NAME.${name}`;
const raceOf = (name: string) => `SPORT.GAME.RACING.FORECAST.BETSLIP.${name}.TITLE`;

/** A bet on all combinations of `minSize` or more of its `required` outcomes. */
const fullCover = (code: number, name: string, required: number, minSize: number) => ({
  code,
  title: nameOf(name),
  required,
  minSize,
  maxSize: required,
});

/**
 * The rules of each kind of bet. Some share a code: the backend tells them apart by the number of
 * outcomes.
 */
export const dudTypes: Readonly<Record<DudType, DudTypeRules>> = {
  single: { code: 1, title: nameOf("SINGLE") },
  multiple: { code: 2, title: nameOf("MULTIPLE") },
  system: { code: 3, title: nameOf("SYSTEM") },
  double: fullCover(2, "DOUBLES", 2, 2),
  treble: fullCover(2, "TREBLES", 3, 3),
  singleFold: { code: 2, title: nameOf("FOLD"), minSize: 4 },
  fold: { code: 3, title: nameOf("FOLD"), minSize: 4 },
  chain: { code: 4, title: nameOf("CHAIN") },
  chainCollapsed: { code: 4, title: nameOf("CHAIN") },
  multipleDouble: { code: 3, title: nameOf("DOUBLES"), minSize: 2, maxSize: 2 },
  multipleTreble: { code: 3, title: nameOf("TREBLES"), minSize: 3, maxSize: 3 },
  lucky15: fullCover(14, "LUCKY_15", 4, 1),
  lucky31: fullCover(15, "LUCKY_31", 5, 1),
  lucky63: fullCover(16, "LUCKY_63", 6, 1),
  trixie: fullCover(5, "TRIXIE", 3, 2),
  yankee: fullCover(6, "YANKEE", 4, 2),
  superYankee: fullCover(8, "SUPER_YANKEE", 5, 2),
  goliath: fullCover(11, "GOLIATH", 8, 2),
  heinz: fullCover(9, "HEINZ", 6, 2),
  superHeinz: fullCover(10, "SUPER_HEINZ", 7, 2),
  patent: fullCover(12, "PATENT", 3, 1),
  straightForecast: { code: 40, title: raceOf("STRAIT_FORECAST") },
  reverseForecast: { code: 41, title: raceOf("REVERSE_FORECAST") },
  combinationForecast: { code: 42, title: raceOf("COMBINATION_FORECAST") },
  straightTricast: { code: 43, title: raceOf("STRAIGHT_TRICAST") },
  combinationTricast: { code: 44, title: raceOf("COMBINATION_TRICAST") },
  alphabet: { code: 17, title: nameOf("ALPHABET") },
  permedYankee: { code: 7, title: nameOf("PERMED_YANKEE") },
  permedPatent: { code: 13, title: nameOf("PERMED_PATENT") },
  dudBuilder: { code: 51, title: nameOf("INTERNAL_DUD_BUILDER") },
};

/** The first kind with this code, if there is one. */
export const findDudType = (code: number): DudType | undefined =>
  (Object.keys(dudTypes) as DudType[]).find((type) => dudTypes[type].code === code);

/**
 * Whether the bet is on the order in which runners finish. It's won or lost as a whole, so its runners
 * can't be added to the betslip one by one.
 */
export const isForecast = (code: number): boolean =>
  code >= dudTypes.straightForecast.code && code <= dudTypes.combinationTricast.code;
