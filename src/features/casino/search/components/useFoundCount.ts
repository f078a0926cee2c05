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

/** Once all pages are loaded, their own count is better: the catalogue may count a game twice. */
export const countFound = ({ games, isComplete, total }: CasinoGamePages) =>
  isComplete ? games.length : Math.max(total, games.length);
