import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { CasinoGame } from "@/core/content/CasinoGame";
import type { CasinoGamesResult } from "@/core/content/cmsPagedResult";
import { parseCasinoGames } from "@/core/content/parseCasinoGame";
import { log } from "@/core/diagnostics/log";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { End } from "@/core/state/End";

/** So many games has a full page of the catalogue. */
const pageSize = 24;

/** Fetches one page of a list; the first is 1. */
export type FetchGamesPage = (page: number, signal: AbortSignal) => Promise<CasinoGamesResult>;

/** A list of casino games that grows page by page while the player scrolls. */
export class CasinoGamePages extends ChangeNotifier {
  /** Each once, however often the catalogue sent it. */
  games: readonly CasinoGame[] = [];
  /** Of the last request: what is there stays there while it runs, and if it fails. */
  status: LoadStatus = "init";
  /** No page is left to ask for. */
  isComplete = false;
  /** As many as the catalogue has of them, loaded or not. */
  total = 0;

  /** All that came, also what was there already or couldn't be read: it tells the next page. */
  private received = 0;
  private cancel?: End;

  constructor(private readonly fetchPage: FetchGamesPage) {
    super();
  }

  /** The first page, unless it is there or on its way. */
  readonly start = () => {
    if (this.status === "init") this.loadMore();
  };

  /** The next page, unless one is on its way already. After a failure it's asked for again. */
  readonly loadMore = async () => {
    if (this.isComplete || this.status === "loading") return;
    const request = new AbortController();
    this.cancel = this.own(() => request.abort());
    this.status = "loading";
    this.notify();
    try {
      const page = Math.floor(this.received / pageSize) + 1;
      const result = await this.fetchPage(page, request.signal);
      if (request.signal.aborted) return;
      this.add(result);
      this.status = "loaded";
    } catch (error) {
      if (request.signal.aborted) return;
      log("casino", `A page of games didn't load: ${error}`);
      this.status = "error";
    }
    this.cancel();
    this.notify();
  };

  /** Begins anew, with nothing. */
  clear() {
    this.cancel?.();
    this.games = [];
    this.status = "init";
    this.isComplete = false;
    this.total = 0;
    this.received = 0;
    this.notify();
  }

  private add({ games: items, total, currentPage, lastPage }: CasinoGamesResult) {
    const known = new Set(this.games.map(({ id }) => id));
    const news = parseCasinoGames(items).filter(({ id }) => {
      const isNew = !known.has(id);
      known.add(id);
      return isNew;
    });
    this.games = [...this.games, ...news];
    this.received += items.length;
    this.total = total;
    this.isComplete = items.length === 0 || currentPage >= lastPage || this.received >= total;
  }
}
