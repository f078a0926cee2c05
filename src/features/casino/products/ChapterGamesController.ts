import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { ProductGames } from "./ProductGames";

/** Small games for in between. */
export class ChapterGamesController extends ProductGames {
  constructor(catalog: CasinoCatalog) {
    super(catalog, 36);
  }
}
