import type { CasinoGame } from "@/core/content/CasinoGame";
import { HttpResource } from "@/core/http/HttpResource";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";

/** Finds the game for a link that has only its id in the catalogue. */
export class CasinoGameFinder extends ChangeNotifier {
  /** `undefined` once loaded: the game is gone. */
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
