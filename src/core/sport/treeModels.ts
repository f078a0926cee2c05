import type { JsonObject } from "@/core/backend/protocol";
import { readBoolean, readNumber, readText } from "./readValue";

export interface SportModel {
  readonly id: number;
  readonly order: number;
  readonly name: string;
  /** In snake_case, as in "ice_hockey". */
  readonly alias: string;
  /** The number of its games. */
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
  /**
   * "Best odds guaranteed": a bet is paid at the starting price if that's higher than the price taken.
   */
  readonly bog: boolean;
  readonly isCloudAvailable: boolean;
}

export const readSportModel = (raw: JsonObject, id: number): SportModel => ({
  id,
  order: readNumber(raw.order),
  name: readText(raw.name),
  alias: snakeCaseAlias(readText(raw.alias)),
  count: readNumber(raw.count),
});

export const readRegionModel = (raw: JsonObject, id: number): RegionModel => ({
  id,
  order: readNumber(raw.order),
  name: readText(raw.name),
  alias: readText(raw.alias),
});

export const readCompetitionModel = (raw: JsonObject, id: number): CompetitionModel => ({
  id,
  order: readNumber(raw.order),
  name: readText(raw.name),
  bog: readBoolean(raw.bog),
  isCloudAvailable: readBoolean(raw.cloud_available),
});

/** "IceHockey" becomes "ice_hockey", "Formula1" "formula_1". */
export const snakeCaseAlias = (alias: string) =>
  alias.replace(/(?!^)[^a-z_]/g, (sign) => `_${sign}`).toLowerCase();
