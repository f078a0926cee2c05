import type { CmsClient } from "@/core/content/CmsClient";
import type { CasinoGamesResult } from "@/core/content/cmsPagedResult";
import { cmsCasinoBaseUrl } from "@/core/content/cmsUrls";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";

/** Fetches what the content service knows of tournaments. */
export class TournamentRepository {
  constructor(
    private readonly cms: CmsClient,
    private readonly catalog: CasinoCatalog,
  ) {}

  /** One page of the games that count for a tournament; the first is 1. */
  fetchTournamentGames(id: number, page: number, signal: AbortSignal): Promise<CasinoGamesResult> {
    const url = `${cmsCasinoBaseUrl()}/tournaments/${id}/games/pages/${page}`;
    return this.catalog.fetchPage(url, {}, signal);
  }

  /** Returns which of these tournaments the casino offers. */
  async fetchAvailableTournamentIds(
    ids: readonly number[],
    signal: AbortSignal,
  ): Promise<readonly number[]> {
    if (ids.length === 0) return [];
    const url = `${cmsCasinoBaseUrl()}/tournaments/available`;
    const found = await this.cms.fetchCmsJson(url, { ids: ids.join(",") }, signal);
    if (found === null || found === undefined) return [];
    if (!Array.isArray(found)) throw new TypeError("CMS available tournaments must be a list");
    const offered = found.map(Number);
    if (!offered.every(Number.isInteger)) throw new TypeError("CMS tournaments must have ids");
    return offered;
  }
}
