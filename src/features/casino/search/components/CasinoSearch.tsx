/*
 * Chooses between three views from `found` and `isSearching`: the children when neither is set, a
 * skeleton while a search runs without a result, else the found games under their caption.
 */
import type { ReactNode } from "react";
import { useNotifier } from "@/core/state/useNotifier";
import { SearchedText } from "@/ui_kit/text/SearchedText";
import { CasinoGames } from "../../components/CasinoGames";
import { GamesSkeleton } from "../../components/useGameCells";
import type { CasinoSearchController } from "../CasinoSearchController";
import { SearchCaption } from "./SearchCaption";

interface Props {
  readonly search: CasinoSearchController;
  /** The list's name in analytics. */
  readonly place: string;
  /** Scrolls away with the games. */
  readonly top?: ReactNode;
  /** Shown while there's no text to search for. */
  readonly children: ReactNode;
}

/** The results of the player's search. */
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
  // If a search runs while `found` still holds a result, this is skipped: those games stay on
  // screen and just the caption changes.
  if (!found) {
    return (
      <>
        {head}
        <GamesSkeleton rows={6} />
      </>
    );
  }
  // The key makes React mount a new list for another text, so no component state carries over.
  return (
    <SearchedText value={found.text}>
      <CasinoGames key={found.text} pages={found.games} place={place} top={head} />
    </SearchedText>
  );
}
