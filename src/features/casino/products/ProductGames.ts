import type { CasinoGame } from "@/core/content/CasinoGame";
import { HttpResource } from "@/core/http/HttpResource";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { fetchProductGames } from "./fetchProductGames";

/** A tab with the games of one provider. */
interface GamesTab {
  /** The provider's name in the catalogue; empty for the games of all. */
  readonly key: string;
  readonly title: string;
}

interface Product {
  readonly games: readonly CasinoGame[];
  /** One tab for each provider, in the order of their first games. */
  readonly tabs: readonly GamesTab[];
}

/** All games of a category that has a page of its own, with a tab for each provider. */
export abstract class ProductGames extends HttpResource<Product> {
  constructor(catalog: CasinoCatalog, category: number) {
    const fetch = async (signal: AbortSignal) => {
      const games = await fetchProductGames(catalog, { category }, signal);
      return { games, tabs: makeTabs(games) };
    };
    super(fetch, { games: [], tabs: [] }, `casino games of category ${category}`);
  }
}

/**
 * Creates one tab for each provider. Not every game has its provider's title, and some have no provider.
 */
function makeTabs(games: readonly CasinoGame[]): readonly GamesTab[] {
  const titles = new Map<string, string>();
  for (const { provider, providerTitle } of games) {
    if (provider !== "") titles.set(provider, titles.get(provider) || providerTitle);
  }
  return [...titles].map(([key, title]) => ({ key, title: title || key }));
}
