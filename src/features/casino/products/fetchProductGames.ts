import type { CasinoGame } from "@/core/content/CasinoGame";
import { cmsPageUrl } from "@/core/content/cmsUrls";
import { parseCasinoGames } from "@/core/content/parseCasinoGame";
import type { HttpQuery } from "@/core/http/HttpClient";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { fetchAllCmsPages } from "../catalog/fetchAllCmsPages";

/**
 * Loads all games of a product, without duplicates: if the catalogue changes in the meantime, two pages
 * may have the same game.
 */
export async function fetchProductGames(
  catalog: CasinoCatalog,
  query: HttpQuery,
  signal: AbortSignal,
): Promise<readonly CasinoGame[]> {
  const items = await fetchAllCmsPages(
    (page) => catalog.fetchPage(cmsPageUrl(page), query, signal),
    signal,
  );
  return [...new Map(parseCasinoGames(items).map((game) => [game.id, game])).values()];
}
