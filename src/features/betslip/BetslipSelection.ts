import { Decimal } from "decimal.js";
import type { EventTypeEnum } from "@/core/sport/EventModel";
import type { EachWayTerms } from "@/core/sport/MarketModel";

/** What the slip shows of a tapped outcome until the backend has sent its data. */
type KnownTexts = Pick<
  BetslipSelection,
  "name" | "marketName" | "team1Name" | "team2Name" | "startTime" | "sportId"
>;

/** What the page knows of an outcome whose price was tapped. */
export interface TappedOutcome extends KnownTexts {
  readonly eventId: number;
  readonly gameId: number;
  readonly marketId?: number;
  /** As shown when it was tapped. */
  readonly price: number;
  /** "regular" when left out. */
  readonly eventType?: EventTypeEnum;
  /** Where the player picked it, for analytics: "favorite" for starred games, for example. */
  readonly source?: string;
  /** The app had recommended it. */
  readonly isRecommended?: boolean;
  /** For the bet builder, which loads it if the page doesn't know it. */
  readonly typeId?: number;
  readonly homeValue?: number;
  readonly awayValue?: number;
}

/** One outcome that the player picked. Immutable: a change creates a new object. */
export interface BetslipSelection {
  /** Unique for each pick: an outcome that was removed and picked again has another one. */
  readonly pickId: number;
  readonly eventId: number;
  readonly gameId: number;
  readonly marketId?: number;
  readonly eventType: EventTypeEnum;
  /** The price that the player has accepted: at first the one that was tapped. */
  readonly price?: Decimal;
  /** The current price, once the backend's data have arrived. */
  readonly newPrice?: Decimal;
  /** Whether the backend's data have arrived. */
  readonly isLoaded: boolean;
  /** The outcome takes no bets: it's suspended, blocked, or no longer offered. */
  readonly broken: boolean;
  /**
   * Whether it can't be combined with the other outcomes of a card. Only set on that card's copy of the
   * selection.
   */
  readonly hasConflict: boolean;
  /** The outcome can't be part of a multiple: it can only be bet on alone. */
  readonly chainingNotAllowed: boolean;
  /** Two outcomes of one game can be combined if both have an express id and these differ. */
  readonly expressId?: number;
  readonly sportId?: number;
  readonly competitionId?: number;
  readonly isLive?: boolean;
  readonly ewAllowed?: boolean;
  readonly spEnabled?: boolean;
  /** The horse or greyhound has been withdrawn from its race. */
  readonly isNonRunner?: boolean;
  readonly eachWayTerms?: EachWayTerms;
  readonly teamIds: readonly number[];
  /** The team that this outcome is about, if it's about one. */
  readonly targetTeamId?: number;
  /** When the game starts, in epoch seconds. */
  readonly startTime?: number;
  readonly source?: string;
  readonly isRecommended?: boolean;

  // These three identify the outcome to the bet builder.
  readonly typeId?: number;
  readonly homeValue?: number;
  readonly awayValue?: number;

  // Texts as the backend sends them, with placeholders for the teams. `selectionTexts.ts` formats them
  // for the player.
  readonly name?: string;
  readonly base?: number;
  readonly marketName?: string;
  readonly team1Name?: string;
  readonly team2Name?: string;
}

export function createSelection({ price, ...tapped }: TappedOutcome): BetslipSelection {
  const { eventType = "regular" } = tapped;
  return {
    ...tapped,
    pickId: 0,
    eventType,
    price: eventType === "regular" && price > 0 ? new Decimal(price) : undefined,
    isLoaded: false,
    broken: false,
    hasConflict: false,
    chainingNotAllowed: false,
    teamIds: [],
  };
}

/** Whether the bet is on the starting price, which is only known when the race starts. */
export const hasStartingPrice = ({ eventType }: BetslipSelection): boolean =>
  eventType === "startingPrice" || eventType === "favourite";

/** The current price; `undefined` for a starting price, which isn't known yet. */
export const selectionOdds = (selection: BetslipSelection): Decimal | undefined =>
  hasStartingPrice(selection) ? undefined : (selection.newPrice ?? selection.price);
