import type { ReactNode } from "react";
import type { CasinoGamePages } from "../catalog/CasinoGamePages";
import { GameGrid } from "./GameGrid";
import { useGameCells } from "./useGameCells";

interface Props {
  readonly pages: CasinoGamePages;
  /** Names the list, for the statistics. */
  readonly place: string;
  /** Scrolls away with the games. */
  readonly top?: ReactNode;
  /** Follows the top, and stays in sight when that is gone. */
  readonly bar?: ReactNode;
  readonly testID?: string;
}

/** A grid of casino games that grows before the player sees its end. */
export const CasinoGames = ({ pages, ...grid }: Props) => (
  <GameGrid {...grid} {...useGameCells(pages)} />
);
