import { compareByOrder } from "./compareByOrder";
import type { EventModel } from "./EventModel";
import type { GameFields } from "./GameModel";
import type { MarketModel } from "./MarketModel";

type Outcomes = readonly EventModel[];

const horseRacingSports = new Set([31, 180, 153]);

export const isHorseRacingSport = ({ sport }: GameFields): boolean =>
  horseRacingSports.has(sport.id);

export const findWinnerMarket = (markets: readonly MarketModel[]): MarketModel | undefined =>
  markets.find(({ marketType, displayKey }) => isWinner(marketType) || isWinner(displayKey));

const isWinner = (kind: string) => kind.toLowerCase() === "winner";

/**
 * "Favourite" is no runner of its own: it stands for the one with the lowest price when the race starts.
 */
export const isFavouriteOutcome = ({ eventType }: EventModel): boolean => eventType === "favourite";

const byPrice = (a: EventModel, b: EventModel) => a.price - b.price || compareByOrder(a, b);

/** Sorts by `order`; in a race the runners by price, then the favourites, and non-runners last. */
export function sortMarketOutcomes(
  outcomes: Outcomes,
  isRace: boolean,
  withFavourites = true,
): Outcomes {
  const sorted = [...outcomes].sort(compareByOrder);
  if (!isRace) return sorted;
  const named = sorted.filter((outcome) => !isFavouriteOutcome(outcome));
  const favourites = sorted.filter(
    (outcome) => withFavourites && outcome.isStartingPriceEnabled && isFavouriteOutcome(outcome),
  );
  const runs = ({ isNonRunner }: EventModel) => !isNonRunner;
  const doesNotRun = ({ isNonRunner }: EventModel) => isNonRunner;
  return [
    ...named.filter(runs).sort(byPrice),
    ...favourites.filter(runs),
    ...favourites.filter(doesNotRun),
    ...named.filter(doesNotRun),
  ];
}

interface SortOptions {
  readonly withFavourites?: boolean;
  readonly dropUnpriced?: boolean;
  readonly count?: number;
}

/** The first few outcomes by price, or in their default order if one of them has no price. */
export function marketOutcomesSorted(
  { events }: MarketModel,
  isRace: boolean,
  { withFavourites = false, dropUnpriced = true, count = 3 }: SortOptions = {},
): Outcomes {
  const sorted = sortMarketOutcomes(events, isRace, withFavourites);
  if (sorted.some(({ price }) => price === 0)) return sorted.slice(0, count);
  const priced = dropUnpriced ? sorted.filter(({ price }) => price > 0) : sorted;
  return [...priced].sort(byPrice).slice(0, count);
}

/** Whether a boosted price applies before the game, during the game, or always. */
export type BoostKind = "liveAndPreMatch" | "liveOnly" | "preMatchOnly";

export interface BoostedSelection {
  readonly id: number;
  readonly kind: BoostKind;
}

export function isBoostedSelection(
  boostedByGame: ReadonlyMap<number, readonly BoostedSelection[]>,
  selectionId: number,
  gameId: number,
  isLive: boolean,
): boolean {
  const kind = boostedByGame.get(gameId)?.find(({ id }) => id === selectionId)?.kind;
  return kind === "liveAndPreMatch" || kind === (isLive ? "liveOnly" : "preMatchOnly");
}
