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

/** The games that feed the jackpot in sight, and the search among them. */
export class JackpotGamesController extends ChangeNotifier {
  /** All of them, or those that the player has searched for. */
  shown: CasinoGamePages;
  /** As the player typed it. */
  searchQuery = "";

  private key = "";
  private repository: JackpotsRepository;
  private all: CasinoGamePages;
  /** The pages are all there: the next search takes no time. */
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

  /** By the key of its games. What was asked for the one before ends. */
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

  /** To be told of each change of the text. Without enough letters all games are shown. */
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
    // What was found before stays until then; the first search shows that it's under way.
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
