import type { CasinoGame } from "@/core/content/CasinoGame";
import type { HttpQuery } from "@/core/http/HttpClient";
import { HttpResource } from "@/core/http/HttpResource";
import type { VirtualSportsProvider } from "@/core/navigation/pages";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { virtualSportsKey } from "../game/buildVirtualSportsLaunchUrl";
import { fetchProductGames } from "./fetchProductGames";

/** The catalogue's keys of providers that have another key in the CMS. */
const catalogKeys: Readonly<Record<string, string>> = {
  virtual_sports_flg: "flg",
  virtual_sports_lig: "lpg",
  virtual_sport_ds: "dsv",
};

/** A provider that also has games other than virtual sports. */
const mixedMaker = "lpg";
const virtualSportsCategory = 35;

/** Stands in the list of games for the whole site of virtual sports, which isn't in the catalogue. */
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

/** Virtual sports of some providers, and the game that the player has open. */
export class VirtualSportsController extends ChangeNotifier {
  selectedProvider?: VirtualSportsProvider;
  /** The games of the selected provider. */
  readonly games: HttpResource<readonly CasinoGame[]>;
  private chosenGame?: CasinoGame;

  constructor(private readonly catalog: CasinoCatalog) {
    super();
    const fetch = (signal: AbortSignal) => this.fetchGames(signal);
    this.games = new HttpResource<readonly CasinoGame[]>(fetch, [], "virtual sports");
    this.include(this.games);
  }

  /** The game that the player has selected, or else the provider's first. */
  get selectedGame(): CasinoGame | undefined {
    return this.chosenGame ?? this.games.value[0];
  }

  readonly selectProvider = (provider: VirtualSportsProvider) => {
    this.selectedProvider = provider;
    this.chosenGame = undefined;
    this.games.clear();
    return this.games.load();
  };

  readonly selectGame = (game: CasinoGame) => {
    this.chosenGame = game;
    this.notify();
  };

  readonly reload = () => {
    if (this.selectedProvider) this.selectProvider(this.selectedProvider);
  };

  private async fetchGames(signal: AbortSignal) {
    const { kind, key = "" } = this.selectedProvider ?? {};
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
}
