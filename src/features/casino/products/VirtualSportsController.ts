import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { CasinoGame } from "@/core/content/CasinoGame";
import { log } from "@/core/diagnostics/log";
import type { HttpQuery } from "@/core/http/HttpClient";
import type { VirtualSportsProvider } from "@/core/navigation/pages";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { virtualSportsKey } from "../game/buildVirtualSportsLaunchUrl";
import { fetchProductGames } from "./fetchProductGames";

/** The site's editors and the catalogue call some makers differently. */
const catalogKeys: Readonly<Record<string, string>> = {
  virtual_sports_flg: "flg",
  virtual_sports_lig: "lpg",
  virtual_sport_ds: "dsv",
};

/** This maker has other games, too. */
const mixedMaker = "lpg";
const virtualSportsCategory = 35;

/** A whole site in place of a game: the catalogue doesn't know it. */
const site: CasinoGame = {
  id: virtualSportsKey,
  externalId: virtualSportsKey,
  categories: [],
  provider: "",
  providerTitle: "",
  name: "",
  image: "",
  extraCategoryId: "live_casino_other",
  badges: [],
  dudLimits: [],
};

/** Virtual sports of some makers, and the one game of them that the player sees. */
export class VirtualSportsController extends ChangeNotifier {
  selectedProvider?: VirtualSportsProvider;
  /** Those of that maker. */
  games: readonly CasinoGame[] = [];
  selectedGame?: CasinoGame;
  status: LoadStatus = "init";

  constructor(private readonly catalog: CasinoCatalog) {
    super();
  }

  readonly selectProvider = async (provider: VirtualSportsProvider) => {
    const request = new AbortController();
    this.own(() => request.abort(), "request");
    this.selectedProvider = provider;
    this.show([], "loading");
    try {
      const games = await this.fetchGames(provider, request.signal);
      if (!request.signal.aborted) this.show(games, "loaded");
    } catch (error) {
      if (request.signal.aborted) return;
      log("casino", `Virtual sports didn't load: ${error}`);
      this.show([], "error");
    }
  };

  readonly selectGame = (game: CasinoGame) => {
    this.selectedGame = game;
    this.notify();
  };

  readonly reload = () => {
    if (this.selectedProvider) this.selectProvider(this.selectedProvider);
  };

  private async fetchGames({ kind, key }: VirtualSportsProvider, signal: AbortSignal) {
    if (key === virtualSportsKey) return [site];
    const provider = Object.hasOwn(catalogKeys, key) ? (catalogKeys[key] ?? key) : key;
    if (kind !== "product") {
      const game = await this.catalog.fetchGame(provider, signal);
      return game ? [game] : [];
    }
    const query: HttpQuery =
      provider === mixedMaker ? { provider, category: virtualSportsCategory } : { provider };
    return fetchProductGames(this.catalog, query, signal);
  }

  private show(games: readonly CasinoGame[], status: LoadStatus) {
    this.games = games;
    this.selectedGame = games[0];
    this.status = status;
    this.notify();
  }
}
