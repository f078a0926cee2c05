/*
 * Holds the pages of games for the providers last opened.
 */
import type { CasinoLobby } from "@/core/navigation/pages";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import type { CasinoGamePages } from "../catalog/CasinoGamePages";

/** All games of some providers in a lobby. */
export class ProviderGamesController extends ChangeNotifier {
  /**
   * Undefined until the first `open`; later calls replace it.
   */
  games?: CasinoGamePages;

  constructor(private readonly catalog: CasinoCatalog) {
    super();
  }

  open(lobby: CasinoLobby, providers: readonly string[]) {
    // Several providers go into one parameter: "a" and "b" are requested as "a,b".
    const games = this.catalog.pages(lobby, { provider: providers.join(",") });
    this.own(() => games.dispose(), "games");
    this.games = games;
    this.notify();
  }
}
