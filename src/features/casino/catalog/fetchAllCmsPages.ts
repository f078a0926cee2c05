import type { Json } from "@/core/backend/protocol";
import type { CasinoGamesResult } from "@/core/content/cmsPagedResult";

/** Pages that are requested in parallel. */
const atOnce = 4;

/** Loads all pages of a list of games. Fails if one of them fails. */
export async function fetchAllCmsPages(
  fetchPage: (page: number) => Promise<CasinoGamesResult>,
  signal: AbortSignal,
): Promise<readonly Json[]> {
  const { games, lastPage } = await fetchPage(1);
  const all = [...games];
  let hasMore = games.length > 0;
  for (let page = 2; hasMore && page <= lastPage; page += atOnce) {
    signal.throwIfAborted();
    const count = Math.min(atOnce, lastPage - page + 1);
    const pages = await Promise.all(
      Array.from({ length: count }, (_, index) => fetchPage(page + index)),
    );
    for (const { games } of pages) {
      hasMore &&= games.length > 0;
      if (hasMore) all.push(...games);
    }
  }
  return all;
}
