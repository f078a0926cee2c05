/*
 * Checks one page of an answer and reads its counters, but leaves the games unparsed.
 */
import type { Json } from "@/core/backend/protocol";
import { isJsonObject } from "../parsing/isJsonObject";
import { asInteger } from "../parsing/singleValues";

/** One page of a long list of the catalogue. */
export interface CasinoGamesResult {
  readonly games: readonly Json[];
  /** Number of games on all pages. */
  readonly total: number;
  /**
   * 0 where the answer has no readable number, as for the other counters.
   */
  readonly currentPage: number;
  readonly lastPage: number;
}

/**
 * Throws unless `data` is a list. For page numbers, camelCase wins over snake_case.
 */
export function cmsPagedResult(answer: unknown): CasinoGamesResult {
  if (!isJsonObject(answer)) throw new TypeError("CMS casino page must be an object");
  if (!Array.isArray(answer.data)) throw new TypeError("CMS casino page data must be a list");
  return {
    games: answer.data,
    total: asInteger(answer.total) ?? 0,
    currentPage: asInteger(answer.currentPage ?? answer.current_page) ?? 0,
    lastPage: asInteger(answer.lastPage ?? answer.last_page) ?? 0,
  };
}
