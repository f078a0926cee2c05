import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { ProductGames } from "./ProductGames";

/** TV games: draws and dealers, live from a studio. */
export class TvGamesController extends ProductGames {
  constructor(catalog: CasinoCatalog) {
    super(catalog, 54);
  }
}
