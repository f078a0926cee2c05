import type { JsonObject } from "@/core/backend/protocol";
import { asBoolean } from "../parsing/singleValues";
import { type GameLiveData, readGameLiveData } from "./GameLiveData";
import type { MarketModel } from "./MarketModel";
import { buildMarketGroups, groupMarkets, type MarketGroupModel } from "./marketGroups";
import { readBoolean, readNumber, readObject, readOptional, readText } from "./readValue";
import type { CompetitionModel, RegionModel, SportModel } from "./treeModels";

const cricket = 19;

/** What the backend says of the running game, in words and numbers for people. */
export interface GameInfoModel {
  readonly currentGameState: string;
  readonly currentGameTime: string;
  readonly score1: string;
  readonly score2: string;
  readonly addInfo: string;
  /** The race's own state; only races have one. */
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

/** Where a game stands in the tree. */
export type GamePlace = Pick<GameFields, "sport" | "region" | "competition">;

/**
 * A game with its markets. Price changes replace it, but not `fields`: what shows teams and scores
 * reads those and stays as it is. Groups are made when a game page asks for them; lists never do.
 */
export class GameModel {
  private groups: readonly MarketGroupModel[] | undefined;
  private byGroup: ReadonlyMap<string, readonly MarketModel[]> | undefined;

  constructor(
    readonly fields: GameFields,
    /** In their order. */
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

  /** Each tab's markets, those of one kind merged and laid out in rows, by the tab's name. */
  get marketsByGroup(): ReadonlyMap<string, readonly MarketModel[]> {
    this.byGroup ??= groupMarkets(this.markets, this.marketGroups);
    return this.byGroup;
  }
}

export function readGameFields(found: JsonObject, id: number, place: GamePlace): GameFields {
  const map = snakeCaseKeys(found);
  const info = readGameInfo(readObject(map.info));
  const liveData = readGameLiveData(found);
  const raceInfo = readObject(map.game_info);
  const firstSet = liveData.setScores[0];
  const score =
    place.sport.id === cricket
      ? [firstSet?.team1 ?? "0", firstSet?.team2 ?? "0"]
      : [info.score1, info.score2];
  return {
    id,
    matchId: readNumber(map.match_id),
    percentage: readNumber(map.percentage),
    startTs: readNumber(map.start_ts),
    type: readNumber(map.type),
    team1Id: readNumber(map.team1_id),
    team2Id: readNumber(map.team2_id),
    team1Name: readText(map.team1_name),
    team2Name: readText(map.team2_name),
    marketsCount: readNumber(map.markets_count),
    sportcastId: readNumber(map.sportcast_id),
    isStatAvailable: readBoolean(map.is_stat_available),
    isBlocked: asBoolean(map.is_blocked ?? false) ?? true,
    isLive: asBoolean(map.is_live) ?? false,
    favoriteOrder: readNumber(map.favorite_order, -2),
    textInfo: readOptional(map.text_info, readText),
    addInfoName: readText(map.add_info_name),
    marketName: readOptional(map.market_name, readText),
    eventName: readOptional(map.event_name, readText),
    isForecastAvailable: readBoolean(raceInfo.IsForecastAvailable),
    isTricastAvailable: readBoolean(raceInfo.IsTricastAvailable),
    info,
    liveData,
    score1: score[0] ?? "",
    score2: score[1] ?? "",
    ...place,
  };
}

function readGameInfo(map: JsonObject): GameInfoModel {
  return {
    currentGameState: readText(map.current_game_state),
    currentGameTime: readText(map.current_game_time),
    score1: readText(map.score1),
    score2: readText(map.score2),
    addInfo: readText(map.add_info),
    raceStatus: readOptional(map.horse_xml, (found) => readText(readObject(found).Status)),
  };
}

const upperCase = /[A-Z]/;

/** Some answers write team1Name, others team1_name. */
export function snakeCaseKeys(map: JsonObject): JsonObject {
  if (!Object.keys(map).some((key) => upperCase.test(key))) return map;
  return Object.fromEntries(Object.entries(map).map(([key, value]) => [snakeCase(key), value]));
}

const snakeCase = (key: string) =>
  key.includes("_") ? key : key.replace(/([a-z0-9])([A-Z])/g, "$1_$2").toLowerCase();
