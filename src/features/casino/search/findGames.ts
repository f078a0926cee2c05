import type { CasinoGamesResult } from "@/core/content/cmsPagedResult";
import type { HttpQuery } from "@/core/http/HttpClient";
import type { CasinoLobby } from "@/core/navigation/pages";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { CasinoGamePages } from "../catalog/CasinoGamePages";

export interface SearchPlace {
  readonly lobbies: readonly CasinoLobby[];
  /** Keys in the catalogue; unset for all providers. */
  readonly providers?: readonly string[];
}

/**
 * A paged list of the games whose name contains the text: first those of the first lobby, then those of
 * the next.
 */
export function findGames(catalog: CasinoCatalog, place: SearchPlace, text: string) {
  const { lobbies, providers } = place;
  const query: HttpQuery = providers
    ? { provider: providers.join(","), name: text.toLowerCase() }
    : { name: text };
  const ask = (lobby: CasinoLobby, page: number, signal: AbortSignal) =>
    catalog.fetchSearchPage(lobby, page, query, signal);

  const first: CasinoGamesResult[] = [];
  let half = 0;
  let page = 1;
  return new CasinoGamePages(async (_, signal) => {
    // The first page of each lobby tells how many games it has, so the total needs all of them.
    for (const lobby of lobbies.slice(first.length)) first.push(await ask(lobby, 1, signal));
    const games = [];
    for (let isLast = true; isLast && half < lobbies.length; ) {
      const lobby = lobbies[half] as CasinoLobby;
      const found = (page === 1 && first[half]) || (await ask(lobby, page, signal));
      games.push(...found.games);
      isLast = found.games.length === 0 || page >= found.lastPage;
      half += isLast ? 1 : 0;
      page = isLast ? 1 : page + 1;
    }
    const total = first.reduce((sum, { total }) => sum + total, 0);
    return { games, total, currentPage: 0, lastPage: half < lobbies.length ? 1 : 0 };
  });
}
