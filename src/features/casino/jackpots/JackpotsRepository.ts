import type { CasinoGamesResult } from "@/core/content/cmsPagedResult";
import { cmsCasinoBaseUrl } from "@/core/content/cmsUrls";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { fetchAllCmsPages } from "../catalog/fetchAllCmsPages";

const nothing: CasinoGamesResult = { games: [], total: 0, currentPage: 1, lastPage: 1 };

/** The games of one jackpot. The list and the search share its cached pages. */
export class JackpotsRepository {
  private readonly pages = new Map<number, Promise<CasinoGamesResult>>();
  private readonly requests = new AbortController();

  constructor(
    private readonly catalog: CasinoCatalog,
    /** The catalogue's key for the jackpot's games; empty if it has none. */
    private readonly key: string,
  ) {}

  readonly fetchPage = (page: number): Promise<CasinoGamesResult> => {
    if (this.key === "") return Promise.resolve(nothing);
    const known = this.pages.get(page);
    if (known) return known;
    const url = `${cmsCasinoBaseUrl()}/jackpots/${encodeURIComponent(this.key)}/games/pages/${page}`;
    const asked = this.catalog.fetchPage(url, {}, this.requests.signal);
    this.pages.set(page, asked);
    // A failed page isn't cached: the next call tries again.
    asked.catch(() => this.pages.delete(page));
    return asked;
  };

  /** The games whose name holds the text, in the catalogue's order. */
  async search(text: string, signal: AbortSignal): Promise<CasinoGamesResult> {
    const wanted = text.toLowerCase();
    const games = (await fetchAllCmsPages(this.fetchPage, signal)).filter(
      (game) =>
        isJsonObject(game) &&
        typeof game.name === "string" &&
        game.name.toLowerCase().includes(wanted),
    );
    return { ...nothing, games, total: games.length };
  }

  cancelRequests() {
    this.requests.abort();
  }
}
