import type { JsonObject } from "@/core/backend/protocol";
import { readBoolean, readNumber, readText } from "./readValue";

export interface SportModel {
  readonly id: number;
  readonly order: number;
  readonly name: string;
  /** In snake_case, as in "ice_hockey". */
  readonly alias: string;
  /** How many games it has. */
  readonly count: number;
}

export interface RegionModel {
  readonly id: number;
  readonly order: number;
  readonly name: string;
  readonly alias: string;
}

export interface CompetitionModel {
  readonly id: number;
  readonly order: number;
  readonly name: string;
  /** Best odds guaranteed. */
  readonly bog: boolean;
  readonly isCloudAvailable: boolean;
}

export const readSportModel = (map: JsonObject, id: number): SportModel => ({
  id,
  order: readNumber(map.order),
  name: readText(map.name),
  alias: snakeCaseAlias(readText(map.alias)),
  count: readNumber(map.count),
});

export const readRegionModel = (map: JsonObject, id: number): RegionModel => ({
  id,
  order: readNumber(map.order),
  name: readText(map.name),
  alias: readText(map.alias),
});

export const readCompetitionModel = (map: JsonObject, id: number): CompetitionModel => ({
  id,
  order: readNumber(map.order),
  name: readText(map.name),
  bog: readBoolean(map.bog),
  isCloudAvailable: readBoolean(map.cloud_available),
});

/** "IceHockey" becomes "ice_hockey", "Formula1" "formula_1". */
export const snakeCaseAlias = (alias: string) =>
  alias.replace(/(?!^)[^a-z_]/g, (sign) => `_${sign}`).toLowerCase();
