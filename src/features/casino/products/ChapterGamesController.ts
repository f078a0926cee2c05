import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { ProductGames } from "./ProductGames";

/** The games of `GamesChapterPage`: casino games that aren't in the lobbies. */
export class ChapterGamesController extends ProductGames {
  constructor(catalog: CasinoCatalog) {
    super(catalog, 36);
  }
}
