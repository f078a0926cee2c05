import { useNotifier } from "@/core/state/useNotifier";
import type { CasinoGamePages } from "../../catalog/CasinoGamePages";
import type { CasinoSearchController } from "../CasinoSearchController";

/** Number of games found; `undefined` while the search runs. */
export function useFoundCount(search: CasinoSearchController): number | undefined {
  const games = useNotifier(search, ({ found, isSearching }) =>
    isSearching ? undefined : found?.games,
  );
  return useNotifier(games ?? search, () => games && countFound(games));
}

/**
 * Number of games found. The catalogue may count a game twice, so once all pages have loaded, the games
 * themselves are counted.
 */
export const countFound = ({ games, isComplete, total }: CasinoGamePages) =>
  isComplete ? games.length : Math.max(total, games.length);
