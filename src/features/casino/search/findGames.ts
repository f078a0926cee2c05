import type { CasinoGamesResult } from "@/core/content/cmsPagedResult";
import type { HttpQuery } from "@/core/http/HttpClient";
import type { CasinoLobby } from "@/core/navigation/pages";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { CasinoGamePages } from "../catalog/CasinoGamePages";

/** Where to look. */
export interface SearchPlace {
  readonly lobbies: readonly CasinoLobby[];
  /** By their names in the catalogue; all of them without any. */
  readonly providers?: readonly string[];
}

/** The games whose name holds the text: all of the first half, then those of the next. */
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
    // Only together do they tell how many games there are.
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
