import type { JsonMap } from "@/core/backend/protocol";
import { readText } from "@/core/sport/readValue";

/** What the racing feed tells of a race besides its prices. */
export interface RaceInfoModel {
  readonly title: string;
  readonly distanceText: string;
}

export const readRaceInfoModel = (map: JsonMap): RaceInfoModel => ({
  title: readText(map.title),
  distanceText: readText(map.distanceText),
});

/** Of a race that the feed doesn't know. */
export const emptyRaceInfo = readRaceInfoModel({});
