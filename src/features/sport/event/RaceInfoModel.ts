import type { JsonObject } from "@/core/backend/protocol";
import { isWebAddress } from "@/core/links/isWebAddress";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { objectsOf } from "@/core/parsing/listOf";
import { toNumber, toText } from "@/core/parsing/singleValues";
import type { EventModel } from "@/core/sport/EventModel";

/** A race card from the racing feed, without prices. */
export interface RaceInfoModel {
  readonly title: string;
  readonly distanceText: string;
  /** From the winner's down, in the player's currency. */
  readonly prizes: readonly number[];
  readonly runners: readonly RaceRunnerModel[];
}

export interface RaceRunnerModel {
  readonly name: string;
  /** The number on the runner's back; for greyhounds, the number of the trap. */
  readonly runnerNum: number;
  readonly age: number;
  /** 0 for a runner that has never raced. */
  readonly lastRunDays: number;
  readonly weightStones: number;
  readonly weightPounds: number;
  /** The runner's places in its last races: "2-1431". */
  readonly formFigures: string;
  /** Short marks such as "CD": it has won on this course, over this distance. */
  readonly raceHistoryStat: readonly string[];
  readonly jockeyInfo: RaceJockeyModel | undefined;
  readonly trainerName: string;
}

export interface RaceJockeyModel {
  readonly name: string;
  /** URL of a picture of the jockey's jacket, or empty. */
  readonly coloursFilename: string;
  /**
   * The weight allowance: the pounds that the runner carries less because its jockey is inexperienced.
   */
  readonly allowancePounds: number;
}

/** Unreadable values are read as missing, without losing the others. */
export const readRaceInfoModel = (raw: JsonObject): RaceInfoModel => ({
  title: toText(raw.title),
  distanceText: toText(raw.distanceText),
  prizes: objectsOf(raw.prizes).map(({ amount }) => toNumber(amount)),
  runners: objectsOf(raw.selections).map(readRunner),
});

/** For races that the feed doesn't have. */
export const emptyRaceInfo: RaceInfoModel = {
  title: "",
  distanceText: "",
  prizes: [],
  runners: [],
};

const readRunner = (raw: JsonObject): RaceRunnerModel => ({
  name: toText(raw.name),
  runnerNum: toNumber(raw.runnerNum),
  age: toNumber(raw.age),
  lastRunDays: toNumber(raw.lastRunDays),
  weightStones: toNumber(raw.weightStones),
  weightPounds: toNumber(raw.weightPounds),
  formFigures: toText(raw.formFigures),
  raceHistoryStat: objectsOf(raw.raceHistoryStat).flatMap(({ type }) => toText(type) || []),
  jockeyInfo: isJsonObject(raw.jockeyInfo) ? readJockey(raw.jockeyInfo) : undefined,
  trainerName: isJsonObject(raw.trainerInfo) ? toText(raw.trainerInfo.name) : "",
});

function readJockey(raw: JsonObject): RaceJockeyModel {
  const picture = toText(raw.coloursFilename);
  return {
    name: toText(raw.name),
    coloursFilename: isWebAddress(picture) ? picture : "",
    allowancePounds: toNumber(raw.allowancePounds),
  };
}

/** The race card's entry for an outcome. */
export function runnerForOutcome(
  race: RaceInfoModel | undefined,
  { name }: EventModel,
): RaceRunnerModel | undefined {
  const wanted = name.toLowerCase();
  return race?.runners.find((runner) => runner.name.toLowerCase() === wanted);
}

/** The feed may not have the names for upcoming races yet: then the number identifies the runner. */
export const runnerForUpcomingOutcome = (race: RaceInfoModel | undefined, outcome: EventModel) =>
  runnerForOutcome(race, outcome) ??
  race?.runners.find(({ runnerNum }) => runnerNum > 0 && runnerNum === outcome.originalOrder);
