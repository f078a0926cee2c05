import type { JsonObject } from "@/core/backend/protocol";
import { asBoolean } from "../parsing/singleValues";
import { type GameLiveData, readGameLiveData } from "./GameLiveData";
import type { MarketModel } from "./MarketModel";
import { buildMarketGroups, groupMarkets, type MarketGroupModel } from "./marketGroups";
import { readBoolean, readNumber, readObject, readOptional, readText } from "./readValue";
import type { CompetitionModel, RegionModel, SportModel } from "./treeModels";

const cricket = 19;

/** The state of a running game, as the backend words it for players. */
export interface GameInfoModel {
  readonly currentGameState: string;
  readonly currentGameTime: string;
  readonly score1: string;
  readonly score2: string;
  readonly addInfo: string;
  /** The state of a race; `undefined` for other games. */
  readonly raceStatus: string | undefined;
}

/** A game's own fields, and those of the sport, region and competition around it. */
export interface GameFields {
  readonly id: number;
  readonly matchId: number;
  readonly percentage: number;
  readonly startTs: number;
  readonly type: number;
  readonly team1Id: number;
  readonly team2Id: number;
  readonly team1Name: string;
  readonly team2Name: string;
  readonly marketsCount: number;
  readonly sportcastId: number;
  readonly isStatAvailable: boolean;
  readonly isBlocked: boolean;
  readonly isLive: boolean;
  readonly favoriteOrder: number;
  readonly textInfo: string | undefined;
  readonly addInfoName: string;
  readonly marketName: string | undefined;
  readonly eventName: string | undefined;
  readonly isForecastAvailable: boolean;
  readonly isTricastAvailable: boolean;
  readonly info: GameInfoModel;
  readonly liveData: GameLiveData;
  readonly score1: string;
  readonly score2: string;

  readonly sport: SportModel;
  readonly region: RegionModel;
  readonly competition: CompetitionModel;
}

/** The sport, region and competition above a game in the sport tree. */
export type GamePlace = Pick<GameFields, "sport" | "region" | "competition">;

/**
 * A game with its markets. A price change makes a new `GameModel` with the same `fields`, so views that
 * show teams and scores don't re-render. Market groups are computed lazily, for the game page only.
 */
export class GameModel {
  private groups: readonly MarketGroupModel[] | undefined;
  private byGroup: ReadonlyMap<string, readonly MarketModel[]> | undefined;

  constructor(
    readonly fields: GameFields,
    /** Sorted by their `order`. */
    readonly markets: readonly MarketModel[],
  ) {}

  get id() {
    return this.fields.id;
  }

  /** The tabs of the game page. */
  get marketGroups(): readonly MarketGroupModel[] {
    this.groups ??= buildMarketGroups(this.markets);
    return this.groups;
  }

  /** Each tab's markets, by the tab's name. Markets of one type are merged and laid out in rows. */
  get marketsByGroup(): ReadonlyMap<string, readonly MarketModel[]> {
    this.byGroup ??= groupMarkets(this.markets, this.marketGroups);
    return this.byGroup;
  }
}

export function readGameFields(raw: JsonObject, id: number, place: GamePlace): GameFields {
  const fields = snakeCaseKeys(raw);
  const info = readGameInfo(readObject(fields.info));
  const liveData = readGameLiveData(raw);
  const raceInfo = readObject(fields.game_info);
  const firstSet = liveData.setScores[0];
  const score =
    place.sport.id === cricket
      ? [firstSet?.team1 ?? "0", firstSet?.team2 ?? "0"]
      : [info.score1, info.score2];
  return {
    id,
    matchId: readNumber(fields.match_id),
    percentage: readNumber(fields.percentage),
    startTs: readNumber(fields.start_ts),
    type: readNumber(fields.type),
    team1Id: readNumber(fields.team1_id),
    team2Id: readNumber(fields.team2_id),
    team1Name: readText(fields.team1_name),
    team2Name: readText(fields.team2_name),
    marketsCount: readNumber(fields.markets_count),
    sportcastId: readNumber(fields.sportcast_id),
    isStatAvailable: readBoolean(fields.is_stat_available),
    isBlocked: asBoolean(fields.is_blocked ?? false) ?? true,
    isLive: asBoolean(fields.is_live) ?? false,
    favoriteOrder: readNumber(fields.favorite_order, -2),
    textInfo: readOptional(fields.text_info, readText),
    addInfoName: readText(fields.add_info_name),
    marketName: readOptional(fields.market_name, readText),
    eventName: readOptional(fields.event_name, readText),
    isForecastAvailable: readBoolean(raceInfo.IsForecastAvailable),
    isTricastAvailable: readBoolean(raceInfo.IsTricastAvailable),
    info,
    liveData,
    score1: score[0] ?? "",
    score2: score[1] ?? "",
    ...place,
  };
}

function readGameInfo(fields: JsonObject): GameInfoModel {
  return {
    currentGameState: readText(fields.current_game_state),
    currentGameTime: readText(fields.current_game_time),
    score1: readText(fields.score1),
    score2: readText(fields.score2),
    addInfo: readText(fields.add_info),
    raceStatus: readOptional(fields.horse_xml, (raw) => readText(readObject(raw).Status)),
  };
}

const upperCase = /[A-Z]/;

/** Some answers have "team1Name", others "team1_name". */
export function snakeCaseKeys(raw: JsonObject): JsonObject {
  if (!Object.keys(raw).some((key) => upperCase.test(key))) return raw;
  return Object.fromEntries(Object.entries(raw).map(([key, value]) => [snakeCase(key), value]));
}

const snakeCase = (key: string) =>
  key.includes("_") ? key : key.replace(/([a-z0-9])([A-Z])/g, "$1_$2").toLowerCase();
