import type { Json, JsonObject } from "@/core/backend/protocol";
import { siteConfig } from "@/core/config/siteConfig";
import type { CasinoGame } from "@/core/content/CasinoGame";
import type { CmsClient } from "@/core/content/CmsClient";
import { type CasinoGamesResult, cmsPagedResult } from "@/core/content/cmsPagedResult";
import { cmsCasinoBaseUrl, cmsGamesUrl, cmsGameUrl, cmsPageUrl } from "@/core/content/cmsUrls";
import { parseCasinoGames } from "@/core/content/parseCasinoGame";
import type { HttpQuery } from "@/core/http/HttpClient";
import { HttpError } from "@/core/http/HttpError";
import type { CasinoLobby } from "@/core/navigation/pages";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { CasinoGamePages } from "./CasinoGamePages";

/**
 * Ids of the catalogue's views, each with the games of one lobby. Slots have none: requests without a
 * view return them.
 */
const views: Readonly<Record<CasinoLobby, number | undefined>> = { slots: undefined, live: 28 };

/** Fetches casino games from the content service. Errors are those of `CmsClient.fetchCmsJson`. */
export class CasinoCatalog {
  constructor(private readonly cms: CmsClient) {}

  /** The games of a lobby that match the query, or all of them. Sends no request yet. */
  pages(kind: CasinoLobby, query: HttpQuery = {}): CasinoGamePages {
    return new CasinoGamePages((page, signal) =>
      this.fetchPage(cmsPageUrl(page, views[kind]), query, signal),
    );
  }

  async fetchPage(url: string, query: HttpQuery, signal: AbortSignal): Promise<CasinoGamesResult> {
    return cmsPagedResult(await this.cms.fetchCmsJson(url, { ...imageQuery(), ...query }, signal));
  }

  /** One page of the games whose name holds the query's "name". */
  fetchSearchPage(kind: CasinoLobby, page: number, query: HttpQuery, signal: AbortSignal) {
    return this.fetchPage(`${cmsGamesUrl(views[kind])}/search/pages/${page}`, query, signal);
  }

  /** Fetches these games. Those that the catalogue no longer has are missing. */
  async fetchGamesByIds(ids: readonly string[], signal: AbortSignal): Promise<readonly Json[]> {
    if (ids.length === 0) return [];
    const query = { ...imageQuery(), ids: ids.join(",") };
    const found = await this.cms.fetchCmsJson(`${cmsGamesUrl()}/by-ids`, query, signal);
    if (!Array.isArray(found)) throw new TypeError("Casino games by their ids must be a list.");
    return found;
  }

  /** Fetches a game by its id in the catalogue; `undefined` if it's gone or can't be parsed. */
  async fetchGame(id: string, signal: AbortSignal): Promise<CasinoGame | undefined> {
    const found = await this.fetchGameItem(id, signal);
    return found && parseCasinoGames([found])[0];
  }

  /** The catalogue's unparsed record of a game; `undefined` if it's gone. */
  async fetchGameItem(id: string, signal: AbortSignal): Promise<JsonObject | undefined> {
    if (id === "") return undefined;
    try {
      const found = await this.cms.fetchCmsJson(cmsGameUrl(id), imageQuery(), signal);
      return isJsonObject(found) ? found : undefined;
    } catch (error) {
      if (error instanceof HttpError && error.status === 404) return undefined;
      throw error;
    }
  }

  /** A lobby's categories or providers, in a list without pages. */
  fetchList(kind: CasinoLobby, name: "categories" | "providers", signal: AbortSignal) {
    const view = views[kind];
    const path = view === undefined ? name : `views/${view}/${name}`;
    return this.cms.fetchCmsJson(`${cmsCasinoBaseUrl()}/${path}`, {}, signal);
  }
}

/** Query parameters of every request for games: whether to send modern images, as in `cmsImages`. */
export const imageQuery = (): HttpQuery => ({
  use_modern_src: siteConfig().casino.modernImage ? 1 : 0,
});
