import type { CasinoGame } from "@/core/content/CasinoGame";
import { HttpResource } from "@/core/http/HttpResource";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";

/** Looks up the game that a link names by its id in the catalogue. */
export class CasinoGameFinder extends ChangeNotifier {
  /** None, once loaded: it's gone. */
  readonly game: HttpResource<CasinoGame | undefined>;
  private catalogId = "";

  constructor(catalog: Pick<CasinoCatalog, "fetchGame">) {
    super();
    const fetch = (signal: AbortSignal) => catalog.fetchGame(this.catalogId, signal);
    this.game = new HttpResource(fetch, undefined, "casino game");
    this.include(this.game);
  }

  find(catalogId: string) {
    this.catalogId = catalogId;
    return this.game.load();
  }
}
