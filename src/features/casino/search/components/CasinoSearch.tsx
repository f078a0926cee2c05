import type { ReactNode } from "react";
import { useNotifier } from "@/core/state/useNotifier";
import { SearchedText } from "@/ui_kit/text/SearchedText";
import { CasinoGames } from "../../components/CasinoGames";
import { GamesSkeleton } from "../../components/useGameCells";
import type { CasinoSearchController } from "../CasinoSearchController";
import { SearchCaption } from "./SearchCaption";

interface Props {
  readonly search: CasinoSearchController;
  /** Names the list, for the statistics. */
  readonly place: string;
  /** Scrolls away with the games. */
  readonly top?: ReactNode;
  /** What stands there while nothing is searched for. */
  readonly children: ReactNode;
}

/** The casino games that the player searches for. */
export function CasinoSearch({ search, place, top, children }: Props) {
  const found = useNotifier(search, ({ found }) => found);
  const isSearching = useNotifier(search, ({ isSearching }) => isSearching);
  if (!found && !isSearching) return children;
  const head = (
    <>
      {top}
      <SearchCaption found={found} isSearching={isSearching} />
    </>
  );
  if (!found) {
    return (
      <>
        {head}
        <GamesSkeleton rows={6} />
      </>
    );
  }
  return (
    <SearchedText value={found.text}>
      <CasinoGames key={found.text} pages={found.games} place={place} top={head} />
    </SearchedText>
  );
}
