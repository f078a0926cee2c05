import type { ReactNode } from "react";
import type { CasinoGamePages } from "../catalog/CasinoGamePages";
import { GameGrid } from "./GameGrid";
import { useGameCells } from "./useGameCells";

interface Props {
  readonly pages: CasinoGamePages;
  /** The list's name in analytics. */
  readonly place: string;
  /** Scrolls away with the games. */
  readonly top?: ReactNode;
  /** Below `top`, and sticky once that has scrolled away. */
  readonly bar?: ReactNode;
  readonly testID?: string;
}

/** A grid of casino games that loads more before the player reaches its end. */
export const CasinoGames = ({ pages, ...grid }: Props) => (
  <GameGrid {...grid} {...useGameCells(pages)} />
);
