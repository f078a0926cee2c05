import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { ProductGames } from "./ProductGames";

/** Virtual sports: simulated races and matches. */
export class VirtualSportsGamesController extends ProductGames {
  constructor(catalog: CasinoCatalog) {
    super(catalog, 35);
  }
}
