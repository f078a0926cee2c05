/*
 * Merges the answer for one outcome into its selection. The tree is walked down from sport to
 * event, and each level that is found overwrites its own fields, while a missing level leaves
 * those of the selection as they were. Whether the outcome can still be bet on is decided last,
 * from the event, the game and the price together.
 */
import { Decimal } from "decimal.js";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { asBoolean, asInteger } from "@/core/parsing/singleValues";
import { type EventModel, readEventModel } from "@/core/sport/EventModel";
import { readMarketModel } from "@/core/sport/MarketModel";
import { readNumber, readOptional, readText } from "@/core/sport/readValue";
import type { BetslipSelection } from "../BetslipSelection";

/**
 * The selection with the data of its subscription. An outcome that is no longer offered is missing
 * there: it keeps its names, so that the player sees what it was.
 */
export function readEventTree(tree: JsonObject, selection: BetslipSelection): BetslipSelection {
  // Once a level is missing, all levels below it are undefined too, so an empty tree changes
  // nothing but `isLoaded` and `broken`.
  const sport = findOnly(tree.sport);
  const competition = findOnly(sport?.competition);
  const game = findOnly(competition?.game);
  const market = findOnly(game?.market);
  const found = findOnly(market?.event);
  const event = found && readEventModel(found, selection.eventId, placeOf(selection));
  return {
    ...selection,
    ...(sport && { sportId: readNumber(sport.id) }),
    ...(competition && { competitionId: readNumber(competition.id) }),
    ...(game && readGame(game)),
    ...(market && readMarket(market)),
    ...(event && readOutcome(event, selection)),
    ...(game && event && { targetTeamId: findTeam(game, event.type) }),
    isLoaded: true,
    broken: !event || !game || isBlocked(game) || !hasPrice(event, selection),
  };
}

/** The data are about one outcome, so each level holds one item. */
const findOnly = (level: Json | undefined): JsonObject | undefined =>
  Object.values(isJsonObject(level) ? level : {}).find(isJsonObject);

/**
 * The tree holds one market, so its order is a constant.
 */
const placeOf = ({ gameId, marketId = 0 }: BetslipSelection) => ({
  gameId,
  marketId,
  marketOrder: 0,
});

function readGame(game: JsonObject) {
  // Without this field the key is left out below, so that the spread keeps the selection's former
  // value. A 1 gives true, a 3 gives false.
  const shortest = readOptional(game.express_min_len, readNumber);
  return {
    team1Name: readOptional(game.team1_name, readText),
    team2Name: readOptional(game.team2_name, readText),
    teamIds: [game.team1_id, game.team2_id].flatMap((id) => asInteger(id) ?? []),
    isLive: asBoolean(game.is_live) ?? false,
    startTime: readOptional(game.start_ts, readNumber),
    ...(shortest !== undefined && { chainingNotAllowed: shortest === 1 }),
  };
}

function readMarket(raw: JsonObject) {
  const { name: marketName, expressId, eachWayTerms } = readMarketModel(raw, 0, []);
  return { marketName, expressId, eachWayTerms };
}

function readOutcome(event: EventModel, { eventType, price, newPrice }: BetslipSelection) {
  // A suspended outcome keeps its last price: with 2.1 known and 0 received, `now` is still 2.1.
  // The first price, once set, is never replaced here, and a starting price outcome gets none.
  const now = event.price > 0 ? new Decimal(event.price) : newPrice;
  return {
    name: event.name,
    base: event.base,
    ewAllowed: event.isEachWayAllowed,
    spEnabled: event.isStartingPriceEnabled,
    isNonRunner: event.isNonRunner,
    // An equal price stays the same object, so that nothing is recalculated.
    newPrice: newPrice && now?.eq(newPrice) ? newPrice : now,
    price: price ?? (eventType === "regular" ? now : undefined),
  };
}

/**
 * Only outcomes of type "P1" or "P2" stand for a team; others have no target.
 */
function findTeam(game: JsonObject, type: string): number | undefined {
  if (type !== "P1" && type !== "P2") return undefined;
  return readOptional(type === "P1" ? game.team1_id : game.team2_id, readNumber);
}

/**
 * A missing value means not blocked, but one that can't be read as a boolean counts as blocked.
 */
const isBlocked = ({ is_blocked: raw }: JsonObject) => asBoolean(raw ?? false) ?? true;

/** A price of 0 means suspended, except for starting prices. */
const hasPrice = (event: EventModel, { eventType }: BetslipSelection) =>
  eventType === "regular" ? event.price > 0 : event.isStartingPriceEnabled;
