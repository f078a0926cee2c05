import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { CasinoGame } from "@/core/content/CasinoGame";
import { log } from "@/core/diagnostics/log";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { fetchProductGames } from "./fetchProductGames";

/** The games of one maker. */
interface GamesTab {
  /** The maker's name in the catalogue; empty for the games of all. */
  readonly key: string;
  readonly title: string;
}

/** All games of a category that has a page of its own, by their makers. */
export abstract class ProductGames extends ChangeNotifier {
  /** They stay while they are asked for anew, and if that fails. */
  games: readonly CasinoGame[] = [];
  /** In the order of the games. */
  tabs: readonly GamesTab[] = [];
  status: LoadStatus = "init";

  constructor(
    private readonly catalog: CasinoCatalog,
    private readonly category: number,
  ) {
    super();
  }

  readonly load = async () => {
    const request = new AbortController();
    const { signal } = request;
    this.own(() => request.abort(), "request");
    this.setStatus("loading");
    try {
      const games = await fetchProductGames(this.catalog, { category: this.category }, signal);
      if (signal.aborted) return;
      this.games = games;
      this.tabs = makeTabs(this.games);
      this.setStatus("loaded");
    } catch (error) {
      if (signal.aborted) return;
      log("casino", `The games of category ${this.category} didn't load: ${error}`);
      this.setStatus("error");
    }
  };

  private setStatus(status: LoadStatus) {
    this.status = status;
    this.notify();
  }
}

const makeTabs = (games: readonly CasinoGame[]): readonly GamesTab[] => {
  const titles = new Map(games.map(({ provider, providerTitle }) => [provider, providerTitle]));
  return [...titles].map(([key, title]) => ({ key, title }));
};
