import type { Json } from "@/core/backend/protocol";
import type { CasinoGamesResult } from "@/core/content/cmsPagedResult";

/** So many pages are asked for at a time. */
const atOnce = 4;

/** All games of a list, which the catalogue gives page by page. One page that fails fails them all. */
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
