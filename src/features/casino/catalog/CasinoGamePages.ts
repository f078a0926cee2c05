import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { CasinoGame } from "@/core/content/CasinoGame";
import type { CasinoGamesResult } from "@/core/content/cmsPagedResult";
import { parseCasinoGames } from "@/core/content/parseCasinoGame";
import { reportError } from "@/core/diagnostics/reportError";
import { HttpError } from "@/core/http/HttpError";
import { reconnects } from "@/core/http/reconnects";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { isSameList } from "@/core/state/isSameList";

/** Games on a full page of the catalogue. */
const pageSize = 24;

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
  /** Aborts the running request. There's never more than one. */
  private cancel?: Disposer;
  /**
   * The player has scrolled near the end while a request was running. `FlashList` reports that only
   * once, so `refresh` loads more afterwards.
   */
  private isMoreWanted = false;
  /** The list has been shown. */
  private isOpen = false;

  constructor(private readonly fetchPage: FetchGamesPage) {
    super();
  }

  /** Loads the first page, unless it's loaded or loading. After a failure it retries on reconnect. */
  readonly start = async () => {
    this.isOpen = true;
    if (this.status === "init") await this.loadMore();
  };

  /** Loads the next page, unless a request is running. After a failure it retries the same page. */
  readonly loadMore = async () => {
    this.isMoreWanted = true;
    if (this.isComplete || this.cancel) return;
    this.isMoreWanted = false;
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

  /**
   * Reloads the first page, where new games appear, and keeps the games of the other pages. If a page
   * has failed to load, loads that one instead.
   */
  readonly refresh = async () => {
    if (this.status !== "loaded") return this.loadMore();
    if (this.cancel) return;
    const result = await this.request(1);
    if (result === "cancelled") return;
    if (result) {
      this.renew(result);
      this.notify();
    }
    if (this.isMoreWanted) await this.loadMore();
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
      this.cancel = undefined;
    }, "request");
    this.cancel = dispose;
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

  private add(result: CasinoGamesResult) {
    const { games: items, total, currentPage, lastPage } = result;
    this.games = joinGames(this.games, parseCasinoGames(items));
    this.next = pageAfter(this.next, result);
    this.total = total;
    this.isComplete = items.length === 0 || currentPage >= lastPage;
  }

  private renew(result: CasinoGamesResult) {
    const { games: items, total, lastPage } = result;
    const isWhole = lastPage <= 1;
    const known = new Map(this.games.map((game) => [game.id, game]));
    const first = parseCasinoGames(items).map((game) => {
      const old = known.get(game.id);
      return old && JSON.stringify(old) === JSON.stringify(game) ? old : game;
    });
    const games = joinGames(first, isWhole ? [] : this.games);
    const second = pageAfter(1, result);
    this.next = isWhole ? second : Math.max(second, this.next);
    this.total = total;
    this.isComplete = isWhole || this.next > lastPage;
    if (!isSameList(games, this.games)) this.games = games;
  }
}

/** A last page that isn't full is loaded again next time: it may have grown. */
const pageAfter = (page: number, { games, lastPage }: CasinoGamesResult) =>
  page >= lastPage && games.length < pageSize ? page : page + 1;

function joinGames(games: readonly CasinoGame[], more: readonly CasinoGame[]) {
  const all = new Map(games.map((game) => [game.id, game]));
  for (const game of more) if (!all.has(game.id)) all.set(game.id, game);
  return [...all.values()];
}
