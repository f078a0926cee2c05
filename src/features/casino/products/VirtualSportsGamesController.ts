import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { ProductGames } from "./ProductGames";

/** Races and matches that nobody runs. */
export class VirtualSportsGamesController extends ProductGames {
  constructor(catalog: CasinoCatalog) {
    super(catalog, 35);
  }
}
