import { siteConfig } from "@/core/config/siteConfig";
import type { CmsClient } from "@/core/content/CmsClient";
import { type CasinoGamesResult, cmsPagedResult } from "@/core/content/cmsPagedResult";
import { cmsCasinoBaseUrl, cmsPageUrl } from "@/core/content/cmsUrls";
import type { HttpQuery } from "@/core/http/HttpClient";
import type { CasinoLobby } from "@/core/navigation/pages";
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
