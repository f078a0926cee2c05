import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { CasinoGame } from "@/core/content/CasinoGame";
import type { CasinoGamesResult } from "@/core/content/cmsPagedResult";
import { parseCasinoGames } from "@/core/content/parseCasinoGame";
import { reportError } from "@/core/diagnostics/reportError";
import { HttpError } from "@/core/http/HttpError";
import { reconnects } from "@/core/http/reconnects";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { reuseEqualItems } from "@/core/state/reuseEqualItems";

/** Fetches one page of a list; the first is 1. */
export type FetchGamesPage = (page: number, signal: AbortSignal) => Promise<CasinoGamesResult>;

/** A list of casino games that grows page by page while the player scrolls. */
export class CasinoGamePages extends ChangeNotifier {
  /** Without duplicates, however often the catalogue sent a game. */
  games: readonly CasinoGame[] = [];
  /** Status of the last `loadMore`. `games` stay while it runs, and if it fails. */
  status: LoadStatus = "init";
  /** All pages are loaded. */
  isComplete = false;
  /** Number of games on all pages, loaded or not; 0 if unknown. */
  total = 0;

  /** The page to load next. */
  private next = 1;
  private isBusy = false;
  /** The list has been shown. */
  private isOpen = false;
  private firstRowSeen = 0;

  constructor(private readonly fetchPage: FetchGamesPage) {
    super();
  }

  /** Loads the first page, unless it's loaded or loading. After a failure it retries on reconnect. */
  readonly start = async () => {
    this.isOpen = true;
    if (this.status === "init") await this.loadMore();
  };

  /** Call it with the index of the first visible row. */
  readonly see = (_ids: readonly string[], firstRow: number) => {
    this.firstRowSeen = firstRow;
  };

  /** Loads the next page, unless a request is running. After a failure it retries the same page. */
  readonly loadMore = async () => {
    if (this.isComplete || this.isBusy) return;
    const retryWhenBack = reconnects.expect();
    this.status = "loading";
    this.notify();
    const result = await this.request(this.next);
    if (result === "cancelled") return;
    if (result) this.add(result);
    else this.own(retryWhenBack(this.retry), "request");
    this.status = result ? "loaded" : "error";
    this.notify();
  };

  /** A list that nobody has opened doesn't retry. */
  private readonly retry = () => {
    if (this.isOpen) this.loadMore();
  };

  /** Loads the list anew, unless the player has scrolled on. If a page has failed, loads that one. */
  readonly refresh = async () => {
    if (this.status !== "loaded") return this.loadMore();
    if (this.isBusy) return;
    const result = await this.request(1);
    if (result === "cancelled") return;
    const hasScrolledOn = this.next > 2 && this.firstRowSeen > 0;
    if (result && !hasScrolledOn) {
      this.next = 1;
      this.add(result);
    }
    // `FlashList` reports only once for each list that the player is near its end, perhaps just now.
    if (!this.isComplete) this.games = [...this.games];
    this.notify();
  };

  clear() {
    this.disposeOwned("request");
    this.games = [];
    this.status = "init";
    this.isComplete = false;
    this.total = 0;
    this.next = 1;
    this.notify();
  }

  private async request(page: number): Promise<CasinoGamesResult | "cancelled" | undefined> {
    const request = new AbortController();
    const dispose = this.own(() => {
      request.abort();
      this.isBusy = false;
    }, "request");
    this.isBusy = true;
    try {
      const result = await this.fetchPage(page, request.signal);
      return request.signal.aborted ? "cancelled" : result;
    } catch (error) {
      if (request.signal.aborted) return "cancelled";
      if (!(error instanceof HttpError)) reportError(error, "page of casino games");
      return undefined;
    } finally {
      dispose();
    }
  }

  /** The first page replaces what is there. */
  private add({ games: items, total, currentPage, lastPage }: CasinoGamesResult) {
    const isFirst = this.next === 1;
    const all = [...(isFirst ? [] : this.games), ...parseCasinoGames(items)];
    const games = [...new Map(all.map((game) => [game.id, game])).values()];
    this.games = isFirst ? reuseEqualItems(this.games, games) : games;
    this.next += 1;
    this.total = total;
    this.isComplete = items.length === 0 || currentPage >= lastPage;
  }
}
