import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { ProductGames } from "./ProductGames";

/** Draws and dealers of a studio, on which players bet. */
export class TvGamesController extends ProductGames {
  constructor(catalog: CasinoCatalog) {
    super(catalog, 54);
  }
}
