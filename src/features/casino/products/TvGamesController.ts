import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { ProductGames } from "./ProductGames";

/** Live draws and dealers from a studio, to bet on. */
export class TvGamesController extends ProductGames {
  constructor(catalog: CasinoCatalog) {
    super(catalog, 54);
  }
}
