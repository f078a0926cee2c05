import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { CasinoGamePages } from "../catalog/CasinoGamePages";
import { JackpotsRepository } from "./JackpotsRepository";

/** Fewer letters would find nearly everything. */
const minLetters = 3;

const typingPause = 200;

const nothing: Disposer = () => undefined;

/** The games that feed the jackpot on the screen, and the search among them. */
export class JackpotGamesController extends ChangeNotifier {
  /** All games, or the search results. */
  shown: CasinoGamePages;
  /** The search text, exactly as the player typed it. */
  searchQuery = "";

  private key = "";
  private repository: JackpotsRepository;
  private all: CasinoGamePages;
  /** A search has loaded all games of the jackpot, so the next one needs no request. */
  private hasSearched = false;

  constructor(private readonly catalog: CasinoCatalog) {
    super();
    this.repository = new JackpotsRepository(catalog, "");
    this.all = new CasinoGamePages(this.repository.fetchPage);
    this.shown = this.all;
  }

  get isSearching() {
    return this.shown !== this.all;
  }

  /** Shows the games with this key, and cancels the requests for the former jackpot. */
  readonly selectJackpot = (key: string) => {
    if (key === this.key) return;
    this.key = key;
    const repository = new JackpotsRepository(this.catalog, key);
    const all = new CasinoGamePages(repository.fetchPage);
    this.own(() => {
      repository.cancelRequests();
      all.dispose();
    }, "jackpot");
    this.repository = repository;
    this.all = all;
    this.hasSearched = false;
    this.search("");
  };

  /** Call it on each change of the text: it's debounced. Too short a text shows all games. */
  readonly search = (typed: string) => {
    this.searchQuery = typed;
    const text = typed.trim();
    const isEnough = text.length >= minLetters;
    this.own(isEnough ? after(typingPause, () => this.find(text)) : nothing, "typing");
    if (!isEnough) this.show(this.all);
    this.notify();
  };

  private async find(text: string) {
    const { repository } = this;
    const found = new CasinoGamePages((_, signal) => repository.search(text, signal));
    this.own(() => found.dispose(), "search");
    const search = found.start();
    // The former results stay until the new ones have loaded. Only the first search shows that it's
    // loading.
    if (this.hasSearched) await search;
    if (found.isDisposed) return;
    this.show(found);
    this.notify();
    await search;
    if (!found.isDisposed) this.hasSearched = found.status === "loaded";
  }

  private show(pages: CasinoGamePages) {
    if (pages === this.all) this.own(nothing, "search");
    this.shown = pages;
  }
}
