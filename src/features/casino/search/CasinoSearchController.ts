import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import type { CasinoGamePages } from "../catalog/CasinoGamePages";
import { findGames, type SearchPlace } from "./findGames";

/** Fewer letters would find nearly everything. */
const minLetters = 3;

/** Debounces the search, in ms: of the whole casino, and of some providers' games. */
const typingPause = { everywhere: 1000, ofProviders: 666 };

const nothing: Disposer = () => undefined;

/** The results for a text. `games` has the status "error" if the search failed. */
export interface FoundGames {
  readonly text: string;
  readonly games: CasinoGamePages;
}

/** Searches casino games while the player types. A new text cancels the search before. */
export class CasinoSearchController extends ChangeNotifier {
  /** Stays until the next search has ended. */
  found?: FoundGames;
  isSearching = false;

  private place: SearchPlace = { lobbies: ["slots", "live"] };

  constructor(private readonly catalog: CasinoCatalog) {
    super();
  }

  /** Limits the search to some providers or one lobby. */
  lookIn(place: SearchPlace) {
    this.place = place;
  }

  /** Call it on each change of the text: it's debounced. An empty text clears the results. */
  readonly search = (typed: string) => {
    const text = typed.trim();
    this.isSearching = text.length >= minLetters && text !== this.found?.text;
    this.own(this.isSearching ? this.begin(text) : nothing, "search");
    if (text === "") this.show(undefined);
    this.notify();
  };

  private begin(text: string): Disposer {
    const games = findGames(this.catalog, this.place, text);
    const pause = this.place.providers ? typingPause.ofProviders : typingPause.everywhere;
    const stopWaiting = after(pause, async () => {
      await games.start();
      if (games.isDisposed) return;
      this.isSearching = false;
      this.show({ text, games });
      this.notify();
    });
    return () => {
      stopWaiting();
      if (this.found?.games !== games) games.dispose();
    };
  }

  private show(found: FoundGames | undefined) {
    this.found = found;
    this.own(found ? () => found.games.dispose() : nothing, "found");
    if (this.place.providers || found?.games.status !== "loaded") return;
    if (found.games.games.length > 0) return;
    logAnalyticsEvent("search_no_results", { user_id: currentUserId(), place: "casino" });
  }
}
