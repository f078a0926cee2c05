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

/** The catalogue's view that holds a half; the slots are all that no view narrows. */
const views: Readonly<Record<CasinoLobby, number | undefined>> = { slots: undefined, live: 28 };

/** Asks the content service for casino games. Everything fails as `CmsClient.fetchCmsJson` does. */
export class CasinoCatalog {
  constructor(private readonly cms: CmsClient) {}

  /** The games that the query picks; all of that half without one. Nothing is asked for yet. */
  pages(kind: CasinoLobby, query: HttpQuery = {}): CasinoGamePages {
    return new CasinoGamePages((page, signal) =>
      this.fetchPage(cmsPageUrl(page, views[kind]), query, signal),
    );
  }

  /** One page of games at any address of the catalogue. */
  async fetchPage(url: string, query: HttpQuery, signal: AbortSignal): Promise<CasinoGamesResult> {
    return cmsPagedResult(await this.cms.fetchCmsJson(url, { ...imageQuery(), ...query }, signal));
  }

  /** One page of the games whose name holds the query's "name". */
  fetchSearchPage(kind: CasinoLobby, page: number, query: HttpQuery, signal: AbortSignal) {
    return this.fetchPage(`${cmsGamesUrl(views[kind])}/search/pages/${page}`, query, signal);
  }

  /** These games, as far as the catalogue still has them. */
  async fetchGamesByIds(ids: readonly string[], signal: AbortSignal): Promise<readonly Json[]> {
    if (ids.length === 0) return [];
    const query = { ...imageQuery(), ids: ids.join(",") };
    const found = await this.cms.fetchCmsJson(`${cmsGamesUrl()}/by-ids`, query, signal);
    if (!Array.isArray(found)) throw new TypeError("Casino games by their ids must be a list.");
    return found;
  }

  /** One game, by its id in the catalogue; nothing when it's gone or can't be read. */
  async fetchGame(id: string, signal: AbortSignal): Promise<CasinoGame | undefined> {
    const found = await this.fetchGameItem(id, signal);
    return found && parseCasinoGames([found])[0];
  }

  /** The same, as the catalogue writes it. */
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

  /** A list that comes whole, such as the categories or the providers of a half. */
  fetchList(kind: CasinoLobby, name: "categories" | "providers", signal: AbortSignal) {
    const view = views[kind];
    const path = view === undefined ? name : `views/${view}/${name}`;
    return this.cms.fetchCmsJson(`${cmsCasinoBaseUrl()}/${path}`, {}, signal);
  }
}

/** Every request for games says which pictures it wants. */
export const imageQuery = (): HttpQuery => ({
  use_modern_src: siteConfig().casino.modernImage ? 1 : 0,
});
